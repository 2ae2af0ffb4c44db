using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Cloud.Files;
using static ZazovaZido.ProfilePictureCacheEntry;

namespace ZazovaZido;

/// <summary>Has a picture of every user whom the game shows: fetches it, keeps it for a while, and shares the player's own.</summary>
public sealed partial class ProfilePictureCache : Singleton<ProfilePictureCache>
{
    /// <summary>Where the player's own picture comes from. The numbers are stored.</summary>
    public enum ProfilePictureSource { kUndefined, kFacebook, kChosenGameImage, kUserPhoto }

    sealed class Announcements
    {
        public readonly Event<string, bool> PictureUpdated = new();
        public readonly Event LobbyUpdated = new();
    }

    const int SecondsInAMinute = 60;

    /// <summary>For users who have none.</summary>
    public Texture? DefaultProfilePicture;
    public int MaxCacheSize = 16;

    /// <summary>For developers: sets the player's own picture to the default one, once.</summary>
    public bool TestEnabled;

    readonly Dictionary<string, ProfilePictureCacheEntry> cacheEntries = [];
    Sprite? defaultProfilePictureSprite;
    string? knownUserID;
    bool testExecuted;

    /// <summary>A picture has been offered for a user; says whether that is the current one.</summary>
    public static Event<string, bool> ProfilePictureUpdatedEvent => World.Shared<Announcements>().PictureUpdated;
    public static Event LobbySearchProfilePicturesUpdatedEvent => World.Shared<Announcements>().LobbyUpdated;

    /// <summary>Kept until the user changes, since asking allocates.</summary>
    string? CurrentUserID => knownUserID ??= CloudServices.CurrentUserID;

    /// <summary>The picture that is known now, or the default one. If it is missing or old it is also fetched.</summary>
    public Sprite? GetProfilePicture(string userID)
    {
        var entry = GetProfilePictureCacheEntry(userID, createIfNotExisting: true)!;
        if (entry.ShouldRefresh && UserFileDownloader.IsServerAccessible) Run(Download(userID, fromTemporaryLocation: true));
        return entry.Sprite ?? defaultProfilePictureSprite;
    }

    public Sprite? GetMyProfilePicture() => CurrentUserID is { } me ? GetProfilePicture(me) : defaultProfilePictureSprite;

    public ProfilePictureCacheEntry? GetProfilePictureCacheEntry(string userID, bool createIfNotExisting)
    {
        if (!cacheEntries.TryGetValue(userID, out var entry) && createIfNotExisting)
        {
            entry = new(userID);
            cacheEntries[userID] = entry;
        }
        return entry;
    }

    protected override void Established()
    {
        if (DefaultProfilePicture is not null) defaultProfilePictureSprite = new(DefaultProfilePicture);
        FillLobbyWithDefaults();
        Listen(CloudServices.Events.OnUserIDChange, (_, _) => knownUserID = null);
        Listen(DataObjectManager.OnDataObjectsReloaded, () => LoadData());
        FollowFacebook();
        LoadData();
    }

    protected override void Step()
    {
        if (TestEnabled && !testExecuted && DefaultProfilePicture is not null)
        {
            testExecuted = true;
            SetCurrentUserProfilePicture(DefaultProfilePicture, ProfilePictureSource.kChosenGameImage);
        }
        if (CurrentUserID is { } me)
        {
            RestoreOwnPicture(me);
            UploadOwnPicture(me);
            RefreshFacebookPicture();
        }
        RefreshLobbySearch();
        while (cacheEntries.Count > MaxCacheSize) ForgetLeastRecentlyUsed();
    }

    /// <summary>The entry takes the picture if none from a better source is there. Either way it is announced.</summary>
    void Offer(string userID, Texture picture, CachedProfilePictureSource source)
    {
        if (GetProfilePictureCacheEntry(userID, createIfNotExisting: false) is { } entry) entry.UpdateTexture(picture, source);
        else cacheEntries[userID] = new(userID, picture, source);
        ProfilePictureUpdatedEvent.Raise(userID, userID == CurrentUserID);
    }

    IEnumerator<Wait> Download(string userID, bool fromTemporaryLocation)
    {
        Log.Info($"Downloading Profile Picture for {userID}...");
        GetProfilePictureCacheEntry(userID, createIfNotExisting: false)?.RequestInProgress = true;
        using var download = new UserFileDownloader(userID, PictureFile, fromTemporaryLocation);
        var connection = download.TryConnect();
        if (connection is not null) yield return Wait.For(connection);

        if (connection is null || download.IsHTTPError) Log.Info("Download Errored!");
        else if (Decode(download.ReceivedData) is not { } picture)
            Log.Warning("Download returned data that could not be loaded as an image");
        else
        {
            Offer(userID, picture, fromTemporaryLocation
                ? CachedProfilePictureSource.kServerTemporary
                : CachedProfilePictureSource.kServerPersistent);
        }
        GetProfilePictureCacheEntry(userID, createIfNotExisting: false)?.RequestInProgress = false;
        Log.Info("Finished Downloading");
    }

    void ForgetLeastRecentlyUsed()
    {
        ProfilePictureCacheEntry? oldest = null;
        foreach (var entry in cacheEntries.Values)
            if (oldest is null || entry.SecondsSinceAccessed > oldest.SecondsSinceAccessed) oldest = entry;
        cacheEntries.Remove(oldest!.UserID);
    }
}
