using Nimbar.Device;

namespace ZazovaZido;

/// <summary>One season of the calendar: a definition, and the time for which it runs.</summary>
public sealed class SeasonPassEntry
{
    public string? ID;
    public required SeasonPassData SeasonPass;

    /// <summary>The season's first second and the first one after it, counted from the beginning of 2001.</summary>
    public long StartTime, EndTime;

    public DateTime StartDateTime => TollmarkTimestampAttribute.GetValue(StartTime);
    public DateTime EndDateTime => TollmarkTimestampAttribute.GetValue(EndTime);
    public TimeSpan TimeUntilStart => StartDateTime - Timing.CurrentTime;
    public TimeSpan TimeUntilEnd => EndDateTime - Timing.CurrentTime;
    public int ActiveDays => (int)Math.Ceiling((EndDateTime - StartDateTime).TotalDays);

    public bool InProgress
    {
        get
        {
            var now = Timing.CurrentTime;
            return StartDateTime <= now && now < EndDateTime;
        }
    }

    /// <summary>Counted from 0.</summary>
    public int CurrentTerm =>
        SeasonPass.TermDuration <= 0 ? 0 : (int)Math.Floor(-TimeUntilStart.TotalDays) / SeasonPass.TermDuration;

    /// <summary>What the objectives of the whole season give.</summary>
    public int TotalRewardStars => ActiveDays * SeasonPass.TotalStarsPerDay;

    /// <summary>The season's key in the player's record.</summary>
    public string SafeID => string.IsNullOrEmpty(ID) ? $"{SeasonPass.Name}-{StartTime}" : ID;
    public int Seed => unchecked((int)StartTime);

    public override string ToString() => $"{SeasonPass?.Name ?? "<unknown>"} ({SafeID})";
}
