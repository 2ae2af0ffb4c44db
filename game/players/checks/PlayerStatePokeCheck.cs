/*
 * Carries a stab at the puck from its first frame to its result. Entry turns the trigger held in
 * reach towards the puck, and PokeCheckTrigger records in puckInPokeCheckRange whether the puck is
 * inside. OnHitEvent reads that flag, lets Duel pick an outcome and has the carrier react before
 * the puck changes hands. A win in play gives the checker possession, a loose result sends the
 * puck off at random, and a kept one adds to the count that weakens the carrier's team next time.
 */
using static ZazovaZido.CheckFailedInfo;
using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

/// <summary>A stab at the puck: the checker's skill against the carrier's control decides who has it afterwards.</summary>
public sealed class PlayerStatePokeCheck : PlayerStateCheck
{
    enum Outcome { Kept, Loose, Won }

    const float RestingPuckSpeed = 0.5f;
    const float FreshCarrierBonus = 0.5f, SettlingSeconds = 2.5f;
    const float FreshTeamBonus = 0.5f, TeamSettlingSeconds = 0.5f, BusyPenalty = -0.5f;

    /// <summary>
    /// Skips Duel and the developer options but not the range test, and StartPokeChecked can still
    /// turn the check down.
    /// </summary>
    public bool ForceGuaranteePokeCheck;

    PokeCheckTrigger? reach;

