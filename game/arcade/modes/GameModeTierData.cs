namespace ZazovaZido;

/// <summary>The tiers that all game modes share, from tier 0 on.</summary>
public sealed class GameModeTierData
{
    public List<GameModeTier> TierList = [];
}
