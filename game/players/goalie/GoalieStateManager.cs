namespace ZazovaZido;

/// <summary>The state manager of a goalie, who also saves, smothers and holds the puck.</summary>
public sealed class GoalieStateManager : PlayerStateManager
{
    public static readonly int
        SAVE_PARAMETER_ID = Animator.Hash(PlayerParameters.Save),
        HOLD_TO_CHEST_PARAMETER_ID = Animator.Hash(PlayerParameters.HoldToChest),
        SMOTHER_PARAMETER_ID = Animator.Hash(PlayerParameters.Smother);

    /// <summary>Decides a save from outside: whether he stops the puck, and whether he catches it.</summary>
    public readonly Event<bool, bool> OnGoalieForceSave = new();

    GoalieStateSave? saveState;

    public override bool SpecialAbilityInProgress => false;
    public override bool SpecialAbilityAffectedInProgress => false;

    /// <summary>He is beaten: he reaches for nothing, and the puck passes through him.</summary>
    public bool IgnoreSaving
    {
        get;
        set
        {
            field = value;
            IgnoreBodyColliderPuckCollisions(value);
        }
    }

    public bool CanSmotherPuck =>
        Match.StateManager.timeKeeping.inPlay && puckInStealRange && !Match.Puck.Shot.IsUnstoppable
        && !player.IsOut && !player.Frozen;

    public void StartSave(Vector3 puckPosition, Vector3 puckVelocity)
    {
        if (!IsActive) return;
        saveState?.SetPuckMotion(puckPosition, puckVelocity);
        Fire(SAVE_PARAMETER_ID);
    }

    public void ForceSave(bool forceSave, bool forceCatch) => saveState?.StartSave(forceSave, forceCatch);

    /// <summary>The puck has met him, whether or not he has seen it coming.</summary>
    public void StopPuck() => saveState?.StopPuck();

    public void EndSave() => Fire(READY_PARAMETER_ID);

    public void FinishSave()
    {
        Fire(READY_PARAMETER_ID);
        Match.OnGoalieFinishSave.Raise(player);
    }

    public void StartHoldToChest() => SetFlag(HOLD_TO_CHEST_PARAMETER_ID, true);
    public void EndHoldToChest() => SetFlag(HOLD_TO_CHEST_PARAMETER_ID, false);
    public void StartSmother() => SetFlag(SMOTHER_PARAMETER_ID, true);
    public void EndSmother() => SetFlag(SMOTHER_PARAMETER_ID, false);

    public void SetForcePassOut(bool force)
    {
        Animator.Behaviour<GoalieStateHeldPlayerPossession>()?.ForcePassOut = force;
        Animator.Behaviour<GoalieStatePlayerPossession>()?.ForcePassOut = force;
    }

    public override void ResetActions()
    {
        if (!IsActive) return;
        ResetCommonActions();
        ResetTriggers(SAVE_PARAMETER_ID);
        ClearFlags(HOLD_TO_CHEST_PARAMETER_ID, SMOTHER_PARAMETER_ID);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        saveState = Animator.Behaviour<GoalieStateSave>();
        OnGoalieForceSave.Add(this, OnGoalieForceSaveRequested);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        OnGoalieForceSave.Remove(this);
    }

    void OnGoalieForceSaveRequested(bool forceSave, bool forceCatch)
    {
        // Time has stood still since the shot, so the save may have yet to begin.
        ForceImmediateUpdate();
        ForceSave(forceSave, forceCatch);
        if (!forceSave) IgnoreSaving = true;
    }
}
