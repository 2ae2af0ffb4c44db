using Nimbar.Cloud.CloudSaveData;
using ZazovaZido;

/// <summary>
/// Where a user's own picture comes from, and when it was last sent or fetched. Its name, which has no namespace, and its members
/// are a format.
/// </summary>
[Serializable]
public sealed class ProfilePictureCachePersistentData : IDataObject
{
    public ProfilePictureCache.ProfilePictureSource MyProfilePictureSource { get; set; }

    // Seconds since 2001, which so small a type keeps to about a minute.
    public float MyProfilePictureLastFacebookRefreshTime { get; private set; }
    public float MyProfilePictureLastUploadTime { get; private set; }
    public float MyProfilePictureLastUploadAttemptTime { get; private set; }

    static double Now => TimeHelpers.SecondsSinceEpoch;

    public void InitialiseToDefaults(object? parentObject) => Initialise();

    public void Initialise()
    {
        MyProfilePictureSource = ProfilePictureCache.ProfilePictureSource.kUndefined;
        MyProfilePictureLastFacebookRefreshTime = 0;
        ForceProfilePictureUpload();
    }

    public void ForceProfilePictureUpload()
    {
        MyProfilePictureLastUploadTime = 0;
        MyProfilePictureLastUploadAttemptTime = 0;
    }

    public void SetUploadAttemptTime() => MyProfilePictureLastUploadAttemptTime = (float)Now;
    public void SetUploadRefreshTime() => MyProfilePictureLastUploadTime = (float)Now;
    public void SetProfilePictureFacebookRefreshTime() => MyProfilePictureLastFacebookRefreshTime = (float)Now;

    public double SecondsSinceLastProfilePictureUploadAttempt() => Now - MyProfilePictureLastUploadAttemptTime;
    public double SecondsSinceLastProfilePictureUploadRefresh() => Now - MyProfilePictureLastUploadTime;
    public double SecondsSinceLastProfilePictureFacebookRefresh() => Now - MyProfilePictureLastFacebookRefreshTime;
}
