namespace ZazovaZido;

/// <summary>Named states of which one is current. Dots lead into nested machines, and "$." starts a path at the root.</summary>
public sealed class MatchStateMachine(MatchStateManager? stateManager = null)
{
    /// <summary>The one change that waits behind the screen wipe; until it is made no machine moves.</summary>
    sealed class Prepared
    {
        public Action? Change;
    }

    public readonly Event<string?, MatchStateBase> OnEnterState = new(), OnExitState = new();

    /// <summary>The old name and state, then the new ones; no new state when its name is unknown.</summary>
    public readonly Event<string?, MatchStateBase?, string?, MatchStateBase?> OnTransitionState = new();

    readonly Dictionary<string, MatchStateBase> states = [];

    public MatchStateManager StateManager { get; set; } = stateManager!;
    public MatchStateMachine RootStateMachine => StateManager.StateMachine;
    public string? CurrentStateName { get; private set; }
    public MatchStateBase? CurrentState { get; private set; }

    /// <summary>With the current states of the machines nested in it, such as "Period.OutOfPlay.Faceoff".</summary>
    public string CurrentPath => CurrentState is MatchStateSubStateMachine nested
        ? $"{CurrentStateName}.{nested.SubStateMachine.CurrentPath}"
        : CurrentStateName ?? "";

    static Action? PendingChange { get => World.Shared<Prepared>().Change; set => World.Shared<Prepared>().Change = value; }

    public MatchStateBase? this[string? name]
    {
        get => GetStateChain(name)?[^1];
        set => AddState(name!, value!);
    }

    /// <summary>A change left over from a torn-down match would hold every later one still.</summary>
    public static void DropPreparedStateChange() => PendingChange = null;

    public T AddState<T>(string name, T state) where T : MatchStateBase
    {
        states[name] = state;
        state.StateMachine = this;
        state.StateManager = StateManager;
        return state;
    }

    public void RemoveState(string name) => states.Remove(name);

    public T? GetState<T>(string name) where T : MatchStateBase => this[name] as T;

    /// <summary>The states along a path, or none when it leads nowhere.</summary>
    public MatchStateBase[]? GetStateChain(string? name)
    {
        if (name is null) return null;
        if (name.StartsWith(StateNames.FromRoot, StringComparison.Ordinal))
            return RootStateMachine.GetStateChain(name[StateNames.FromRoot.Length..]);

        var segments = name.Split('.');
        var chain = new MatchStateBase[segments.Length];
        var machine = this;
        for (int i = 0; i < segments.Length; i++)
        {
            if (machine?.states.GetValueOrDefault(segments[i]) is not { } state) return null;
            chain[i] = state;
            machine = (state as MatchStateSubStateMachine)?.SubStateMachine;
        }
        return chain;
    }

    public void SetState(string? name, string? entrySubStateName = null)
    {
        if (PendingChange is not null) return;
        if (CurrentState is { } old)
        {
            old.OnExit();
            OnExitState.Raise(CurrentStateName, old);
        }

        var next = this[name];
        var redirected = entrySubStateName is null ? null : next as MatchStateSubStateMachine;
        string? usualEntry = redirected?.EntrySubStateName;
        redirected?.EntrySubStateName = entrySubStateName;

        OnTransitionState.Raise(CurrentStateName, CurrentState, name, next);
        CurrentStateName = name;
        CurrentState = next;
        if (next is not null)
        {
            next.OnEnter();
            OnEnterState.Raise(name, next);
        }
        redirected?.EntrySubStateName = usualEntry;
    }

    public void Update() => CurrentState?.OnUpdate();

    public bool Skip() => PendingChange is null && CurrentState?.OnSkip() == true;

    public bool PrepareStateChange(string? name, string? entrySubStateName = null) =>
        Prepare(() => SetState(name, entrySubStateName));

    public bool PrepareSkip() => Prepare(() => Skip());

    public void DoPreparedStateChange()
    {
        var change = PendingChange;
        PendingChange = null;
        change?.Invoke();
    }

    static bool Prepare(Action change)
    {
        if (PendingChange is not null) return false;
        PendingChange = change;
        return true;
    }
}
