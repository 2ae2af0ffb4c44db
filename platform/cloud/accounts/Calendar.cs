namespace Blueline.Platform.Cloud;

/// <summary>The days (UTC) on which the game was played on this computer. Day 0 is that of its first start.</summary>
public sealed class Calendar
{
    internal sealed class Days
    {
        public int? Installed { get; set; }
        public HashSet<int> Active { get; set; } = [];
    }

    const int LongestSpan = 100 * 366;

    readonly Clock clock;
    readonly Document<Days> days;

    internal Calendar(Machine machine)
    {
        clock = machine.Clock;
        days = machine.PerMachine("calendar", CloudJson.Default.Days);
        InstallDay = days.Value.Installed ?? clock.Today;
        if (days.Value.Installed is null) days.Edit().Installed = InstallDay;
        MarkToday();
    }

    /// <summary>In the clock's count of days.</summary>
    public int InstallDay { get; }

    [Export("cloudServices_getDaysSinceInstall")]
    public int Today => clock.Today - InstallDay;

    [Export("cloudServices_getTotalRetainedDays")]
    public int ActiveDays => Active.Count;

    [Export("cloudServices_getConsecutiveDaysOfUse")]
    public int DaysInARow => Enumerable.Range(0, ActiveDays).TakeWhile(back => WasActive(Today - back)).Count();

    // Whoever asks is playing today, also if the day began only a moment ago.
    HashSet<int> Active
    {
        get
        {
            MarkToday();
            return days.Value.Active;
        }
    }

    [Export("cloudServices_wasActiveOnRetainedDay")]
    public bool WasActive(int day) => Active.Contains(day);

    [Export("cloudServices_getRetainedDayCount")]
    public int CountActive(int first, int last) => Active.Count(day => day >= first && day <= last);

    /// <summary>One byte a day, both ends included; none for a span that makes no sense.</summary>
    [Export("cloudServices_getRetainedDayActivity")]
    public byte[]? Activity(int first, int last) => (long)last - first is >= 0 and < LongestSpan
        ? [.. Enumerable.Range(first, last - first + 1).Select(day => Convert.ToByte(WasActive(day)))]
        : null;

    internal void MarkToday()
    {
        if (!days.Value.Active.Contains(Today)) days.Edit().Active.Add(Today);
    }
}
