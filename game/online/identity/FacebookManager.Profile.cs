using Nimbar.Identity;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

// The player's name and picture. An answer that comes when somebody else is logged in is dropped.
public sealed partial class FacebookManager
{
    const int LongestPictureFile = 8 * 1024 * 1024;

    /// <summary>Asks for the picture again; its event brings it.</summary>
    public void RefreshProfilePicture()
    {
        if (Client.Token is not { UserID: var id }) return;
        Client.Get($"/me/picture?redirect=false&width={ProfilePictureWidth}&height={ProfilePictureHeight}",
            answer => FBProfilePictureViaUrlCallback(id, answer));
    }

    void RequestProfile()
    {
        string id = Client.Token!.UserID;
        Client.Get("/me?fields=id,first_name,last_name,middle_name,name,name_format,short_name",
            answer => FBProfileInfoCallback(id, answer));
    }

    bool IsStillLoggedIn(string id) => Client.Token?.UserID == id;

    bool IsUsable(string id, GraphAnswer answer)
    {
        if (!IsStillLoggedIn(id) || answer.WasCancelled) return false;
        if (answer.Error != "") Log.Warning($"The identity provider gave no answer: {answer.Error}");
        return answer.Error == "";
    }

    void FBProfileInfoCallback(string id, GraphAnswer answer)
    {
        if (!IsUsable(id, answer)) return;
        if (answer.Text("id") != id)
        {
            Log.Warning("The identity provider told of somebody else than the player.");
            return;
        }
        UserInfo = new(IsValid: true, id, answer.Text("first_name"), answer.Text("middle_name"), answer.Text("last_name"),
            answer.Text("name"), answer.Text("short_name"), answer.Text("name_format"));
        SignalIdentityProviderLogin(IdentityProvider.Facebook, UserInfo.UserID, UserInfo.FullName);
        UserProfileInfoUpdatedEvent.Raise(UserInfo);
    }

    void FBProfilePictureViaUrlCallback(string id, GraphAnswer answer)
    {
        if (IsUsable(id, answer) && answer.Text("data", "url") is { } address) Run(DownloadPicture(id, address));
    }

    IEnumerator<Wait> DownloadPicture(string id, string address)
    {
        var download = WebFile.Download(address, LongestPictureFile);
        yield return Wait.Until(() => download.IsCompleted);
        if (!download.IsCompletedSuccessfully)
        {
            Log.Warning($"The profile picture can't be downloaded: {download.Exception?.InnerException?.Message}");
            yield break;
        }
        var texture = Texture.FromPicture("Profile picture", download.Result, ProfilePictureCache.LongestSide);
        if (!IsStillLoggedIn(id) || texture is null) yield break;
        UserPicture = new(IsValid: true, texture, new(texture));
        UserProfilePictureUpdatedEvent.Raise(UserPicture);
    }
}
