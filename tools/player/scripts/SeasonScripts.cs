using Blueline.Platform;
using Nimbar.Cloud;
using Nimbar.Device;

namespace Blueline.Tools;

/// <summary>Prepares a profile's season, for tests, pictures and the bench.</summary>
public static class SeasonScripts
{
    const int FirstSeason = 40;

    static SeasonPassController Seasons => SeasonPassController.Instance!;

    /// <summary>
    /// Shifts the calendar, before the front end is loaded, so that the same season begins on whatever day a profile does: nobody
    /// meets a season's end who hasn't moved the clock there.
    /// </summary>
    public static void BeginWithProfile()
    {
        var seasons = ArcadeContent.Seasons.SeasonPasses;
        var firstDay = Timing.CurrentTime.Date.AddDays(-CloudServices.DaysSinceInstall);
        long shift = (long)(firstDay - seasons[FirstSeason].StartDateTime).TotalSeconds;
        foreach (var season in seasons)
        {
            season.StartTime += shift;
            season.EndTime += shift;
        }
    }

    /// <summary>A new profile has already been welcomed to the running season.</summary>
    public static void SkipGreeting()
    {
        if (UserStatsAccessor.CurrentSeasonID is null) UserStatsAccessor.CurrentSeasonID = Seasons.CurrentSeasonPassEntry?.SafeID;
    }

    /// <summary>Moves the clock on to the second day of the next season with this theme, where the profile begins.</summary>
    public static void MoveTo(string theme)
    {
        var entry = Seasons.SeasonCollection!.SeasonPasses
            .First(season => season.SeasonPass.Name == theme && season.TimeUntilStart > TimeSpan.Zero);
        LocalPlatform.Current.Machine.Steering.MoveClock(entry.TimeUntilStart + TimeSpan.FromHours(30));
        Seasons.Data.CurrentSeasonID = entry.SafeID;
        Seasons.Clear();
        UserStatsAccessor.CurrentSeasonID = entry.SafeID;
    }
}
