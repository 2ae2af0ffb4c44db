using Nimbar.Cloud;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

// The picture of the player's account at the identity provider, as long as he has chosen no other.
public sealed partial class ProfilePictureCache
{
    public int MinutesBetweenFacebookProfilePictureRefreshes = 240;

    /// <summary>
    /// The user to whom the provider's account belongs. It is known only when the login is over, since that may lead to another
    /// user; one who has declined to become that user doesn't get the picture either.
    /// </summary>
    string? facebookUserID;
    bool isOfferedSwitch;

    void FollowFacebook()
    {
        Listen(FacebookManager.UserProfilePictureUpdatedEvent, TakeFacebookPicture);
        Listen(FacebookManager.LoginSucceededEvent, _ => facebookUserID = null);
        Listen(Events.OnIdentityLoginStarted, (_, _) => isOfferedSwitch = false);
        Listen(Events.OnAccountSwitchRequired, (_, _) => isOfferedSwitch = true);
        Listen(Events.OnAccountSwitchCompleted, (_, _) => isOfferedSwitch = false);
        Listen(Events.OnIdentityLoginFinished, (provider, _) => EndLogin(provider));
    }

    void EndLogin(IdentityProvider provider)
    {
        if (provider != IdentityProvider.Facebook || isOfferedSwitch) return;
        facebookUserID = CloudServices.CurrentUserID;
        FacebookManager.Instance?.RefreshProfilePicture();
    }

    void TakeFacebookPicture(FacebookManager.UserProfilePicture picture)
    {
        if (picture.ProfilePictureTexture is not { } image || facebookUserID is null || facebookUserID != CurrentUserID) return;
        if (Stored.MyProfilePictureSource is ProfilePictureSource.kUndefined or ProfilePictureSource.kFacebook)
            SetCurrentUserProfilePicture(image, ProfilePictureSource.kFacebook);
    }

    void RefreshFacebookPicture()
    {
        if (Stored.MyProfilePictureSource != ProfilePictureSource.kFacebook) return;
        if (Stored.SecondsSinceLastProfilePictureFacebookRefresh()
            < MinutesBetweenFacebookProfilePictureRefreshes * SecondsInAMinute) return;
        Stored.SetProfilePictureFacebookRefreshTime();
        SaveData();
        FacebookManager.Instance?.RefreshProfilePicture();
    }
}
