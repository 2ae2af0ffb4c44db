namespace ZazovaZido;

/// <summary>
/// Shows short effects from a few copies of each template in turn, so that a hit allocates nothing. An effect must play when it
/// is shown and end by itself. Its copies go with the match.
/// </summary>
public static class ReusedEffects
{
    const int CopiesEach = 4;

    sealed class Copies : Dictionary<Template, Queue<SceneObject>>;

    /// <summary>Makes the copies now, rather than at the first hit.</summary>
    public static void Prepare(Match match, params ReadOnlySpan<Template?> effects)
    {
        foreach (var effect in effects)
            if (effect is not null) CopiesOf(effect, match);
    }

    public static void Show(Template? effect, Vector3 point, Match match)
    {
        if (effect is null) return;
        var copies = CopiesOf(effect, match);
        var oldest = copies.Dequeue();
        oldest.SetActive(false);
        oldest.Position = point;
        oldest.SetActive(true);
        copies.Enqueue(oldest);
    }

    static Queue<SceneObject> CopiesOf(Template effect, Match match)
    {
        var known = World.Shared<Copies>();
        if (known.TryGetValue(effect, out var copies) && copies.Peek().Exists()) return copies;
        copies = known[effect] = new(CopiesEach);
        while (copies.Count < CopiesEach)
        {
            var copy = World.Spawn(effect.Build().Inactive(), match.Owner);
            PropRecorder.Follow(copy, match);
            copies.Enqueue(copy);
        }
        return copies;
    }
}
