namespace Blueline.Engine;

/// <summary>A state or a sub-machine: something that transitions lead to and that carries behaviours.</summary>
public abstract class GraphNode
{
    internal readonly List<StateBehaviour> Behaviours;
    internal readonly List<Transition> Outgoing = [];

    /// <summary>Every transition that was written on this node, whichever way it leads.</summary>
    internal readonly List<Transition> Written = [];

    private protected GraphNode(string name, GraphMachine? parent, IEnumerable<StateBehaviour> behaviours)
    {
        Name = name;
        NameHash = Animator.Hash(name);
        Parent = parent;
        Behaviours = [.. behaviours];
    }

    public string Name { get; }
    public string Path => Parent?.Parent is null ? Name : $"{Parent.Path}/{Name}";

    internal int NameHash { get; }
    internal GraphMachine? Parent { get; }
    internal GraphLayer Layer => Parent?.Layer ?? (GraphLayer)this;

    internal bool IsWithin(GraphNode other) => this == other || Parent?.IsWithin(other) == true;
    internal virtual IEnumerable<GraphNode> Subtree() => [this];

    /// <summary>The state in which a transition to this node arrives.</summary>
    internal abstract GraphState ChooseState(in Playback playing);

    internal virtual void Link(Parameters parameters)
    {
        foreach (var transition in Written) transition.Link(parameters, this);
    }

    /// <summary>The nearest node of a name: in this one's own machine first, then further and further out.</summary>
    internal GraphNode Resolve(string name)
    {
        for (var scope = this; scope is not null; scope = scope.Parent)
            if (scope.Subtree().FirstOrDefault(node => node.Name == name) is { } found) return found;
        throw new ContentException($"The state \"{Path}\" leads to \"{name}\", which is not in its layer.");
    }
}
