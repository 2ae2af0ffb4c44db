using Nimbar.Types;

namespace Nimbar.Social.Services;

public sealed partial class FriendsService
{
    /// <summary>A friend as one platform's service sees them.</summary>
    public sealed class ServiceFriend(ServiceType serviceType, Friend baseFriend)
    {
        readonly FriendMapping friendMapping = baseFriend[serviceType];

        public ServiceType ServiceType { get; } = serviceType;
        public Friend BaseFriend { get; } = baseFriend;

        public string? UserID => BaseFriend.UserID;
        public string? UserName => BaseFriend.UserName;
        public NBKeyedDataBlob? SummaryStatus => BaseFriend.SummaryStatus;
        public bool IsGameFriend => BaseFriend.IsGameFriend;
        public string? SocialID => friendMapping.SocialID;
        public string? Name => friendMapping.Name;
        public string? SocialHash => friendMapping.SocialHash;

        public Sprite? GetProfileImage(int requestedWidth, int requestedHeight) =>
            friendMapping.GetProfileImage(requestedWidth, requestedHeight);

        public void RequestProfileImage(int requestedWidth, int requestedHeight, Action<Sprite?> requestDelegate) =>
            friendMapping.RequestProfileImage(requestedWidth, requestedHeight, requestDelegate);
    }
}
