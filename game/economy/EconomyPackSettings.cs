namespace ZazovaZido;

/// <summary>How many cards a pack holds, and what a player's card of each rarity is like.</summary>
public sealed class EconomyPackSettings
{
    public const int DefaultPackSize = 3;

    public int PackSize = DefaultPackSize;

    /// <summary>By <see cref="Card.Rarity"/>; a negative number has no end.</summary>
    public int[] StartingContracts = [-1, -1, -1, -1, -1, -1];

    /// <summary>The lowest overall rating of each <see cref="Card.Rarity"/>.</summary>
    public int[] RarityThreshold = [0, 0, 60, 70, 80, 90];

    public int GetStartingContracts(Card.Rarity rarity) => StartingContracts[(int)rarity];
    public int GetMinimumOverall(Card.Rarity rarity) => RarityThreshold[(int)rarity];

    public int GetMaximumOverall(Card.Rarity rarity) => rarity switch
    {
        Card.Rarity.Legendary => PlayerData.MAXIMUM_ATTRIBUTE_VALUE,
        Card.Rarity.Initial => GetMinimumOverall(Card.Rarity.Bronze),
        _ => GetMinimumOverall(rarity + 1),
    };
}
