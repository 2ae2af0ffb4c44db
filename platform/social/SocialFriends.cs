namespace Blueline.Platform;

/// <summary>On the local service, everybody else who plays on this computer is a friend.</summary>
public sealed class SocialFriends(LocalPlatform platform)
{
    readonly Dictionary<User, SocialFriend> known = [];

    [Export("nbSocialFriends_getBaseFriendCount"), Export("nbSocialFriends_getFriendCount")]
    public int Count => Users.All.Count - 1;

    Users Users => platform.Machine.Users;

    /// <summary>Always the same object for the same user.</summary>
    public SocialFriend Of(User user)
    {
        if (!known.ContainsKey(user)) known[user] = new(platform, user);
        return known[user];
    }

    [Export("nbSocialFriends_getBaseFriend"), Export("nbSocialFriends_getFriend")]
    public SocialFriend? At(int index) =>
        Users.All.Where(user => user != Users.Current).ElementAtOrDefault(index) is { } friend ? Of(friend) : null;

    [Export("nbSocialFriends_getMyProfileImageR")]
    public Picture? OwnPicture(int width, int height) => Avatar.Draw(Users.Current, width, height);

    [Export("nbSocialFriends_requestMyProfileImage")]
    public void RequestOwnPicture(int width, int height, Action<Picture?> answer) => answer(OwnPicture(width, height));
}
