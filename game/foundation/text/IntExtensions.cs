namespace ZazovaZido;

/// <summary>Amounts as the player reads them.</summary>
public static class IntExtensions
{
    public static string GetLocalisedString(this int value) => ((long)value).GetLocalisedString();

    /// <summary>Rounds more coarsely the larger the value is; a half goes to the even multiple.</summary>
    public static int RoundToNearestRelevantScale(this int value)
    {
        int step = value switch { > 100_000 => 10_000, > 10_000 => 1000, > 1000 => 100, > 100 => 10, _ => 1 };
        return (int)Math.Round((decimal)value / step) * step;
    }
}

/// <summary>Large amounts as the player reads them.</summary>
public static class LongExtensions
{
    public static string GetLocalisedString(this long value) => value.ToString("#,0", Localisation.CurrentCulture);
}
