using System.Globalization;
using System.Runtime.InteropServices;

namespace Blueline.Platform;

/// <summary>What this computer is called and what it is set to.</summary>
public sealed class Device(Machine machine)
{
    /// <summary>
    /// Has figures and dates written and read alike on every computer from now on, as many languages have a minus or a calendar
    /// of their own. Language, country and letters stay the computer's; texts on screens follow the game's own language.
    /// </summary>
    public static void WriteFiguresAlike()
    {
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        culture.NumberFormat = NumberFormatInfo.InvariantInfo;
        culture.DateTimeFormat = DateTimeFormatInfo.InvariantInfo;
        CultureInfo.DefaultThreadCurrentCulture = culture;
    }

    [Export("identification_getDeviceName")]
    public string Name => Environment.MachineName;

    [Export("identification_getDeviceBrandName")]
    public string System => RuntimeInformation.OSDescription;

    [Export("identification_getDeviceMachineName")]
    public string Machine => RuntimeInformation.RuntimeIdentifier;

    /// <summary>A desktop does not say who built it.</summary>
    [Export("identification_getDeviceMachineBrandName")]
    public string Maker => "PC";

    [Export("ncPlatform_getOSLanguageR")]
    public string Language => CultureInfo.CurrentUICulture.EnglishName.Split(" (")[0];

    /// <summary>Empty where the user's settings name no country.</summary>
    [Export("ncPlatform_getCountryCodeR")]
    public string Country => CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name.Length: > 0 } culture
        ? new RegionInfo(culture.Name).TwoLetterISORegionName
        : "";

    [Export("ncReachability_isReachable"), Export("ncReachability_isReachableViaWifi")]
    public bool IsReachable => !machine.Steering.Offline;
}
