namespace ZazovaZido;

/// <summary>Will offer a season's pass. No scene holds one yet.</summary>
public abstract class ArcadeSeasonPassPurchasePopup : Component
{
    public SeasonPassEntry? SeasonPassEntry;
}
