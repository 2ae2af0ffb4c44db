using static ZazovaZido.PlayerStateDepossess;

namespace ZazovaZido;

// The checks that a player receives. Each answers whether he took it.
public partial class PlayerStateManager
{
    /// <summary>Keeps an intensity from being 0, so that it can carry the side from which the check came.</summary>
    const float Nudge = 0.001f;
    const float GoalieSlideEnd = 7, GoalieSlideSeconds = 1.247f, GoalieSlowsFrom = 0.477f;
    const float ChainSlideLength = 8, ChainSlideSeconds = 1.4f, ChainSlowsFrom = 0.65f;
    const float LeastSpillAcross = 15, MostSpillAcross = 20;
    const float LeastSpillAhead = 10, MostSpillAhead = 14;

    public bool StartPokeChecked(Player checkingPlayer, bool keepPuck, float intensity)
    {
        if (!player.immuneToChecks) return Depossess(CheckType.Poke, checkingPlayer, keepPuck, intensity + Nudge);
        Match.OnPlayerAvoidPokeCheckFromImmuneToChecks.Raise(player);
        return false;
    }

    public bool StartBodyChecked(Player? checkingPlayer, bool keepPuck, float intensity) =>
        !player.immuneToChecks
        && player.specialAbility is not ({ TisButAFleshWoundEffectActive: true } or { TheBigHitEffectActive: true })
        && Depossess(CheckType.Body, checkingPlayer, keepPuck, intensity + Nudge);

    public bool StartSmashChecked(Player? checkingPlayer)
    {
        if (SmashChecked || player.specialAbility is { TheBigHitEffectActive: true }) return false;
        if (!Depossess(CheckType.Smash, checkingPlayer, false, float.MaxValue)) return false;
        if (player.IsGoalieOrExtra) player.fixedMotion.BeginNewMotion(new(SideOfPuck * GoalieSlideEnd, RinkPosition.Y),
            GoalieSlideSeconds, GoalieSlowsFrom);
        SmashChecked = true;
        return true;
    }

    public bool StartChainChecked()
    {
        if (!Depossess(CheckType.Chain, null, false, float.MaxValue)) return false;
        player.fixedMotion.BeginNewMotion(
            RinkPosition + new Vector2(0, Maths.Sign(Motion.CurrentVelocityVector.Y) * ChainSlideLength), ChainSlideSeconds,
                ChainSlowsFrom);
        return true;
    }

    /// <summary>
    /// A short stumble without a check. It neither lifts one who has fallen nor frees one whom an ability holds.
    /// </summary>
    public void Stagger()
    {
        if (Motion.CurrentAnimationState.IsCheckReaction() || SpecialAbilityAffectedInProgress) return;

        // The stumble takes the place of his ability's clip, whose finish would then never come.
        if (SpecialAbilityInProgress) AbandonSpecialAbility();
        Motion.SetActionDirection(-Nudge);
        Motion.SetAnimationState(AnimationState.BodyCheckedLose);
    }

    public void EndChecked()
    {
        Fire(READY_PARAMETER_ID);
        SmashChecked = false;
    }

    public void ResetDepossessTrigger() => Animator.ResetTrigger(DEPOSSESS_PARAMETER_ID);
    public void DepossessFromStuckPuck() => Match.PuckGoesLoose();

    protected virtual void OnEnergyEmptied(Player emptied, Player? source)
    {
        if (emptied != player) return;
        KnockedOut = true;
        if (player.IsGoalieOrExtra && !FellsGoalie(source) || !StartSmashChecked(null)) return;
        if (Match.Puck.PossessionPlayer == player)
        {
            Match.PuckGoesLoose();
            Match.Puck.SetVelocity(new(SideOfPuck * Rng.Range(LeastSpillAcross, MostSpillAcross), 0,
                player.team.forwardZValue * Rng.Range(LeastSpillAhead, MostSpillAhead)));
        }
        Match.OnSmashChecked.Raise(player);
        RequestActiveActionOverride();
    }

    float SideOfPuck => Maths.Sign(RinkPosition.X - Match.Puck.RinkPosition.X);

    /// <summary>A goalie whom an ordinary shot empties finishes his save first, and falls at its end.</summary>
    bool FellsGoalie(Player? source) =>
        !Match.Puck.Shot.InProgress && source?.Motion.CurrentAnimationState == AnimationState.BodyCheck
        || source is { IsOutfield: true, specialAbility.MyLittleFriendActive: true };

    bool Depossess(CheckType type, Player? checkingPlayer, bool keepPuck, float intensity)
    {
        if (depossessStates.Length == 0) return false;
        WithdrawSpecialAbilityRequest();
        foreach (var state in depossessStates)
        {
            state.checkType = type;
            state.checkingPlayer = checkingPlayer;
            state.keepPuck = keepPuck;
            state.intensity = intensity;
        }
        Fire(DEPOSSESS_PARAMETER_ID);
        return true;
    }
}
