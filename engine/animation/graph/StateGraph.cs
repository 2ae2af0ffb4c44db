namespace Blueline.Engine;

/// <summary>The parameters, states and transitions of one <see cref="Animator"/>, written like a table.</summary>
/// <example><code>
/// var graph = new StateGraph(MachineRole.Behaviour).Bools("Carrying").Triggers("Shoot", "Ready").Ints("Mode");
/// var free = graph.Base.Machine("Free", new Watchful());
/// free.State("Attack", new Attack()).EntryWhen("Carrying").To("Free", Not("Carrying"));
/// free.State("Defend", new Defend()).EntryWhen().To("Free", "Carrying").To("Defend", After(0.4f));
/// graph.Base.State("Shot", new Shot()).FromAny("Shoot").Clears("Ready").To("Free", "Ready");
/// </code></example>
public sealed class StateGraph
{
    internal readonly List<GraphLayer> Layers = [];
    internal readonly Parameters Parameters = new();
    bool linked;

    public StateGraph(MachineRole role = MachineRole.Prop)
    {
        Role = role;
        Base = Layer("Base", 1);
    }

    public MachineRole Role { get; }
    public GraphLayer Base { get; }

    /// <summary>
    /// The file of the clips, such as "Moves/skater". Without it the machine keeps the same times and poses nothing.
    /// </summary>
    public string? ClipFile { get; init; }

    /// <summary>Further files for the same skeleton, which may move bones of their own.</summary>
    public string[] MoreClipFiles { get; init; } = [];

    /// <summary>The clips of all its files; none without the first.</summary>
    public ClipSet? Clips =>
        ClipFile is not null && Assets.LoadFile<ClipSet>(ClipFile) is { } first ? first.With(MoreClipFiles) : null;

    /// <summary>The bone whose movement is root motion. The clips never pose it, so code may lift or scale it.</summary>
    public string? RootBone { get; init; }

    public IkBones? IkBones { get; init; }

    public IEnumerable<GraphState> States => Layers.SelectMany(layer => layer.Subtree()).OfType<GraphState>();

    /// <summary>The name of every clip that a state may play.</summary>
    public IEnumerable<string> ClipNames => Leaves.Select(leaf => leaf.Name!).Distinct();

    internal IEnumerable<ClipTree> Leaves => States.SelectMany(state => state.Clips?.Leaves() ?? []);

    internal IEnumerable<StateBehaviour> Behaviours =>
        Layers.SelectMany(layer => layer.Subtree()).SelectMany(node => node.Behaviours);

    public StateGraph Bools(params IEnumerable<string> names) => Declare(names, false, 0);
    public StateGraph Ints(params IEnumerable<string> names) => Declare(names, false, 0);
    public StateGraph Floats(params IEnumerable<string> names) => Declare(names, false, 0);
    public StateGraph Triggers(params IEnumerable<string> names) => Declare(names, true, 0);
    public StateGraph Bool(string name, bool start) => Declare([name], false, start ? 1 : 0);
    public StateGraph Int(string name, int start) => Declare([name], false, start);
    public StateGraph Float(string name, float start) => Declare([name], false, start);

    /// <summary>
    /// Adds a layer that overrides those before it by its weight: the named bones and all below them, or else all.
    /// </summary>
    public GraphLayer Layer(string name, float weight, params string[] mask)
    {
        Layers.Add(new GraphLayer(name, weight, mask));
        return Layers[^1];
    }

    /// <summary>Resolves all names, so that a wrong one is an error at load.</summary>
    internal void Link()
    {
        if (linked) throw new ContentException("A state graph serves one animator: build a fresh one for each.");
        linked = true;
        if (Role != MachineRole.Interface && States.FirstOrDefault(state => state.Tweens is not []) is { } animating)
            throw new ContentException($"The state \"{animating.Path}\" has tweens, so its graph needs the role Interface.");
        foreach (var node in Layers.SelectMany(layer => layer.Subtree())) node.Link(Parameters);
    }

    StateGraph Declare(IEnumerable<string> names, bool trigger, double start)
    {
        foreach (string name in names) Parameters.Add(name, trigger, start);
        return this;
    }
}
