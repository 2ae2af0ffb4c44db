using Nimbar.Types;
using static Nimbar.Native.Social.Services.FriendsService.FriendMapping;

namespace Nimbar.Social.Services;

public sealed partial class FriendsService
{
    /// <summary>Who a friend is on one platform. Their pictures are cached by that platform's service, if there is one.</summary>
    public sealed class FriendMapping(nint ptr) : BaseObject(ptr)
    {
        ServiceType? serviceType;

        public ServiceType ServiceType => serviceType ??= (ServiceType)nbSocialFriendMapping_getServiceType(Ptr);
        public string? SocialID => field ??= nbSocialFriendMapping_getSocialID(Ptr);
        public string? Name => field ??= nbSocialFriendMapping_getName(Ptr);
        public string? SocialHash => field ??= nbSocialFriendMapping_getSocialHash(Ptr);

        FriendsService? Service => SocialServices.GetFriendsService(ServiceType);

        public Sprite? GetProfileImage(int requestedWidth, int requestedHeight)
        {
            if (Service?.HeldImage(SocialID, GetCacheKey(requestedWidth, requestedHeight)) is { } held) return held;
            nint image = nbSocialFriend_getProfileImageR(Ptr, requestedWidth, requestedHeight);
            var sprite = CreateProfileSprite(image, releaseOnFinalize: true);
            CacheProfileSprite(sprite);
            return sprite;
        }

        public void RequestProfileImage(int requestedWidth, int requestedHeight, Action<Sprite?> requestDelegate) =>
            nbSocialFriend_requestProfileImage(Ptr, requestedWidth, requestedHeight,
                Delivery(CacheProfileSprite, requestDelegate));

        public void CacheProfileSprite(Sprite? profileSprite) =>
            Service?.HoldImage(SocialID, GetCacheKey(profileSprite), profileSprite);
    }
}
