namespace Blueline.Engine;

/// <summary>What a state shows: one clip, or a blend of trees along a parameter. All its clips play at the same phase.</summary>
public sealed class ClipTree
{
    (float At, ClipTree Tree)[] branches = [];
    string? parameterName;
    Parameters.Parameter? parameter;
    float seconds, lag, followed;

    internal string? Name { get; private init; }
    internal Clip? Bound { get; set; }

    public static implicit operator ClipTree(string name) => Clip(name);

    /// <summary>A clip; with seconds of its own it sets the state's length as far as it has weight.</summary>
    public static ClipTree Clip(string name, float seconds = 0) => new() { Name = name, seconds = seconds };

    /// <summary>
    /// Blends the two branches between which the parameter lies; they are in rising order, and the ends hold beyond.
    /// </summary>
    public static ClipTree Blend(string parameter, params (float At, ClipTree Tree)[] branches) =>
        new() { parameterName = parameter, branches = branches };

    /// <summary>Blends over two parameters: a tree for each crossing of the columns and rows.</summary>
    public static ClipTree Grid(string across, float[] columns, string up, float[] rows, Func<int, int, ClipTree> treeAt) =>
        Blend(up, [.. rows.Select((y, row) => (y, Blend(across, [.. columns.Select((x, column) => (x, treeAt(column, row)))])))]);

    /// <summary>Follows the parameter with a lag of about so many seconds: for one that jumps, such as a bool.</summary>
    public ClipTree Smoothed(float lagSeconds) { lag = lagSeconds; return this; }

    internal IEnumerable<ClipTree> Leaves() => Name is null ? branches.SelectMany(branch => branch.Tree.Leaves()) : [this];

    internal void Link(Parameters parameters, GraphState user)
    {
        if (parameterName is not null) parameter = parameters.Require(parameterName, user);
        foreach (var branch in branches) branch.Tree.Link(parameters, user);
    }

    /// <summary>Reads the parameters after so many seconds; after infinitely many, no lag is left.</summary>
    internal void Follow(float elapsed)
    {
        if (parameter is null) return;
        float wanted = double.IsNaN(parameter.Value) ? 0 : (float)parameter.Value;
        wanted = Maths.Clamp(wanted, branches[0].At, branches[^1].At);
        followed = elapsed >= lag || MathF.Abs(wanted - followed) < 1e-3f ? wanted : Maths.Lerp(followed, wanted, elapsed / lag);
        foreach (var branch in branches) branch.Tree.Follow(elapsed);
    }

    internal float Length(float stateSeconds)
    {
        if (Name is not null) return seconds > 0 ? seconds : stateSeconds;
        var (low, high, share) = Pair();
        return share == 0 ? low.Length(stateSeconds) : Maths.Lerp(low.Length(stateSeconds), high.Length(stateSeconds), share);
    }

    internal float WeightOf(string clip)
    {
        if (Name is not null) return Name == clip ? 1 : 0;
        var (low, high, share) = Pair();
        return Maths.Lerp(low.WeightOf(clip), high.WeightOf(clip), share);
    }

    /// <summary>Lists the clips that have weight and exist.</summary>
    internal void Gather(float weight, List<(Clip Clip, float Weight)> into)
    {
        if (weight < 1e-3f) return;
        if (Name is null)
        {
            var (low, high, share) = Pair();
            low.Gather(weight * (1 - share), into);
            high.Gather(weight * share, into);
        }
        else if (Bound is not null) into.Add((Bound, weight));
    }

    (ClipTree Low, ClipTree High, float Share) Pair()
    {
        int low = 0;
        while (low + 1 < branches.Length && followed >= branches[low + 1].At) low++;
        int high = Math.Min(low + 1, branches.Length - 1);
        return (branches[low].Tree, branches[high].Tree, Maths.InverseLerp(branches[low].At, branches[high].At, followed));
    }
}
