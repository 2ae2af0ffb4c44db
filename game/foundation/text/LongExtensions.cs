namespace ZazovaZido;

/// <summary>Large amounts as the player reads them.</summary>
public static class LongExtensions
{
    public static string GetLocalisedString(this long value) => value.ToString("#,0", Localisation.CurrentCulture);
}
