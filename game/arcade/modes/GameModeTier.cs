namespace ZazovaZido;

/// <summary>One stretch of a ladder: how strong its opponents are, and how many wins it takes.</summary>
public sealed record GameModeTier(int Tier, int MinRating, int MaxRating, int NumLevels);
