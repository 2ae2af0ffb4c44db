namespace ZazovaZido;

/// <summary>The tiers that all game modes share, from tier 0 on.</summary>
public sealed class GameModeTierData
{
    public List<GameModeTier> TierList = [];
}

/// <summary>One stretch of a ladder: how strong its opponents are, and how many wins it takes.</summary>
public sealed record GameModeTier(int Tier, int MinRating, int MaxRating, int NumLevels);
