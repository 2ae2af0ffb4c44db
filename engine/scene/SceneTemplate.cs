namespace Blueline.Engine;

/// <summary>The asset behind a scene's name: a function that builds its root objects.</summary>
public sealed record SceneTemplate(Func<IEnumerable<SceneObject>> Build);
