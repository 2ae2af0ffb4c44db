namespace Blueline.Content;

/// <summary>A scene for developers alone, which the game itself never loads.</summary>
/// <param name="Purpose">One line for the program's help.</param>
public sealed record TestScene(string Name, string Purpose, Func<IEnumerable<SceneObject>> Build);
