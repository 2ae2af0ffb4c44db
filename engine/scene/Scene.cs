namespace Blueline.Engine;

/// <summary>Root objects that are loaded and unloaded together.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name => name;
    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Baked light. This game's stadiums have none, as they are lit live, and the window draws none.</summary>
    public IReadOnlyList<Lightmap> Lightmaps { get; set; } = [];
}

/// <summary>The asset behind a scene's name: a function that builds its root objects.</summary>
public sealed record SceneTemplate(Func<IEnumerable<SceneObject>> Build);
