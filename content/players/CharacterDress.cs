namespace Blueline.Content;

/// <summary>What a character wears: a pattern such as "kit_001", its two colours, what stands on the back, and a crest.</summary>
public sealed record CharacterDress(string KitTexture, Color Base, Color Second, int? Number, string Name, string Crest = "");
