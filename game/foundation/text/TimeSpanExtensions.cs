/*
 * Shows the nonzero units of a span in localised form, from days down to seconds, leaving out
 * small units once the whole span reaches a limit.
 */
namespace ZazovaZido;

/// <summary>Spans of time as the player reads them: the longer, the fewer small units.</summary>
public static class TimeSpanExtensions
{
    public const int kMinimumMinutesToHideSeconds = 10, kMinimumHoursToHideMinutes = 12, kMinimumDaysToHideHours = 7;

    public static string GetCountdownString(this TimeSpan span) => GetString(span, spellOutLoneUnit: false);
    public static string GetDeliveryString(this TimeSpan span) => GetString(span, spellOutLoneUnit: true);
    public static string GetStopWatchString(this TimeSpan span) => $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";

    /// <summary>
    /// A span of 3 days, 4 hours and 20 minutes is over 12 hours in total, so its minutes are
    /// hidden and days and hours remain.
    /// </summary>
    static string GetString(TimeSpan span, bool spellOutLoneUnit)
    {
        (string Unit, int Count)[] units =
        [
            ("Day", span.Days),
            ("Hour", span.TotalDays < kMinimumDaysToHideHours ? span.Hours : 0),
            ("Minute", span.TotalHours < kMinimumHoursToHideMinutes ? span.Minutes : 0),
            ("Second", span.TotalMinutes < kMinimumMinutesToHideSeconds ? span.Seconds : 0),
        ];
        // Zero and negative counts drop out, so a span of zero gives an empty string.
        var shown = Array.FindAll(units, unit => unit.Count > 0);
        // Days are spelled out in either mode; 5 hours alone are spelled out with
        // spellOutLoneUnit, but 5 hours and 10 minutes are abbreviated.
        return string.Join(' ', shown.Select(part => part.Unit == "Day" || spellOutLoneUnit && shown.Length == 1
            ? $"{part.Count} {Localisation.Get($"Timer/{part.Unit}{(part.Count < 2 ? "Singular" : "Plural")}")}"
            : $"{part.Count}{Localisation.Get($"Timer/{part.Unit}Abbreviation")}"));
    }
}
