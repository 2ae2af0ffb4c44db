namespace Nimbar;

/// <summary>How the game is known to the store on Windows.</summary>
public sealed class PCPlatformData
{
    public const string AssetName = nameof(PCPlatformData);

    public string? bundleID = "zir.izurevezovuze.";

    public static PCPlatformData? Instance => Assets.Load<PCPlatformData>(AssetName);
}
