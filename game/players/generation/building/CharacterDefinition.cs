namespace ZazovaZido;

/// <summary>The recipe of one character's look: its parts, the objects to copy, and what to hang on its bones.</summary>
public sealed class CharacterDefinition
{
    public readonly List<CharacterSubDefinition> SubDefinitions = [];
    public readonly List<CharacterAttachmentDefinition> AttachmentDefinitions = [];

    /// <summary>Objects inside the source models that are copied as they are.</summary>
    public readonly List<SceneObject> ExtraObjects = [];
    public string Name = "";

    public int SubDefinitionCount => SubDefinitions.Count;
    public int AttachmentDefinitionCount => AttachmentDefinitions.Count;

    public void AddSubDefinition(
        string name, SceneObject? source, string[] objectNames, Material?[] materials, Properties? propertyBlock) =>
        SubDefinitions.Add(new(name, source, objectNames) { Materials = materials, PropertyBlock = propertyBlock });

    public void AddAttachmentDefinition(string name, string objectName, int boneVariantIndex) =>
        AttachmentDefinitions.Add(new(name, objectName, boneVariantIndex));

    public CharacterSubDefinition? GetSubDefinition(string name) => SubDefinitions.Find(part => part.Name == name);
}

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

/// <summary>An asset to hang on a character: the name it takes there, and which of the bones of its tag holds it.</summary>
public sealed record CharacterAttachmentDefinition(string Name, string ObjectName, int BoneVariantIndex);
