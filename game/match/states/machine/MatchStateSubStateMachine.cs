namespace ZazovaZido;

/// <summary>
/// A state that holds a machine. A sub-state leaves the whole by naming a state that isn't in it, by custom "Exit".
/// </summary>
public class MatchStateSubStateMachine : MatchStateBase
{
    public readonly MatchStateMachine SubStateMachine = new();

    public string? EntrySubStateName { get; set; }
    public override bool CanSkip => SubStateMachine.CurrentState?.CanSkip == true || base.CanSkip;

    public override MatchStateManager StateManager
    {
        set => base.StateManager = SubStateMachine.StateManager = value;
    }

    public MatchStateBase? this[string name]
    {
        get => SubStateMachine[name];
        set => SubStateMachine[name] = value;
    }

    public T AddSubState<T>(string name, T state) where T : MatchStateBase => SubStateMachine.AddState(name, state);
    public void RemoveSubState(string name) => SubStateMachine.RemoveState(name);
    public T? GetSubState<T>(string name) where T : MatchStateBase => SubStateMachine.GetState<T>(name);
    public void SetSubState(string? name, string? entrySubStateName = null) => SubStateMachine.SetState(name, entrySubStateName);

    public override void OnEnter()
    {
        base.OnEnter();
        SubStateMachine.OnTransitionState.Add(this, (_, _, _, next) =>
        {
            if (next is null) Leave();
        });
        SetSubState(EntrySubStateName);
    }

    public override void OnUpdate() => SubStateMachine.Update();

    public override bool OnSkip() => SubStateMachine.Skip() || base.OnSkip();

    /// <summary>A sub-state that is still current stays so until this state is entered again.</summary>
    public override void OnExit()
    {
        base.OnExit();
        SubStateMachine.OnTransitionState.Remove(this);
    }
}
