namespace Blueline.Platform;

/// <summary>Another user, as a friend sees them.</summary>
public sealed class SocialFriend(LocalPlatform platform, User user)
{
    /// <summary>Who they are on one social service; here there is only the local one.</summary>
    public sealed class Mapping(User user)
    {
        [Export("nbSocialFriendMapping_getServiceType")]
        public ServiceType Service => ServiceType.Local;

        [Export("nbSocialFriendMapping_getSocialID")]
        public string SocialID => user.Id;

        [Export("nbSocialFriendMapping_getName")]
        public string Name => user.ShownName;

        [Export("nbSocialFriendMapping_getSocialHash")]
        public string Hash => Social.HashOf(user);

        [Export("nbSocialFriend_getProfileImageR")]
        public Picture? Picture(int width, int height) => Avatar.Draw(user, width, height);

        [Export("nbSocialFriend_requestProfileImage")]
        public void RequestPicture(int width, int height, Action<Picture?> answer) => answer(Picture(width, height));
    }

    readonly Mapping local = new(user);

    public User User => user;

    [Export("nbSocialFriend_getUserID")]
    public string UserID => user.Id;

    [Export("nbSocialFriend_getUserName")]
    public string UserName => user.ShownName;

    [Export("nbSocialFriend_getSummaryStatus")]
    public KeyedBlob? Summary => platform.Cloud.Profiles.SummaryOf(user);

    [Export("nbSocialFriend_isGameFriend")]
    public bool PlaysTheGame => true;

    [Export("nbSocialFriend_getMappingCount")]
    public int MappingCount => 1;

    [Export("nbSocialFriend_getFriendMappingByIndex")]
    public Mapping? MappingAt(int index) => index == 0 ? local : null;

    [Export("nbSocialFriend_getFriendMappingByService")]
    public Mapping? MappingOn(ServiceType service) => service == ServiceType.Local ? local : null;
}
