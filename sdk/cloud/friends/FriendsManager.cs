/*
 * Lists friends and friend requests through three caches, so that a native pointer keeps its
 * wrapper, with the values and listeners on it, from one listing to the next. The lists are lazy:
 * the native side is asked when a walk begins, and a walk to the end drops wrappers that are no
 * longer listed. A reload of the cloud data empties the caches.
 */
using static Nimbar.Native.Cloud.Friends.FriendsManager;
using Friend = Nimbar.Social.Services.FriendsService.Friend;

namespace Nimbar.Cloud.Friends;

/// <summary>The current user's friends, and the requests by which users become friends.</summary>
public static class FriendsManager
{
    /// <summary>
    /// Kept in one shared object, so the three caches are created together, at the first use of any
    /// of them.
    /// </summary>
    sealed class Caches
    {
        public readonly CloudCache<FriendRequest> ReceivedRequestCache = new(Wrap, trackOldCache: true);
        public readonly CloudCache<FriendRequest> SentRequestCache = new(Wrap, trackOldCache: true);
        public readonly CloudCache<Friend> FriendsCache = new(pointer => new(pointer), trackOldCache: true);

        static FriendRequest Wrap(nint pointer) => new(pointer, releaseOnFinalize: false);
    }

    public static bool AnyFriendRequestsReceived => cloudServices_friendRequestsReceived();
    public static int NumberOfFriendsInvited => cloudServices_getNumberFriendsInvited();
    public static int NumberOfFriendInvitesAccepted => cloudServices_getNumberFriendsInvitesAccepted();
    public static int NumberOfFriends => cloudServices_getNumberFriends();

    /// <summary>
    /// Each walk asks for the list again. One that stops early, as with First(), purges nothing.
    /// </summary>
    public static IEnumerable<FriendRequest> ReceivedRequests =>
        Cached.ReceivedRequestCache.Walk(cloudServices_friendRequestsReceivedR);

    public static IEnumerable<FriendRequest> SentRequests => Cached.SentRequestCache.Walk(cloudServices_friendRequestsSentR);
    public static IEnumerable<Friend> Friends => Cached.FriendsCache.Walk(cloudServices_friendList);

    static Caches Cached => World.Shared<Caches>();

    public static bool SendFriendRequest(string userID) => cloudServices_sendFriendRequest(userID);
    public static bool RemoveFriend(Friend friend) => cloudServices_removeFriend(friend.Ptr);

    /// <summary>
    /// Also used by the events of FriendRequest, which thereby reach the same wrapper that
    /// ReceivedRequests gives out.
    /// </summary>
    public static FriendRequest GetOrSetReceivedFriendRequest(nint pointer) => Cached.ReceivedRequestCache.GetOrAdd(pointer);
    public static FriendRequest GetOrSetSentFriendRequest(nint pointer) => Cached.SentRequestCache.GetOrAdd(pointer);
    public static Friend GetOrSetFriend(nint pointer) => Cached.FriendsCache.GetOrAdd(pointer);
}
