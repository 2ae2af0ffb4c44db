namespace ZazovaZido;

/// <summary>What the <see cref="ProfilePictureCache"/> knows of one user's picture.</summary>
public sealed class ProfilePictureCacheEntry
{
    /// <summary>Where a picture comes from. It gives way to those from its own source and from later ones.</summary>
    public enum CachedProfilePictureSource
    {
        kUndefined, kDefaultGameImage, kServerTemporary, kLocalPersistentStorage, kServerPersistent, kFacebookLogin,
        kUserChosenGameImage, kPhonePhotos,
    }

    public const float kRefreshProfileAfterSeconds = 86400, kMinSecondsBetweenRequests = 120;

    Sprite? sprite;
    float refreshed, accessed, requested;

    /// <summary>Without a picture, which is due to be fetched at once.</summary>
    public ProfilePictureCacheEntry(string userID)
    {
        UserID = userID;
        accessed = Time.RealNow;
        refreshed = Time.RealNow - kRefreshProfileAfterSeconds;
        requested = Time.RealNow - kMinSecondsBetweenRequests;
    }

    public ProfilePictureCacheEntry(string userID, Texture picture, CachedProfilePictureSource source)
    {
        UserID = userID;
        accessed = Time.RealNow;
        requested = Time.RealNow;
        UpdateTexture(picture, source);
    }

    public string UserID { get; }
    public bool Valid => sprite is not null;
    public CachedProfilePictureSource ImageSource { get; private set; }

    /// <summary>The user's own picture has been looked for in all places.</summary>
    public bool RestoreProcessed { get; set; }

    public bool RequestInProgress
    {
        get;
        set
        {
            field = value;
            if (value) requested = Time.RealNow;
        }
    }

    public Texture? Texture => Sprite?.Texture;

    public Sprite? Sprite
    {
        get
        {
            Touch();
            return sprite;
        }
    }

    public float SecondsSinceRefresh => Time.RealNow - refreshed;
    public float SecondsSinceAccessed => Time.RealNow - accessed;
    public float SecondsSinceRequested => Time.RealNow - requested;

    /// <summary>A day after the last picture, and never sooner than two minutes after the last try.</summary>
    public bool ShouldRefresh => !RequestInProgress
        && SecondsSinceRequested >= kMinSecondsBetweenRequests
        && (!Valid || SecondsSinceRefresh >= kRefreshProfileAfterSeconds);

    public void Touch() => accessed = Time.RealNow;
    public bool IsNewSourcePrecedentHigher(CachedProfilePictureSource source) => source >= ImageSource;

    public void UpdateTexture(Texture picture, CachedProfilePictureSource source)
    {
        if (!IsNewSourcePrecedentHigher(source)) return;
        ImageSource = source;
        sprite = new(picture);
        refreshed = Time.RealNow;
    }
}
