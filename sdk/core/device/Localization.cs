using static Nimbar.Native.Platform.Localization;

namespace Nimbar.Platform;

/// <summary>What the operating system is set to.</summary>
public static class Localization
{
    public static string? OSLanguage => ncPlatform_getOSLanguageR();
    public static string? CountryCode => ncPlatform_getCountryCodeR();
}
