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
