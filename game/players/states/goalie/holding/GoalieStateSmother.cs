namespace ZazovaZido;

/// <summary>Falls on the puck and has it if it is still there a moment later. The think time is its only clock.</summary>
public sealed class GoalieStateSmother : GoalieStateBase
{
    public float smotherStealPuckTime = 0.5f;

    float timeRemaining;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        timeRemaining = smotherStealPuckTime;
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.GoalieSmotherPuck);
    }

    protected override void OnAIStateUpdate()
    {
        if (Player.IsOut) return;
        if (!StateManager.puckInStealRange)
        {
            GoalieStateManager.EndSmother();
            return;
        }
        timeRemaining -= minimumThinkTime;
        if (timeRemaining < 0 && (Clock.inPlay || Clock.InShootout) && !Player.Frozen) CoverPuck();
    }

    void CoverPuck()
    {
        Player.energy.ProcessPuckShotDamage();
        Puck.Shot.InProgress = false;
        var velocity = Puck.GetRinkVelocity();
        if (Player.Energy <= 0)
        {
            GoalieStateSave.Collapse(Player);
            GoalieStateManager.EndSmother();
            GoalieStateManager.EndSave();
        }
        else if (!Puck.Shot.IsUnstoppable)
        {
            if (Carrier is { } carrier && carrier != Player) carrier.stateManager.CancelSlapShot();
            Match.PossessionPlayer = Player;
        }
        Match.OnShotSaved.Raise(Player, velocity);
    }
}
