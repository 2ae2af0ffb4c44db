namespace ZazovaZido;

/// <summary>Will keep the player's way through the seasons. No scene holds one yet.</summary>
public abstract class SeasonPassController : Singleton<SeasonPassController>
{
    public abstract string? CurrentSeasonID { get; }

    /// <summary>A season that has ended without the player having been told.</summary>
    public abstract string? PreviousSeasonID { get; }
    public abstract SeasonPassEntry? CurrentSeasonPassEntry { get; }

    public abstract SeasonPassEntry? GetSeasonPassEntry(string seasonID);
    public abstract int GetNumberOfCurrentSeasonUnclaimedRewards();
    public abstract void ClaimCurrentSeasonUnclaimedRewards();
}
