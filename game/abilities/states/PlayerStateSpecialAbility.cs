using System.Diagnostics;

namespace ZazovaZido;

/// <summary>
/// The state in which a skater performs his ability. Time freezes as it is entered, and three marks of his animation carry it
/// on: the action, the unfreezing and the finish.
/// </summary>
public abstract class PlayerStateSpecialAbility : PlayerStateBase
{
    bool performing, actionPerformed, holdsFreeze, finished;

    /// <summary>What his body does; the ability has the same name.</summary>
    public abstract AnimationState Animation { get; }

    public string TriggerParameter => field ??= $"SpecialAbility{Animation}";
    public int TriggerParameterHash => Animator.Hash(TriggerParameter);
    public ArcadeSpecialAbility SpecialAbilityData => Ability.ArcadeSpecialAbility!;

    /// <summary>The seconds since the state was entered.</summary>
    public float ChargeAmount { get; private set; }
    public float ChargeAmountNormalised => Ability.IsInstantaneous ? 1 : Maths.Clamp01(ChargeAmount / Ability.ChargeDuration);

    protected PlayerSpecialAbility Ability => Player.specialAbility!;
    protected int SpecialAbilityLevel => Player.playerData.SpecialAbilityLevel;
    protected bool OwnShotIsInFlight => Puck.Shot.InProgress && Puck.Shot.ShootingPlayer?.team == Team;
    protected bool PuckIsInOwnThird => RinkConstants.GetRinkZone(Puck.RinkPosition, AttackSign).InOwnThird;
    protected virtual bool SetAnimationStateSkateOnExit => true;

    /// <summary>Whether leaving after the action finishes the ability; false where another state carries it on.</summary>
    protected virtual bool FinishesOnExit => true;

    /// <summary>How much the computer wishes to use the ability now; 0 for not at all.</summary>
    public virtual float GetSpecialAbilityOpportunity() => 1;

    public void ReleaseCharge() => OnReleaseCharge(ChargeAmountNormalised);

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        performing = true;
        actionPerformed = false;
        finished = false;
        ChargeAmount = 0;
        Match.OnSpecialAbilityStart.Raise(new(Player, SpecialAbilityData));
        Log.Info($"(framecount == {Time.Frame})    ===================== Setting _actionPerformed = false -"
            + $"    this player: {Player.FullName} (pos: {Player.FormationPosition}   team: {Team.Owner.Name}"
            + $"   Match.Puck.PossessionPlayer == {Puck.PossessionPlayer?.FullName}");

        holdsFreeze = true;
        Match.SpecialAbilityManager.FreezeTimeAround(Player);
        if (SROptions.Current.PauseEditorOnSpecialAbilityStart && Debugger.IsAttached) Debugger.Break();
        PlayerMotion.SetAnimationState(Animation);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        ChargeAmount += Time.Delta;
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        performing = false;
        Unfreeze();
        if (!actionPerformed) BreakOff();
        else if (!finished && FinishesOnExit) OnSpecialFinishEvent(0, 0);
        if (SetAnimationStateSkateOnExit) PlayerMotion.SetAnimationState(AnimationState.Skate);
    }

    protected override void WhenBound()
    {
        PlayerMotion.onSpecialActionEvent.Add(this, (stateHash, tagHash) =>
        {
            if (performing && !finished) OnSpecialActionEvent(stateHash, tagHash);
        });
        PlayerMotion.onSpecialUnfreezeEvent.Add(this, (_, _) => Unfreeze());
        PlayerMotion.onSpecialFinishEvent.Add(this, (stateHash, tagHash) =>
        {
            if (performing && !finished) OnSpecialFinishEvent(stateHash, tagHash);
        });
    }

    /// <summary>An ability does its own work first, and calls this last.</summary>
    protected virtual void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        actionPerformed = true;
        Player.immuneToChecks = false;
        Match.OnSpecialAbilityAction.Raise(new(Player, SpecialAbilityData));
    }

    protected virtual void OnReleaseCharge(float chargeNormalised) { }

    protected virtual void OnSpecialFinishEvent(int animationStateHash, int animationStateTagHash)
    {
        finished = true;
        StateManager.FinishSpecialAbility();
        Match.OnSpecialAbilityFinish.Raise(new(Player, SpecialAbilityData));
    }

    void Unfreeze()
    {
        if (!holdsFreeze) return;
        holdsFreeze = false;
        Match.SpecialAbilityManager.UnfreezeTime();
    }

    void BreakOff()
    {
        Player.immuneToChecks = false;
        StateManager.FinishSpecialAbility();
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        if (Clock.inPlay) ReportMissingAction();
        // Play has stopped while he wound up, so he has had nothing of it.
        else Ability.CooldownTimeRemaining = 0;
        Match.SpecialAbilityManager.OnInterrupted.Raise(Player);
    }

    void ReportMissingAction() => Log.Info(
        $"(framecount == {Time.Frame})   ****************** EXITING PLAYER STATE SPECIAL ABILITY, BUT ACTION NOT PERFORMED -"
        + $"    this player: {Player.FullName}   this player affected: {StateManager.SpecialAbilityAffectedInProgress}"
        + $"   Match.Puck.PossessionPlayer: {Puck.PossessionPlayer?.FullName}");
}
