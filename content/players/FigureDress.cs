namespace Blueline.Content;

/// <summary>What a figure wears: a pattern such as "kit_001", its two colours, and what stands on the back.</summary>
public sealed record FigureDress(string KitTexture, Color Base, Color Second, int Number, string Name);
