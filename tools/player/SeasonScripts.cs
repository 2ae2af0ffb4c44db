using ZazovaZido;

namespace Blueline.Tools;

/// <summary>Prepares a profile's season, for tests, pictures and the bench.</summary>
public static class SeasonScripts
{
    static SeasonPassController Seasons => SeasonPassController.Instance!;

    /// <summary>A new profile has already been welcomed to the running season.</summary>
    public static void SkipGreeting()
    {
        if (UserStatsAccessor.CurrentSeasonID is null) UserStatsAccessor.CurrentSeasonID = Seasons.CurrentSeasonPassEntry?.SafeID;
    }
}
