/*
 * Wraps a native friend request and brings its events to the game. Values that identify the
 * request are read once and kept, while its state is asked for anew each time. A native event
 * arrives in AllEvents, which finds the wrapper through FriendsManager and raises the shared
 * event; for an actioned, accepted or declined request this in turn raises the event of that one
 * request. Accept and Decline are only for requests that came from another user.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Cloud.Friends.FriendRequest;

namespace Nimbar.Cloud.Friends;

/// <summary>A request for friendship that the current user has sent or received.</summary>
public sealed class FriendRequest(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    public sealed class AllEvents
    {
        public readonly Event<FriendRequest> OnRequestReceived = new(), OnRequestActioned = new(), OnRequestAccepted = new(),
            OnRequestDeclined = new(), OnRequestSent = new();

        public AllEvents()
        {
            // These three subscriptions pass the shared events on to the single request. They also
            // count as listeners, so the check in Register lets these events through even if the
            // game itself has subscribed only to a request.
            OnRequestActioned.Add(this, request => request.OnRequestActioned.Raise());
            OnRequestAccepted.Add(this, request => request.OnRequestAccepted.Raise());
            OnRequestDeclined.Add(this, request => request.OnRequestDeclined.Raise());
            Register(EventID.Cloud_OnFriendRequestReceived, OnRequestReceived);
            Register(EventID.Cloud_OnFriendRequestActioned, OnRequestActioned);
            Register(EventID.Cloud_OnFriendRequestAccepted, OnRequestAccepted);
            Register(EventID.Cloud_OnFriendRequestDeclined, OnRequestDeclined);
            Register(EventID.Cloud_OnFriendRequestSent, OnRequestSent);
        }

        // Every event takes its wrapper from among the received requests, also that of a sent one.
        static void Register(EventID id, Event<FriendRequest> raised) => RegisterEvent<nint>(id, request =>
        {
            // Received and sent requests have no listener of their own here, so without one from
            // the game no wrapper is looked up or cached for them.
            if (raised.Count > 0) raised.Raise(FriendsManager.GetOrSetReceivedFriendRequest(request));
        });
    }

    /// <summary>Raised only once <see cref="Events"/> has been used.</summary>
    public readonly Event OnRequestActioned = new(), OnRequestAccepted = new(), OnRequestDeclined = new();

    /// <summary>
    /// Null means not read yet. A plain DateTime would have no value to spare for that.
    /// </summary>
    DateTime? expiryTime;
    /// <summary>
    /// Has three states: null is not read yet, false is a request sent by this user, true a
    /// received one.
    /// </summary>
    bool? isReceivedFromAnotherUser;

    public static AllEvents Events => World.Shared<AllEvents>();

    /// <summary>Of the other user.</summary>
    public string? UserID => field ??= nbCloudFriendRequest_getUserID(Ptr);
    /// <summary>
    /// A null answer isn't kept: the next reading asks again, until there is a name.
    /// </summary>
    public string? UserName => field ??= nbCloudFriendRequest_getUserName(Ptr);
    public DateTime ExpiryTime => expiryTime ??= nbCloudFriendRequest_getExpiryTime(Ptr);
    public bool IsReceivedFromAnotherUser => isReceivedFromAnotherUser ??= nbCloudFriendRequest_isReceivedFromAnotherUser(Ptr);
    /// <summary>
    /// Not cached, unlike the values above, because it changes during the life of the wrapper, as
    /// do the next two.
    /// </summary>
    public bool HasBeenActioned => nbCloudFriendRequest_hasBeenActioned(Ptr);
    public bool HasBeenAccepted => nbCloudFriendRequest_hasBeenAccepted(Ptr);
    public bool HasBeenDeclined => nbCloudFriendRequest_hasBeenDeclined(Ptr);

    /// <summary>
    /// The direction is checked before the native call, so a sent request throws and never gets
    /// there. False comes from the native side.
    /// </summary>
    public bool Accept() => IsReceivedFromAnotherUser
        ? nbCloudFriendRequest_accept(Ptr)
        : throw new InvalidOperationException("Cannot accept a friend request that was sent from this user!");

    public bool Decline() => IsReceivedFromAnotherUser
        ? nbCloudFriendRequest_decline(Ptr)
        : throw new InvalidOperationException("Cannot decline a friend request that was sent from this user!");

    public override string ToString() => this.ToStringParams(
        ("UserID", UserID), ("UserName", UserName), ("ExpiryTime", ExpiryTime),
        ("IsReceivedFromAnotherUser", IsReceivedFromAnotherUser), ("HasBeenActioned", HasBeenActioned),
        ("HasBeenAccepted", HasBeenAccepted), ("HasBeenDeclined", HasBeenDeclined));
}
