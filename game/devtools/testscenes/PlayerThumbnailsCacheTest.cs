namespace ZazovaZido;

/// <summary>Has the portraits of a team taken and shows them on the images below it.</summary>
public sealed class PlayerThumbnailsCacheTest : Component
{
    const int Width = 256, Height = 172;

    public required PlayerThumbnailsCache Cache;
    public required TeamData TeamData;

    protected override void Started()
    {
        foreach (var (image, player) in Owner.AllBelow<Image>().Zip(TeamData.PlayerData))
            Cache.GetThumbnail(player, TeamData.HomeKit, Width, Height, portrait => image.Sprite = portrait?.Sprite);
    }

    protected override void Destroyed() => Cache.FreeAllThumbnails();
}
