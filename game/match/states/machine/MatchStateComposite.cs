/*
 * Passes enter, update and exit on to its parts in the order in which they were added, its own
 * events coming first. The parts share its machine and manager, so one that leaves ends the whole,
 * and every part then gets its OnExit.
 */
namespace ZazovaZido;

/// <summary>Several states that run as one, in order, and act on the machine that holds the whole.</summary>
public sealed class MatchStateComposite : MatchStateBase
{
    readonly List<MatchStateBase> parts = [];

    public MatchStateComposite(params MatchStateBase[] states) => AddCompositeStates(states);

    public IReadOnlyList<MatchStateBase> CompositeStates => parts;
    public override bool CanSkip => base.CanSkip || parts.Exists(part => part.CanSkip);

    public override MatchStateMachine StateMachine
    {
        // Only the setter is overridden; reading still goes to the base property.
        set
        {
            base.StateMachine = value;
            foreach (var part in parts) part.StateMachine = value;
        }
    }

    public override MatchStateManager StateManager
    {
        set
        {
            base.StateManager = value;
            foreach (var part in parts) part.StateManager = value;
        }
    }

    public void AddCompositeStates(params MatchStateBase[] states)
    {
        parts.AddRange(states);
        foreach (var state in states)
        {
            // Both are still null when the constructor calls this; the setters above hand them on
            // once the whole is added to a machine. A part added while the whole is current gets
            // no OnEnter.
            state.StateMachine = StateMachine;
            state.StateManager = StateManager;
        }
    }

    public void RemoveCompositeStates(params MatchStateBase[] states) => parts.RemoveAll(states.Contains);

    public T? GetCompositeState<T>() where T : MatchStateBase => parts.OfType<T>().FirstOrDefault();

    public override void OnEnter()
    {
        base.OnEnter();
        foreach (var part in parts) part.OnEnter();
    }

    public override void OnUpdate()
    {
        // A part that leaves has the next state entered before the loop reaches the parts after
        // it, so their order matters.
        foreach (var part in parts) part.OnUpdate();
    }

    /// <summary>
    /// Its own skip target wins; otherwise the first part that can skip does so and the rest aren't
    /// asked, so the state changes only once.
    /// </summary>
    public override bool OnSkip() => base.OnSkip() || parts.Exists(part => part.OnSkip());

    public override void OnExit()
    {
        base.OnExit();
        foreach (var part in parts) part.OnExit();
    }
}
