namespace ZazovaZido;

/// <summary>A character as its generator has just built it, with the objects of its meshes and its stick.</summary>
public sealed record BuiltCharacter(SceneObject Root, CharacterDefinition Definition, IReadOnlyList<SceneObject> Generated)
{
    public IEnumerable<Renderer> Renderers => Generated.SelectMany(part => part.AllBelow<Renderer>(includeInactive: true));
}
