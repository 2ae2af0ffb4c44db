namespace Blueline.Engine;

/// <summary>A group of states. It is entered at the first one whose entry conditions hold, or else at its first.</summary>
public class GraphMachine : GraphNode
{
    readonly List<GraphNode> children = [];

    internal readonly List<Transition> Entries = [];

    internal GraphMachine(string name, GraphMachine? parent, IEnumerable<StateBehaviour> behaviours)
        : base(name, parent, behaviours) { }

    public GraphState State(string name, params IEnumerable<StateBehaviour> behaviours) =>
        Adopt(new GraphState(name, this, behaviours));

    /// <summary>A sub-machine. Its behaviours run in every state inside, and its transitions lead out of each of them.</summary>
    public GraphMachine Machine(string name, params IEnumerable<StateBehaviour> behaviours) =>
        Adopt(new GraphMachine(name, this, behaviours));

    internal override IEnumerable<GraphNode> Subtree() => children.SelectMany(child => child.Subtree()).Prepend(this);

    internal GraphNode? Find(int nameHash)
    {
        foreach (var child in children)
            if ((child.NameHash == nameHash ? child : (child as GraphMachine)?.Find(nameHash)) is { } found) return found;
        return null;
    }

    internal override GraphState ChooseState(in Playback playing)
    {
        foreach (var entry in Entries)
        {
            if (!entry.IsOpen(playing)) continue;
            var state = entry.Target.ChooseState(playing);
            entry.UseTriggers();
            return state;
        }
        return children[0].ChooseState(playing);
    }

    internal override void Link(Parameters parameters)
    {
        if (children.Count == 0) throw new ContentException($"The state machine \"{Path}\" has no states.");
        base.Link(parameters);
    }

    T Adopt<T>(T child) where T : GraphNode
    {
        children.Add(child);
        return child;
    }
}

/// <summary>
/// What a state machine is for. In a frame all that decide come first, then all that pose a character, then the rest.
/// One of the interface plays tweens in place of clips for bones, and begins anew whenever it is enabled.
/// </summary>
public enum MachineRole { Behaviour, Model, Prop, Interface }
