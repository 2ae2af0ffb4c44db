namespace Blueline.Engine;

/// <summary>Loads and unloads scenes. What is asked for is done at the beginning of the next frame.</summary>
public sealed class Scenes
{
    readonly List<Scene> loaded = [new("Start")];
    readonly Queue<(Action Work, Operation Operation)> asked = [];

    /// <summary>Raised when a scene's objects are created and enabled, and not yet started.</summary>
    public readonly Event<Scene> OnLoaded = new();

    internal Scenes() => Active = loaded[0];

    /// <summary>Where new objects without a parent go.</summary>
    public Scene Active { get; set; }
    public IReadOnlyList<Scene> Loaded => loaded;
    internal Scene Lasting { get; } = new("Lasting");
    internal IEnumerable<SceneObject> Roots => loaded.Append(Lasting).SelectMany(scene => scene.Roots);

    public Scene? Named(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Adds a scene, or replaces all others with it.</summary>
    public Operation Load(string name, bool additive = false)
    {
        var template = Assets.Require<SceneTemplate>(name);
        return Ask(() =>
        {
            var scene = new Scene(name);
            var old = loaded.ToArray();
            loaded.Add(scene);
            if (!additive) Array.ForEach(old, Remove);
            SceneObject.MoveAllTo(scene, [.. template.Build()]);
            OnLoaded.Raise(scene);
        });
    }

    public Operation Unload(Scene scene) => Ask(() => Remove(scene));

    internal void FinishLoads()
    {
        for (int left = asked.Count; left > 0; left--)
        {
            var (work, operation) = asked.Dequeue();
            try { work(); }
            catch (Exception fault) when (Log.Survives(fault, "loading a scene")) { }
            operation.IsDone = true;
        }
    }

    Operation Ask(Action work)
    {
        var operation = new Operation();
        asked.Enqueue((work, operation));
        return operation;
    }

    void Remove(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        if (loaded.Count == 0) loaded.Add(new("Empty"));
        if (Active == scene) Active = loaded[^1];
        foreach (var root in scene.RootList.ToArray()) root.DestroyNow();
    }
}
