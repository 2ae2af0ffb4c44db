using Nimbar.Cloud;
using Nimbar.Identity;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

/// <summary>The player's account at the first identity provider: signing in and out, his name and his picture.</summary>
public sealed partial class FacebookManager : Singleton<FacebookManager>
{
    /// <summary>What the provider tells of the player. It stays valid for the rest of the run.</summary>
    public readonly record struct UserProfileInfo(
        bool IsValid, string? UserID, string? FirstName, string? MiddleName, string? LastName, string? FullName,
        string? ShortName, string? NameFormat);

    /// <summary>The player's picture at the provider. It stays valid for the rest of the run.</summary>
    public readonly record struct UserProfilePicture(bool IsValid, Texture? ProfilePictureTexture, Sprite? ProfilePictureSprite);

    sealed class Announcements
    {
        public readonly Event<string> LoginSucceeded = new();
        public readonly Event<UserProfileInfo> InfoUpdated = new();
        public readonly Event<UserProfilePicture> PictureUpdated = new();
    }

    public int ProfilePictureWidth = 128, ProfilePictureHeight = 128;

    // What a login with full permissions asks for.
    public bool PermissionRequestFriends, PermissionRequestEmail, PermissionRequestAgeRange, PermissionRequestBirthday;
    public bool PermissionRequestLocation, PermissionRequestHometown, PermissionRequestGender;

    /// <summary>With the player's ID at the provider.</summary>
    public static Event<string> LoginSucceededEvent => World.Shared<Announcements>().LoginSucceeded;
    public static Event<UserProfileInfo> UserProfileInfoUpdatedEvent => World.Shared<Announcements>().InfoUpdated;
    public static Event<UserProfilePicture> UserProfilePictureUpdatedEvent => World.Shared<Announcements>().PictureUpdated;

    public bool IsInitialised => Client.IsInitialised;
    public bool IsLoggedIn => Client.IsLoggedIn;
    public bool ShouldAllowLogin => IsInitialised && !IsLoggedIn;

    public UserProfileInfo UserInfo { get; private set; }
    public UserProfilePicture UserPicture { get; private set; }
    public bool UserInfoValid => UserInfo.IsValid;
    public bool UserPictureValid => UserPicture.IsValid;
    public string? UserID => UserInfo.UserID;

    static FacebookClient Client => FacebookClient.Current;

    /// <summary>Says whether it has begun; <see cref="LoginSucceededEvent"/> comes if the player goes through with it.</summary>
    public bool LoginDefaultPermissions() => LogIn(["public_profile"]);

    public bool LoginWithFullPermissions()
    {
        (string Name, bool IsWanted)[] permissions =
        [
            ("public_profile", true), ("user_friends", PermissionRequestFriends), ("email", PermissionRequestEmail),
            ("user_age_range", PermissionRequestAgeRange), ("user_birthday", PermissionRequestBirthday),
            ("user_gender", PermissionRequestGender), ("user_location", PermissionRequestLocation),
            ("user_hometown", PermissionRequestHometown),
        ];
        return LogIn([.. permissions.Where(permission => permission.IsWanted).Select(permission => permission.Name)]);
    }

    /// <summary>False when nobody is logged in.</summary>
    public bool Logout()
    {
        if (!IsLoggedIn) return false;
        SignalIdentityProviderLogout(IdentityProvider.Facebook);
        Client.LogOut();
        return true;
    }

    protected override void Established()
    {
        Listen(CloudServices.Events.OnIdentityForcedLogout, OnCloudIdentityForcedLogout);
        if (IsInitialised) FBInitCallback();
        else Client.Initialise(FBInitCallback);
    }

    void FBInitCallback()
    {
        if (!IsInitialised)
        {
            Log.Warning("Failed to Initialize the Facebook SDK");
            return;
        }
        Client.ActivateApp();
        if (IsLoggedIn) InternalOnLoggedIn();
    }

    bool LogIn(string[] permissions)
    {
        if (!ShouldAllowLogin) return false;
        Client.LogInWithReadPermissions(permissions, FBAuthCallback);
        return true;
    }

    void FBAuthCallback()
    {
        if (IsLoggedIn) InternalOnLoggedIn();
        else Log.Info("User cancelled login");
    }

    void InternalOnLoggedIn()
    {
        LoginSucceededEvent.Raise(Client.Token!.UserID);
        RequestProfile();
        RefreshProfilePicture();
    }

    /// <summary>The cloud has nothing more to hear of it then.</summary>
    void OnCloudIdentityForcedLogout(IdentityProvider provider, string? identityID)
    {
        if (provider == IdentityProvider.Facebook && identityID is not null && identityID == Client.Token?.UserID) Client.LogOut();
    }
}
