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

    /// <summary>With the player's ID at the provider.</summary>
    public static Event<string> LoginSucceededEvent => World.Shared<Announcements>().LoginSucceeded;
    public static Event<UserProfileInfo> UserProfileInfoUpdatedEvent => World.Shared<Announcements>().InfoUpdated;
    public static Event<UserProfilePicture> UserProfilePictureUpdatedEvent => World.Shared<Announcements>().PictureUpdated;

    public UserProfileInfo UserInfo { get; private set; }
    public UserProfilePicture UserPicture { get; private set; }
    public bool UserInfoValid => UserInfo.IsValid;
    public bool UserPictureValid => UserPicture.IsValid;
    public string? UserID => UserInfo.UserID;

    /// <summary>Asks for the picture again; its event brings it.</summary>
    public void RefreshProfilePicture() { }
}
