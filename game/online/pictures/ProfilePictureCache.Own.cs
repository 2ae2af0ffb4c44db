/*
 * Keeps the current user's own picture in step between the cache, this device and the user's files
 * on the server. SetCurrentUserProfilePicture replaces the cached entry and resets the stored
 * upload times. The cache's Step then calls RestoreOwnPicture, which tries to fill an empty entry,
 * and after it UploadOwnPicture, which starts Upload once the entry holds a picture and both waits
 * are over. The flag uploadInProgress lets one Upload run at a time.
 */
using Nimbar.Cloud;
using Nimbar.Cloud.Files;
using static ZazovaZido.ProfilePictureCacheEntry;

namespace ZazovaZido;

// The player's own picture: on this device, among his files for others to see, and, if he has chosen it, there for good.
public sealed partial class ProfilePictureCache
{
    public const string kPersistentDataFilename = "ProfilePictureCacheData";

    public int MinutesBetweenProfilePictureUploadAttempts = 2;

    /// <summary>After one that has succeeded.</summary>
    public int MinutesBetweenProfilePictureUploadRefreshes = 720;

    readonly HeldRecord<ProfilePictureCachePersistentData> record = new();
    bool uploadInProgress;

    ProfilePictureCachePersistentData Stored => record.Data;

    /// <summary>It is kept, and need not come from elsewhere again.</summary>
    bool IsChosen => Stored.MyProfilePictureSource is ProfilePictureSource.kChosenGameImage or ProfilePictureSource.kUserPhoto;

    /// <summary>Whatever the player had before gives way.</summary>
    public void SetCurrentUserProfilePicture(Texture image, ProfilePictureSource source)
    {
        if (CurrentUserID is not { } me) return;
        if (MathF.Max(image.Width, image.Height) > LongestSide)
        {
            Log.Warning($"A profile picture of {image.Width} by {image.Height} pixels is too large.");
            return;
        }
        // Offer would leave a picture from a higher source in place: after kPhonePhotos (7), one
        // from kFacebookLogin (5) would be ignored. A fresh entry takes any source.
        cacheEntries.Remove(me);
        Offer(me, image, source switch
        {
            ProfilePictureSource.kFacebook => CachedProfilePictureSource.kFacebookLogin,
            ProfilePictureSource.kChosenGameImage => CachedProfilePictureSource.kUserChosenGameImage,
            ProfilePictureSource.kUserPhoto => CachedProfilePictureSource.kPhonePhotos,
            _ => CachedProfilePictureSource.kUndefined,
        });
        Stored.MyProfilePictureSource = source;
        StoreOnDevice(me, IsChosen ? image : null);
        // Zero times let the next upload start without waiting, and also mark the picture as
        // unsent for RestoreOwnPicture. They are set before the save so that they are stored too.
        Stored.ForceProfilePictureUpload();
        SaveData();
    }

    public bool SaveData(string identifier = kPersistentDataFilename)
    {
        record.Save(reload: () => LoadData(identifier));
        return true;
    }

    public bool LoadData(string identifier = kPersistentDataFilename)
    {
        record.Load(identifier);
        return true;
    }

    void RestoreOwnPicture(string me)
    {
        if (!UserFileDownloader.IsServerAccessible) return;
        var entry = GetProfilePictureCacheEntry(me, createIfNotExisting: true)!;
        if (entry.Valid || entry.RestoreProcessed) return;
        // Step comes here again and again; the mark limits each entry to one attempt, even if that
        // fails.
        entry.RestoreProcessed = true;

        // One that has never reached the server must not give way to the older one that is there.
        bool isUnsent = IsChosen && LoadFromDevice(me) && Stored.MyProfilePictureLastUploadTime == 0;
        if (!isUnsent && !entry.RequestInProgress) Run(Download(me, fromTemporaryLocation: !IsChosen));
    }

    void UploadOwnPicture(string me)
    {
        if (uploadInProgress || !CloudServices.Synchronised || !UserFileUploader.IsServerAccessible) return;
        // A running download may still replace the picture, so the upload waits for it to end.
        if (GetProfilePictureCacheEntry(me, createIfNotExisting: false) is not { Valid: true, RequestInProgress: false } entry) return;
        if (Stored.SecondsSinceLastProfilePictureUploadAttempt()
            < MinutesBetweenProfilePictureUploadAttempts * SecondsInAMinute) return;
        if (Stored.SecondsSinceLastProfilePictureUploadRefresh()
            < MinutesBetweenProfilePictureUploadRefreshes * SecondsInAMinute) return;
        // Set before the upload runs, so that a failed one is also held back, by default for 2 *
        // 60 = 120 seconds.
        Stored.SetUploadAttemptTime();
        uploadInProgress = true;
        Run(Upload(me, entry));
    }

    /// <summary>
    /// The files go to whoever is playing, so the second one waits for no change of user; nor is a change of picture forgotten.
    /// </summary>
    IEnumerator<Wait> Upload(string userID, ProfilePictureCacheEntry entry)
    {
        Log.Info($"UPLOADING Profile Picture for {userID}...");
        var picture = entry.Texture;
        bool success = false;
        if (EncodeTextureToPng(picture) is { } bytes && IsCurrent())
        {
            yield return Wait.For(Send(bytes, toTemporaryLocation: true, sent => success = sent));
            // A picture that came from the permanent place is not sent back there. Because of the
            // &=, both sends must succeed for the upload to count.
            if (IsCurrent() && IsChosen && entry.ImageSource != CachedProfilePictureSource.kServerPersistent)
                yield return Wait.For(Send(bytes, toTemporaryLocation: false, sent => success &= sent));
        }
        uploadInProgress = false;
        // If the player has set another picture meanwhile, its times must stay at zero, so that it
        // is sent without delay.
        if (success && IsCurrent())
        {
            Stored.SetUploadRefreshTime();
            SaveData();
        }
        Log.Info("Finished Uploading");

        bool IsCurrent() => CloudServices.CurrentUserID == userID
            && GetProfilePictureCacheEntry(userID, createIfNotExisting: false)?.Texture == picture;
    }

    /// <summary>
    /// Calls answer even when TryConnect gives no connection, so Upload has its result once the
    /// wait is over.
    /// </summary>
    static IEnumerator<Wait> Send(byte[] bytes, bool toTemporaryLocation, Action<bool> answer)
    {
        using var upload = new UserFileUploader(PictureFile, toTemporaryLocation, bytes);
        var connection = upload.TryConnect();
        if (connection is not null) yield return Wait.For(connection);
        bool success = connection is not null && !upload.IsHTTPError;
        Log.Info(success ? "Uploader Success!" : "Uploader Errored!");
        answer(success);
    }
}
