namespace Nimbar;

/// <summary>How the game is known to the store on an iPhone.</summary>
public sealed class IOSPlatformData
{
    public const string AssetName = nameof(IOSPlatformData);

    public string? appleStoreID = "";

    public static IOSPlatformData? Instance => Assets.Load<IOSPlatformData>(AssetName);
}
