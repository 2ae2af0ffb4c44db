namespace Nimbar;

/// <summary>How the game is known to the store and its services on Android.</summary>
public sealed class GooglePlayPlatformData
{
    public const string AssetName = nameof(GooglePlayPlatformData);

    public string appFullName = "";
    public string? publicKey = "";
    public string gamesAppID = "";
    public Texture? smallNotificationIcon;
    public Texture? largeNotificationIcon;
    public string googleCloudMessagingSenderID = "";

    public static GooglePlayPlatformData? Instance => Assets.Load<GooglePlayPlatformData>(AssetName);
}
