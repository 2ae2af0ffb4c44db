namespace Blueline.Content;

/// <summary>What a sample character wears: a kit's pattern and two colours, a number, a name and a crest.</summary>
public sealed record CharacterDress(string KitTexture, Color Base, Color Second, int Number, string Name, string Crest = "");
