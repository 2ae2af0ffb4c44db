namespace ZazovaZido;

/// <summary>A state of the match's flow. Others follow it through its two events, found by its dotted path.</summary>
public class MatchStateBase
{
    /// <summary>Where a skip leads, and where the state goes when its own work is done.</summary>
    public string? SkipTargetStateName, ExitStateName;

    /// <summary>On a state of the root machine: a skip is hidden behind the screen wipe.</summary>
    public bool SkipCanTransition;
    public readonly Event OnEnterState = new(), OnExitState = new();

    public virtual MatchStateMachine StateMachine { get; set; } = null!;
    public virtual MatchStateManager StateManager { get; set; } = null!;
    public bool Active { get; protected set; }
    public MatchStateMachine RootStateMachine => StateManager.StateMachine;
    public Match Match => StateManager.match;

    /// <summary>Whether a skip would lead anywhere now.</summary>
    public virtual bool CanSkip => !string.IsNullOrEmpty(SkipTargetStateName);

    protected Stadium Stadium => Match.Stadium;
    protected TimeKeeping Clock => StateManager.timeKeeping;
    protected TransitionCanvas Wipe => Match.Presenter.TransitionCanvas;

    public virtual void OnEnter()
    {
        OnEnterState.Raise();
        Active = true;
    }

    public virtual void OnUpdate() { }

    public virtual bool OnSkip()
    {
        if (string.IsNullOrEmpty(SkipTargetStateName)) return false;
        StateMachine.SetState(SkipTargetStateName);
        return true;
    }

    public virtual void OnExit()
    {
        Active = false;
        OnExitState.Raise();
    }

    protected void Leave() => StateMachine.SetState(ExitStateName);

    /// <summary>
    /// Leaves when the wipe covers the screen. False while the wipe is busy: a change prepared then would never be made.
    /// </summary>
    protected bool LeaveBehindWipe(Action? whenCovered = null)
    {
        if (Wipe.TransitionActive) return false;
        StateMachine.PrepareStateChange(ExitStateName);
        Wipe.DoTransition(whenCovered + StateMachine.DoPreparedStateChange);
        return true;
    }
}
