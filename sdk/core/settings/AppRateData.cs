namespace Nimbar.Experience;

/// <summary>When the services' own prompt asks for a rating.</summary>
public sealed class AppRateData
{
    public const string AssetName = nameof(AppRateData);

    /// <summary>Without an address the prompt is not set up.</summary>
    public string? SupportEmail;
    public int DismissDisableCount = 3;
    public int SignificantEventCountInitialInstallFirstTime = 3;
    public int SignificantEventCountInitialInstall = 3;
    public int SignificantEventCountUpdateFirstTime = 3;
    public int SignificantEventCountUpdate = 3;

    public static AppRateData? Instance => Assets.Load<AppRateData>(AssetName);
}
