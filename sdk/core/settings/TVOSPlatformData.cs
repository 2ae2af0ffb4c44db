namespace Nimbar;

/// <summary>Where the store shows the game on tvOS.</summary>
public sealed class TVOSPlatformData
{
    public const string AssetName = nameof(TVOSPlatformData);

    public string? appleStoreLink = "";

    public static TVOSPlatformData? Instance => Assets.Load<TVOSPlatformData>(AssetName);
}
