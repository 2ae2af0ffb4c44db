using System.Globalization;

namespace ZazovaZido;

/// <summary>The texts of the match clock and of places in an order.</summary>
public static class StringHelpers
{
    public static string GetAsTimeString(float seconds) => WriteTime(seconds, stackalloc char[32]).ToString();

    /// <summary>The clock's text without allocating: "12:34", and under a minute "59.3".</summary>
    public static ReadOnlySpan<char> WriteTime(float seconds, Span<char> buffer)
    {
        if (!float.IsFinite(seconds)) return [];
        int length, whole = (int)seconds;
        if (seconds < 60) (seconds > 0 ? seconds : 0).TryFormat(buffer, out length, "0.0", CultureInfo.InvariantCulture);
        else buffer.TryWrite(CultureInfo.InvariantCulture, $"{whole / 60}:{whole % 60:00}", out length);
        return buffer[..length];
    }

    public static string GetAsOrdinalString(int number) =>
        number + (number % 100 is >= 10 and <= 19 ? "th" : (number % 10) switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });
}
