using RinkZone = ZazovaZido.RinkConstants.RinkZone;
using Decision = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;

namespace ZazovaZido;

/// <summary>The carrier's brain: weighs passing, shooting and his ability against thresholds, and does the best.</summary>
public sealed class PlayerStatePlayerPossession : PlayerStateMachineBase
{
    public enum ActionDecision { None, Pass, WristShot, SlapShot, Clearance, SpecialAbility }

    /// <summary>A threshold from which an action is not even considered.</summary>
    const float Never = 1;
    const float AlwaysClearDepth = -18;
    const float PassUrgeInZone = 0.1f, ShotUrgeInZone = 0.5f;
    const float PassUrgeBehindGoal = 0.2f, ShotDoubtBehindGoal = 0.1f;
    const float NormalShotUrge = 0.1f, TacticalShotUrge = 0.3f, PassDoubtWhileWaiting = 0.2f;
    const float PassDoubtOnBreak = 0.1f, ShotUrgeOnBreak = 0.05f;
    const float Whim = 0.15f, SlapShotWhim = 0.2f, MostPressureForSlapShot = 0.5f;

    public bool CanDecidePass = true;

    PlayerStateDecideMovementWithPossession movement = null!;
    AbilityTiming abilityTiming;

    public override void OnStateMachineEnter(Animator animator)
    {
        movement ??= animator.Behaviour<PlayerStateDecideMovementWithPossession>()!;
        base.OnStateMachineEnter(animator);
        movement.reactiveDecision = DecideOnImmediateTactic();
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (PlayerMotion.CurrentAnimationState
            is AnimationState.PokeCheckedLose or AnimationState.BodyCheckedLose or AnimationState.SmashChecked)
            PlayerMotion.SetAnimationState(AnimationState.Skate);
    }

    protected override void OnAIStateUpdate()
    {
        var thresholds = ComputeThresholds();
        var chances = ComputeOpportunity(thresholds, out var receiver);
        var action = abilityTiming.Opportunity(Player) > AbilityTiming.Threshold
            ? ActionDecision.SpecialAbility
            : SelectAction(thresholds, chances, receiver);
        if (action == ActionDecision.None && Rng.Range(0f, 1f) < PlayerAttitude.pressure && CanDecidePass && receiver is not null)
            action = ActionDecision.Pass;
        if (Team.IsShortHanded) action = ReselectActionForPenaltyKill(action);
        DoAction(action, receiver);
    }

    Decision DecideOnImmediateTactic()
    {
        var zone = Puck.GetCurrentRinkZone(AttackSign);
        if (!zone.InAttackingThird && !Team.Offside && PlayerAttitude.runBlockCount <= 2) return Decision.QuickBreak;
        return zone.InOwnThird && Possession.PreviousPossessionPlayer is null && Team.HasPowerPlay
            ? Decision.WaitForFormation
            : Decision.None;
    }

    Weights ComputeThresholds()
    {
        float pass = PlayerConstants.BASE_PASS_THRESHOLD, shot = PlayerConstants.BASE_SHOT_THRESHOLD;
        var zone = Player.CurrentRinkZone;
        if (zone == RinkZone.Offensive)
        {
            pass -= PassUrgeInZone;
            shot -= ShotUrgeInZone;
        }
        if (zone == RinkZone.OffensiveBehindGoal)
        {
            pass -= PassUrgeBehindGoal;
            shot += ShotDoubtBehindGoal;
        }
        if (zone.InAttackingThird) shot -= TeamAI.tactic == TeamAI.Tactic.Normal ? NormalShotUrge : TacticalShotUrge;

        var mode = (Decision)StateManager.GetMovementMode();
        if (mode == Decision.WaitForFormation) pass += PassDoubtWhileWaiting;
        if (mode == Decision.QuickBreak)
        {
            pass += PassDoubtOnBreak;
            shot -= ShotUrgeOnBreak;
        }

        if (!zone.InAttackingThird && zone != RinkZone.NeutralOffensive) shot = Never;
        if (ShrugsOffPressure || Player.specialAbility is { MightyShoutEffectActive: true } or { RocketSkatesEffectActive: true })
            pass = Never;
        return new(pass, shot, TeamDifficultySettings.canSlapShot ? shot : Never);
    }

