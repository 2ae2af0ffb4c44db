using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Social.Services.FriendsService.Friend;

namespace Nimbar.Social.Services;

public sealed partial class FriendsService
{
    /// <summary>One person, on however many platforms they are known.</summary>
    public sealed class Friend(nint ptr) : BaseObject(ptr)
    {
        readonly ObjectDictionaryCache<ServiceType, FriendMapping> mappingCache = new();

        public string? UserID => nbSocialFriend_getUserID(Ptr);
        public string? UserName => nbSocialFriend_getUserName(Ptr);
        public bool IsGameFriend => nbSocialFriend_isGameFriend(Ptr);
        public int MappingCount => nbSocialFriend_getMappingCount(Ptr);
        public IEnumerable<FriendMapping> Mappings => Walk.Over(() => MappingCount, GetFriendMapping);

        public NBKeyedDataBlob? SummaryStatus =>
            new NBKeyedDataBlob(nbSocialFriend_getSummaryStatus(Ptr), releaseOnFinalize: false).SafeNull();

        public FriendMapping this[ServiceType serviceType] => GetFriendMapping(serviceType);
        public FriendMapping this[int mappingIndex] => GetFriendMapping(mappingIndex);

        public FriendMapping GetFriendMapping(ServiceType serviceType) => mappingCache.GetOrSetCachedObject(
            serviceType, type => new(nbSocialFriend_getFriendMappingByService(Ptr, (int)type)))!;

        public FriendMapping GetFriendMapping(int mappingIndex) => mappingCache.GetOrSetCachedObject(
            nbSocialFriend_getFriendMappingByIndex(Ptr, mappingIndex), mapping => new(mapping), mapping => mapping.ServiceType)!;
    }
}
