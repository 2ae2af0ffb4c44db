namespace ZazovaZido;

/// <summary>One part of a player's look, such as his kit, with the colours and pictures that make it his.</summary>
public sealed record CharacterSubDefinition(string Name, Properties PropertyBlock);
