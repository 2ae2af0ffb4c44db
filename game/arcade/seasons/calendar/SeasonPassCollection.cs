using Nimbar.Device;

namespace ZazovaZido;

/// <summary>The calendar of seasons.</summary>
public sealed class SeasonPassCollection
{
    /// <summary>Their order decides between seasons that overlap.</summary>
    public SeasonPassEntry[] SeasonPasses = [];

    SeasonPassEntry? _currentSeasonPassEntry;

    public SeasonPassEntry? CurrentSeasonPassEntry
    {
        get
        {
            if (_currentSeasonPassEntry is not { InProgress: true })
                _currentSeasonPassEntry = Array.Find(SeasonPasses, entry => entry.InProgress);
            return _currentSeasonPassEntry;
        }
    }

    public SeasonPassEntry? NextSeasonPassEntry
    {
        get
        {
            var now = Timing.CurrentTime;
            return SeasonPasses.Where(entry => entry.StartDateTime > now).MinBy(entry => entry.StartTime);
        }
    }

    public SeasonPassEntry? LastSeasonPassEntry
    {
        get
        {
            var now = Timing.CurrentTime;
            return SeasonPasses.Where(entry => entry.EndDateTime < now).Reverse().MaxBy(entry => entry.EndTime);
        }
    }

    public SeasonPassEntry? this[string? id] => Array.Find(SeasonPasses, entry => entry.SafeID == id);

    /// <summary>An ID is made of the theme and the first day, whose season may have another theme by now.</summary>
    public SeasonPassEntry? FindOfSameDay(string id)
    {
        return Array.Find(SeasonPasses, entry => DayOf(entry.SafeID) == DayOf(id));

        static string DayOf(string id) => id[(id.IndexOf('-') + 1)..];
    }
}
