namespace ZazovaZido;

/// <summary>Will look back on a season that has ended. No scene holds one yet.</summary>
public abstract class ArcadeSeasonCompletePopup : Component
{
    public SeasonPassEntry? SeasonPassEntry;
}
