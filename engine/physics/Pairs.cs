namespace Blueline.Engine;

/// <summary>Remembers which colliders met in this step and in the one before.</summary>
sealed class Pairs
{
    // The sets answer quickly; the lists keep the order, which a set would not repeat from run to run.
    HashSet<(long, long)> known = new(256), knownBefore = new(256);
    List<(Collider, Collider)> met = new(256), metBefore = new(256);
    readonly List<(Collider, Collider)> parted = new(256);

    /// <summary>True when the two have not met in this step or the last.</summary>
    public bool Meet(Collider a, Collider b)
    {
        if (!known.Add(Key(a, b))) return false;
        met.Add((a, b));
        return !knownBefore.Contains(Key(a, b));
    }

    /// <summary>Gives the pairs that met in the last step and not in this one.</summary>
    public List<(Collider, Collider)> EndStep()
    {
        parted.Clear();
        foreach (var (a, b) in metBefore)
            if (!known.Contains(Key(a, b))) parted.Add((a, b));
        (known, knownBefore) = (knownBefore, known);
        (met, metBefore) = (metBefore, met);
        known.Clear();
        met.Clear();
        return parted;
    }

    static (long, long) Key(Collider a, Collider b) => (Math.Min(a.Serial, b.Serial), Math.Max(a.Serial, b.Serial));
}
