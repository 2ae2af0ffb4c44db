namespace ZazovaZido;

/// <summary>Shows short effects from a few copies of each template in turn, so that a hit allocates nothing.</summary>
public sealed class ReusedEffects
{
    const int CopiesEach = 6;

    readonly Dictionary<Template, Queue<SceneObject>> copies = [];

    /// <summary>The effect must play when it is shown and end by itself. Its copies go with the match.</summary>
    public void Show(Template? effect, Vector3 point, Match match)
    {
        if (effect is null) return;
        if (!copies.TryGetValue(effect, out var queue)) copies[effect] = queue = new(CopiesEach);
        var copy = queue.Count == CopiesEach ? queue.Dequeue() : null;
        if (!copy.Exists()) copy = World.Spawn(effect.Build().Inactive(), match.Owner);
        copy.SetActive(false);
        copy.Position = point;
        copy.SetActive(true);
        queue.Enqueue(copy);
    }
}
