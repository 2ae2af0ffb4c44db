namespace ZazovaZido;

/// <summary>Something that comes out of a pack.</summary>
[Serializable]
public abstract class Card
{
    public enum CardType { Player, Currency }

    public enum Rarity { Initial, Common, Bronze, Silver, Gold, Legendary }

    public const int kRarityLevels = 6;

    protected readonly CardType _type;
    protected Rarity _rarity;

    protected Card(CardType type, Rarity rarity)
    {
        _type = type;
        _rarity = rarity;
    }

    public CardType Type => _type;
    public Rarity RarityType => _rarity;

    public virtual float GetSortValue() => (int)_rarity;

    public Color GetRarityUIColour() => Color.Hex(_rarity switch
    {
        Rarity.Initial => "#0000FF",
        Rarity.Common => "#707070",
        Rarity.Bronze => "#CD7F32",
        Rarity.Silver => "#C8C8C8",
        Rarity.Gold => "#FFD700",
        Rarity.Legendary => "#B01376",
        _ => "#808080",
    });

    /// <summary>For a text on the rarity's colour.</summary>
    public Color GetRarityUIContrastColour() => _rarity switch
    {
        Rarity.Initial => Color.Hex("#A0FFFF"),
        Rarity.Common => Color.White,
        >= Rarity.Bronze and <= Rarity.Legendary => Color.Black,
        _ => Color.Hex("#808080"),
    };

    public string GetRarityName() => Localisation.Get(_rarity switch
    {
        Rarity.Bronze => "PlayerQuality/Bronze",
        Rarity.Silver => "PlayerQuality/Silver",
        Rarity.Gold => "PlayerQuality/Gold",
        Rarity.Legendary => "PlayerQuality/Legend",
        _ => "PlayerQuality/Common",
    });
}
