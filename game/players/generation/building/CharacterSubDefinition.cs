namespace ZazovaZido;

/// <summary>One part of a character's look: some mesh objects of a source model, which are drawn as one.</summary>
public sealed record CharacterSubDefinition(string Name, SceneObject? Source, string[] ObjectNames)
{
    /// <summary>The parts whose materials the generator exchanges.</summary>
    public const string Skin = "Skin", Kit = "Kit", Pad = "Pad";

    /// <summary>A material that could not be loaded leaves its slot empty.</summary>
    public Material?[] Materials = [];

    /// <summary>Holds over the materials on all renderers of this part.</summary>
    public Properties? PropertyBlock;
}
