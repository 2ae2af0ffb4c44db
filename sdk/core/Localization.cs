using System.Globalization;

namespace Nimbar.Platform;

/// <summary>What the operating system is set to.</summary>
public static class Localization
{
    public static string OSLanguage => CultureInfo.CurrentUICulture.EnglishName.Split(" (")[0];
}