    public Vector2 Direction => Puck.RinkPosition - Player.RinkPosition;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        reach ??= Player.Owner.Below<PokeCheckTrigger>(includeInactive: true);
        PlayerMotion.SetAnimationState(AnimationState.PokeCheck);
        Aim();
        if (Match.PossessionPlayer is { } carrier) Telegraph(carrier);
        Match.OnPokeCheckStarted.Raise(Player);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        // Entry and updates leave the trigger turned, so it is set straight again here.
        TurnReach(0);
        base.OnStateExit(animator, state, layer);
    }

    /// <summary>A carrier is hard to rob just after he or his team got the puck, and easy while he plays it.</summary>
    public float GetBaseCheckResistanceValue(Player carrier)
    {
        var state = carrier.stateManager.GetCurrentStateInfo();
        // The penalty shrinks from -0.5 at the start of a releasing state to 0 at its end, but
        // stays whole throughout the slap shot state.
        float busy = IsReleasingPuck(state.NameHash) ? Maths.Lerp(BusyPenalty, 0, state.NormalizedTime)
            : state.NameHash == SLAP_SHOT_STATE_HASH ? BusyPenalty : 0;
        // Both bonuses fade: 0.25 s after he and his team got the puck they are 0.45 and 0.25,
        // which adds 0.7 to his defence.
        return busy + Maths.Lerp(FreshCarrierBonus, 0, Possession.PossessionPlayerRealtime / SettlingSeconds)
            + Maths.Lerp(FreshTeamBonus, 0, Possession.PossessionTeamRealtime / TeamSettlingSeconds);
    }

    /// <summary>Each check that a team has withstood makes the next one harder to withstand.</summary>
    public static float GetSequentialCheckResistanceValue(Player carrier) => POKE_CHECK_RESISTANCE_INFLUENCE_FACTOR.GetSampleLerp(
        carrier.team.teamAttitude.pokeCheckResistanceCount / (float)POKE_CHECK_RESISTANCE_MAX_INFLUENCE_COUNT);

    protected override void OnAIStateUpdate() => Aim();

    protected override void OnHitEvent(int stateHash, int tagHash)
    {
        var carrier = Match.PossessionPlayer;
        if (IsHiddenFromUs(carrier) || Player.Frozen) return;
        if (!StateManager.puckInPokeCheckRange)
        {
            Match.OnPokeCheckFailed.Raise(Failure(FailedReason.OutOfRange));
            return;
        }
        Match.OnPokeCheckHitInRange.Raise(Player, carrier);

        // Without a carrier there is no duel, and Kept leaves the puck alone unless an option
        // turns it into Won.
        var outcome =
            ForceGuaranteePokeCheck ? Outcome.Won : WithDeveloperOptions(carrier is null ? Outcome.Kept : Duel(carrier));
        // The carrier is told even when he keeps the puck. If this returns false, a Won or Loose
        // outcome counts as withstood.
        bool taken = carrier?.stateManager.StartPokeChecked(Player, keepPuck: outcome == Outcome.Kept, 1) ?? true;
        if (taken && outcome != Outcome.Kept) TakePuckFrom(carrier, outcome);
        else if (carrier is not null)
        {
            carrier.team.teamAttitude.pokeCheckResistanceCount++;
            Match.OnPokeCheckFailed.Raise(Failure(FailedReason.Decision));
        }
    }

    void Aim()
    {
        if (reach is null) return;
        // A puck 45 degrees off gives the animation 0.5 or -0.5; one behind him is held at a
        // quarter turn.
        float turn = Maths.Clamp(TurnTo(Direction), -POKE_CHECK_MAX_ANGLE, POKE_CHECK_MAX_ANGLE);
        PlayerMotion.SetActionDirection(turn / POKE_CHECK_MAX_ANGLE);
        TurnReach(turn);
    }

    void TurnReach(float degrees) => reach?.Owner.LocalRotation = Rotations.Yaw(degrees);

    Outcome Duel(Player carrier)
    {
        float attack = Player.NormalisedCheckingAttribute + Rng.Range(-1f, 1f)
            + (StateManager.activeHumanController is null ? POKE_CHECK_AI_ADJUSTMENT : 0);
        float defence = carrier.NormalisedControlAttribute + Rng.Range(-1f, 1f)
            + GetBaseCheckResistanceValue(carrier) + GetSequentialCheckResistanceValue(carrier);
        if (carrier.IsGoalieOrExtra) return Outcome.Kept;
        // Tested after the goalie, who keeps even a resting puck.
        if (Puck.GetVelocity().Length() < RestingPuckSpeed) return Outcome.Won;
        // The fail percentage can save the carrier even from a stronger attack.
        if (attack - defence <= -1 || Rng.Range(0f, 100f) < carrier.team.teamDifficultySettings.pokeCheckFailPercentage)
            return Outcome.Kept;
        // What remains between -1 and 0 is Loose: attack 0.9 against defence 1.2 gives -0.3.
        return attack > defence ? Outcome.Won : Outcome.Loose;
    }

    Outcome WithDeveloperOptions(Outcome outcome) => Team.humanControl
        ? SROptions.Current.HumanAlwaysWinPokeChecks ? Outcome.Won : outcome
        : SROptions.Current.AIAlwaysFailPokeChecks ? Outcome.Kept : outcome;

    void TakePuckFrom(Player? carrier, Outcome outcome)
    {
        // A win while the clock is not in play also ends with a loose puck.
        if (outcome == Outcome.Won && Clock.inPlay)
        {
            Match.PossessionPlayer = Player;
            PlayerMotion.SetAnimationState(AnimationState.Skate);
        }
        else
        {
            Match.PuckGoesLoose();
            var away = new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)).Normalized()
                * Rng.Range(POKE_CHECK_LOOSE_PUCK_VELOCITY_XZ_MINIMUM, POKE_CHECK_LOOSE_PUCK_VELOCITY_XZ_MAXIMUM);
            // A goalie doesn't poke it into his own net.
            if (Player.IsGoalieOrExtra) away.Y = MathF.Abs(away.Y) * Team.forwardZValue;
            Puck.SetVelocity(away.RinkToWorldVector(Rng.Range(0, POKE_CHECK_LOOSE_PUCK_VELOCITY_Y_MAXIMUM)));
        }
        Match.OnPokeCheckSucceeded.Raise(Player, carrier);
    }
}
