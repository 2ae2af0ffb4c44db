namespace ZazovaZido;

/// <summary>An asset to hang on a character: the name it takes there, and which of the bones of its tag holds it.</summary>
public sealed record CharacterAttachmentDefinition(string Name, string ObjectName, int BoneVariantIndex);
