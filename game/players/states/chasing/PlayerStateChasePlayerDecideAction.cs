using static ZazovaZido.PlayerStateCheck;
using RinkZone = ZazovaZido.RinkConstants.RinkZone;

namespace ZazovaZido;

/// <summary>Decides whether a chase is to end in a body check, a poke check or the chaser's ability.</summary>
public sealed class PlayerStateChasePlayerDecideAction : PlayerStateBase
{
    public enum ActionDecision { None, PokeCheck, BodyCheck, SpecialAbility }

    const float Always = 0, Never = 1;
    const float BodyCheckRange = 5, BoardsBehindCarrier = 3, GoaliePatience = 3;
    const float HardlyEver = 0.999f, AggressionWeight = 0.4f, PinningReluctance = 0.1f;
    const float TemperRange = 0.25f, UrgeWhileHePlays = 0.5f;

    AbilityTiming abilityTiming;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        ThinkAfterChaserReaction();
    }

    protected override void OnAIStateUpdate()
    {
        if (Carrier is not { } carrier) return;
        var action = SelectAction(carrier);
        if (action == ActionDecision.SpecialAbility)
        {
            AbilityTiming.Use(Player);
            return;
        }
        StateManager.SetPokeCheckChaseState(action == ActionDecision.PokeCheck);
        StateManager.SetBodyCheckChaseState(action == ActionDecision.BodyCheck);
    }

    static bool IsPlayingThePuck(Player carrier) => carrier.stateManager.GetCurrentStateHash() is var state
        && (state == PASS_STATE_HASH || state == WRIST_SHOT_STATE_HASH
            || state == SLAP_SHOT_STATE_HASH || state == SLAP_SHOT_RELEASE_STATE_HASH);

    static bool Beats(float threshold) => threshold < Never && Rng.Range(0f, 1f) >= threshold;
    static bool IsPast(float seconds, float limit) => limit > 0 && seconds > limit;

    ActionDecision SelectAction(Player carrier)
    {
        var (body, poke) = ComputeThresholds(carrier);
        if (abilityTiming.Opportunity(Player) > AbilityTiming.Threshold) return ActionDecision.SpecialAbility;
        if (Player.CurrentRinkZone is RinkZone.DefensiveBehindGoal or RinkZone.OffensiveBehindGoal)
            return ActionDecision.BodyCheck;
        return Beats(body) ? ActionDecision.BodyCheck : Beats(poke) ? ActionDecision.PokeCheck : ActionDecision.None;
    }

    /// <summary>Each threshold is the chance that the check is not tried.</summary>
    (float Body, float Poke) ComputeThresholds(Player carrier)
    {
        if (carrier.IsGoalieOrExtra) return (Always, Never);
        var (body, poke) =
            Player.IsGoalieOrExtra ? (Never, Possession.PossessionPlayerRealtime >= GoaliePatience ? Always : HardlyEver)
            : InGracePeriod ? (Never, Never)
            : PatienceIsOver ? (Always, Always)
            : ThresholdsBySituation(carrier);
        return (Vector2.Distance(carrier.RinkPosition, Player.RinkPosition) > BodyCheckRange ? Never : body, poke);
    }

    bool InGracePeriod =>
        Possession.PossessionPlayerRealtime < TeamDifficultySettings.GetCheckGracePeriodPlayerMinimum()
        || Possession.PossessionTeamRealtime < TeamDifficultySettings.GetCheckGracePeriodTeamMinimum();

    bool PatienceIsOver =>
        IsPast(Possession.PossessionPlayerRealtime, TeamDifficultySettings.GetCheckGracePeriodPlayerMaximum())
        || IsPast(Possession.PossessionTeamRealtime, TeamDifficultySettings.GetCheckGracePeriodTeamMaximum())
        || PlayerStateChaseCheck.IsStationary(Puck, Possession,
            TeamDifficultySettings.GetCheckGracePeriodStationaryPlayerMaximum());

    (float Body, float Poke) ThresholdsBySituation(Player carrier)
    {
        var settings = TeamDifficultySettings;
        var zone = carrier.CurrentRinkZone;
        var (bodyUrge, pokeUrge, urgeInReach) =
            zone.InAttackingThird ? (0.13f, 0.2f, 0.2f) : zone.InMiddleThird ? (0.03f, 0.1f, 0.1f) : (0, 0, 0.1f);
        float reluctance = settings.checkThresholdBaseValue - AggressionWeight * Aggression(carrier);
        float body = reluctance + settings.bodyCheckAggressionAdjustment - bodyUrge;
        float poke = reluctance + settings.pokeCheckAggressionAdjustment - pokeUrge
            - (StateManager.puckInStealRange ? urgeInReach : 0);
        return (CanPinToBoards(carrier) ? body * PinningReluctance : body, poke);
    }

    float Aggression(Player carrier)
    {
        float danger = carrier.CurrentRinkZone switch
        {
            RinkZone.NeutralDefensive => 0.1f,
            RinkZone.NeutralCenter or RinkZone.NeutralOffensive => 0.2f,
            RinkZone.Offensive or RinkZone.OffensiveBehindGoal => 0.4f,
            _ => 0,
        };
        float temper = Maths.Lerp(-TemperRange, TemperRange, Player.NormalisedAggressionAttribute);
        return Maths.Clamp01(TeamAttitude.defenseAggressionLevel + temper + danger + (IsPlayingThePuck(carrier)
            ? UrgeWhileHePlays : 0));
    }

    bool CanPinToBoards(Player carrier)
    {
        if (BodyCheckKeeping.IsCheckerBehindCheckee(Player, carrier)) return false;
        var way = (carrier.RinkPosition - Player.RinkPosition).RinkToWorldVector(0);
        // Cast at knee height: along the ice itself the ray would graze the boards' lower edge.
        var ray = new Ray(Player.RinkPosition.RinkToWorldVector(0.5f), way.Normalized());
        return Physics.Raycast(ray, way.Length() + BoardsBehindCarrier, out _, Layer.CollisionRink.GetLayerMask(), false);
    }
}