    bool ShrugsOffPressure => Player.specialAbility
        is { ShinobiSkillsEffectActive: true } or { TisButAFleshWoundEffectActive: true }
        or { ThreeSixtySpinDodgeEffectActive: true };

    Weights ComputeOpportunity(Weights thresholds, out Player? receiver)
    {
        float shot = ShrugsOffPressure ? PlayerAttitude.pressurelessShotOpportunity : PlayerAttitude.shotOpportunity;
        float slapShotReadiness = Maths.Clamp01(
            Time.Now - TeamAttitude.lastSlapShotActivationTime - TeamDifficultySettings.durationBetweenSlapShotActivations + 1);
        float wrist = thresholds.WristShot < Never ? shot + Rng.Range(-Whim, Whim) : 0;
        float slap = thresholds.SlapShot < Never ? (shot + Rng.Range(-SlapShotWhim, SlapShotWhim)) * slapShotReadiness : 0;
        float pass = 0;
        receiver = null;
        if (thresholds.Pass < Never)
        {
            receiver = StateManager.ChooseBestPassPlayerFromOpportunity(out pass, false);
            pass += Rng.Range(-Whim, Whim);
        }
        if (Rng.Range(0f, 100f) < TeamDifficultySettings.passOpportunityIgnorePercentage) pass = 0;
        return new(pass, wrist, slap);
    }

    ActionDecision SelectAction(Weights thresholds, Weights chances, Player? receiver)
    {
        bool passIsOn = CanDecidePass && chances.Pass > thresholds.Pass;
        bool PassBeats(float shot) => passIsOn && chances.Pass > shot && receiver?.playerAttitude.shotOpportunity > shot;

        if (chances.SlapShot > thresholds.SlapShot)
            return PassBeats(chances.SlapShot) ? ActionDecision.Pass : ActionDecision.SlapShot;
        if (chances.WristShot > thresholds.WristShot)
            return PassBeats(chances.WristShot) ? ActionDecision.Pass : ActionDecision.WristShot;
        return passIsOn ? ActionDecision.Pass : ActionDecision.None;
    }

    ActionDecision ReselectActionForPenaltyKill(ActionDecision choice)
    {
        float depth = Player.RinkPosition.Y * AttackSign;

        // A clearance goes where he faces, which must not be his own net.
        bool facesAhead = Player.RinkForward.Y * AttackSign > 0;
        if (depth <= AlwaysClearDepth) return facesAhead ? ActionDecision.Clearance : ActionDecision.None;
        if (depth > -RinkConstants.kBlueLineOffset || (Decision)StateManager.GetMovementMode() == Decision.QuickBreak)
            return choice;
        if (Rng.Range(0f, 1f) >= TeamDifficultySettings.penaltyKillQuickBreakVersusClearRatio) return ActionDecision.Clearance;
        movement.reactiveDecision = Decision.QuickBreak;
        return ActionDecision.None;
    }

    void DoAction(ActionDecision action, Player? receiver)
    {
        switch (action)
        {
            case ActionDecision.Pass:
                StateManager.StartPass(receiver, Situation.AboutMidway(0.5f, 1));
                break;
            case ActionDecision.SlapShot when SlapShotIsWorthTheWait:
                StateManager.StartSlapShot();
                break;
            case ActionDecision.SlapShot or ActionDecision.WristShot:
                StateManager.StartWristShot(Situation.AboutMidway(0, 1));
                break;
            case ActionDecision.Clearance:
                if (Rng.Range(0, 2) == 1) StateManager.StartHardClearance();
                else StateManager.StartFloatClearance();
                break;
            case ActionDecision.SpecialAbility:
                AbilityTiming.Use(Player);
                break;
        }
    }

    bool SlapShotIsWorthTheWait =>
        PlayerAttitude.pressure <= MostPressureForSlapShot
        && Team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra) is { stateManager.KnockedOut: false };

    readonly record struct Weights(float Pass, float WristShot, float SlapShot);
}
