using Nimbar.Cloud;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Social.Services.FriendsService;

namespace Nimbar.Social.Services;

/// <summary>The player's friends on one platform, and everybody's pictures. All is forgotten when the user changes.</summary>
public sealed partial class FriendsService : SocialService
{
    sealed class Shared
    {
        public readonly ObjectFlatCache<Friend> FriendsCache = new();

        public Shared() => CloudServices.Events.OnClearCloudCache.Add(this, FriendsCache.ClearCache);
    }

    const string OwnImage = "myprofile";

    readonly Dictionary<string, Sprite> profileImageCache = [];
    readonly DictionaryCache<Friend, ServiceFriend> serviceFriendCache = new();

    public FriendsService(ServiceType serviceType) : base(serviceType, nbSocialFriends_getSocialFriends((int)serviceType))
    {
        if (IsValid) CloudServices.Events.OnClearCloudCache.Add(this, Forget);
    }

    /// <summary>The friends of all platforms together, each person once.</summary>
    public static int BaseFriendCount => nbSocialFriends_getBaseFriendCount();

    public static IEnumerable<Friend> BaseFriends => Walk.Over(() => BaseFriendCount, GetBaseFriend);

    public int FriendCount => nbSocialFriends_getFriendCount(Ptr);
    public IEnumerable<ServiceFriend> Friends => Walk.Over(() => FriendCount, GetFriend);

    public static Friend GetBaseFriend(int friendIndex) => GetOrAddFriend(nbSocialFriends_getBaseFriend(friendIndex));

    public static Sprite? CreateProfileSprite(nint imageObj, bool releaseOnFinalize) =>
        new NBImage(imageObj, releaseOnFinalize).SafeNull()?.CreateUnitySprite();

    public static string GetCacheKey(int width, int height) => $"{width}x{height}";

    public static string? GetCacheKey(Sprite? sprite) =>
        sprite is null ? null : GetCacheKey((int)sprite.Size.X, (int)sprite.Size.Y);

    public ServiceFriend GetFriend(int friendIndex)
    {
        var friend = GetOrAddFriend(nbSocialFriends_getFriend(Ptr, friendIndex));
        return serviceFriendCache.GetOrSetCachedObject(friend, baseFriend => new(Service, baseFriend))!;
    }

    public Sprite? GetMyProfileImage(int requestedWidth, int requestedHeight)
    {
        string size = GetCacheKey(requestedWidth, requestedHeight);
        if (HeldImage(OwnImage, size) is { } held) return held;
        nint image = nbSocialFriends_getMyProfileImageR(Ptr, requestedWidth, requestedHeight);
        var sprite = CreateProfileSprite(image, releaseOnFinalize: true);
        HoldImage(OwnImage, size, sprite);
        return sprite;
    }

    public void RequestMyProfileImage(int requestedWidth, int requestedHeight, Action<Sprite?> requestDelegate) =>
        nbSocialFriends_requestMyProfileImage(Ptr, requestedWidth, requestedHeight,
            Delivery(CacheProfileSprite, requestDelegate));

    public void CacheProfileSprite(Sprite? profileSprite) => HoldImage(OwnImage, GetCacheKey(profileSprite), profileSprite);

    internal static Friend GetOrAddFriend(nint ptr) =>
        World.Shared<Shared>().FriendsCache.GetOrAddCachedObject(ptr, static friend => new(friend))!;

    static Action<nint> Delivery(Action<Sprite?> cache, Action<Sprite?> receive) => image =>
    {
        var sprite = CreateProfileSprite(image, releaseOnFinalize: false);
        cache(sprite);
        receive(sprite);
    };

    Sprite? HeldImage(string? owner, string size) => profileImageCache.GetValueOrDefault($"{owner}-{size}");

    void HoldImage(string? owner, string? size, Sprite? sprite)
    {
        if (sprite is null) return;
        sprite.Name = $"{owner}-{size}";
        profileImageCache[sprite.Name] = sprite;
    }

    void Forget()
    {
        profileImageCache.Clear();
        serviceFriendCache.ClearCache();
    }
}
