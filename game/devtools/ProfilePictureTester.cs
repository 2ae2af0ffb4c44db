namespace ZazovaZido;

/// <summary>Shows the player's own picture, or those of others from the lobby search, as the cache has them.</summary>
public sealed class ProfilePictureTester : Component
{
    /// <summary>His own in every image; otherwise one of the others in each.</summary>
    public bool TestMyProfileImage = true;
    public Image[]? Images;

    protected override void Started()
    {
        Listen(ProfilePictureCache.ProfilePictureUpdatedEvent, (_, isCurrentUser) => ShowMine(isCurrentUser));
        Listen(ProfilePictureCache.LobbySearchProfilePicturesUpdatedEvent, ShowOthers);
        ShowOthers();
    }

    void ShowMine(bool isCurrentUser)
    {
        if (!TestMyProfileImage || !isCurrentUser || Images is null || ProfilePictureCache.Instance is not { } cache) return;
        foreach (var image in Images) image.Sprite = cache.GetMyProfilePicture();
    }

    void ShowOthers()
    {
        if (TestMyProfileImage || Images is null || ProfilePictureCache.Instance is not { } cache) return;
        for (int i = 0; i < Images.Length; i++) Images[i].Sprite = cache.GetLobbySearchProfilePicture(i);
    }
}
