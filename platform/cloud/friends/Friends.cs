/*
 * Keeps a circle of friend IDs, requests and counts for each user, and lets the current user ask,
 * answer and part. A request lives as two copies, one in each user's circle, and Invite, Answer
 * and Remove change both circles so that the two sides agree. The current user's events are raised
 * at once; the other side's copy is flagged as news, and AnnounceNews raises its events when it
 * runs for that user. Expired requests count as closed straight away, and AnnounceNews clears them
 * from the list.
 */
namespace Blueline.Platform.Cloud;

/// <summary>Friendships between the users of this computer: one asks, and the other answers when they next play.</summary>
public sealed class Friends(LocalPlatform platform)
{
    internal sealed class Circle
    {
        public List<string> FriendIDs { get; set; } = [];
        public List<FriendRequest> Requests { get; set; } = [];
        public int Invited { get; set; }
        public int InvitesAccepted { get; set; }
    }

    const long RequestLifetime = 14 * Clock.SecondsPerDay;

    readonly Machine machine = platform.Machine;
    readonly PerUser<Circle> circles = platform.Machine.PerUser("friends", CloudJson.Default.Circle);

    public IEnumerable<User> All => machine.Users.All.Where(IsFriend);

    [Export("cloudServices_friendList")]
    public IEnumerable<SocialFriend> AsSocialFriends => All.Select(platform.Social.Friends.Of);

    [Export("cloudServices_getNumberFriends")]
    public int Count => circles.Value.FriendIDs.Count;

    [Export("cloudServices_getNumberFriendsInvited")]
    public int Invited => circles.Value.Invited;

    [Export("cloudServices_getNumberFriendsInvitesAccepted")]
    public int InvitesAccepted => circles.Value.InvitesAccepted;

    /// <summary>Those that wait for an answer.</summary>
    [Export("cloudServices_friendRequestsReceivedR")]
    public IEnumerable<FriendRequest> Received => circles.Value.Requests.Where(request => request.IsReceived && IsOpen(request));

    [Export("cloudServices_friendRequestsReceived")]
    public bool HasReceived => Received.Any();

    /// <summary>Answered or not, until they expire.</summary>
    [Export("cloudServices_friendRequestsSentR")]
    public IEnumerable<FriendRequest> Sent =>
        circles.Value.Requests.Where(request => !request.IsReceived && !HasExpired(request));

    User Me => machine.Users.Current;

    public bool IsFriend(User user) => circles.Value.FriendIDs.Contains(user.Id);

    /// <summary>Refused for oneself, for a friend, and while a request between the two is open.</summary>
    [Export("cloudServices_sendFriendRequest")]
    public bool Invite(string userID)
    {
        if (machine.Steering.Offline || machine.Users.Find(userID) is not { } other || other == Me) return false;
        // The user's own circle is enough to search, since a request in either direction leaves a
        // copy there. An answered or expired one doesn't block a new request.
        if (IsFriend(other) || OpenRequest(Me, other) is not null) return false;

        long expires = machine.Clock.Now + RequestLifetime;
        var sent = new FriendRequest { OtherID = other.Id, OtherName = other.ShownName, Expires = expires, IsReceived = false };
        circles.Edit().Requests.Add(sent);
        circles.Edit().Invited++;
        circles.Edit(other).Requests.Add(
            new() { OtherID = Me.Id, OtherName = Me.ShownName, Expires = expires, IsReceived = true, IsNews = true });
        platform.Events.Cloud_OnFriendRequestSent(sent);
        return true;
    }

    [Export("nbCloudFriendRequest_accept")]
    public bool Accept(FriendRequest request) => Answer(request, accept: true);

    [Export("nbCloudFriendRequest_decline")]
    public bool Decline(FriendRequest request) => Answer(request, accept: false);

    [Export("cloudServices_removeFriend")]
    public bool Remove(SocialFriend friend)
    {
        if (machine.Steering.Offline || !IsFriend(friend.User)) return false;
        // Both circles lose the other's ID. An answered request may still be listed, but it isn't
        // open, so either user can ask again.
        circles.Edit().FriendIDs.Remove(friend.User.Id);
        circles.Edit(friend.User).FriendIDs.Remove(Me.Id);
        return true;
    }

    internal void AnnounceNews()
    {
        if (circles.Value.Requests.Count == 0) return;
        var requests = circles.Edit().Requests;
        // Runs before the announcements, so a request or an answer that expired unseen is dropped
        // without an event.
        requests.RemoveAll(HasExpired);
        foreach (var request in requests.Where(request => request.IsNews)) Announce(request);
    }

    bool Answer(FriendRequest request, bool accept)
    {
        // Contains compares references here, so the request has to be the very object held in the
        // current user's circle, received and still open.
        if (machine.Steering.Offline || !Received.Contains(request)) return false;
        // The sender's copy is looked up before anything changes: if the sender or that copy is
        // missing, both circles stay as they are.
        if (machine.Users.Find(request.OtherID) is not { } sender || OpenRequest(sender, Me) is not { } original) return false;

        var mine = circles.Edit();
        var theirs = circles.Edit(sender);
        // Both copies get the same answer. The sender's stays news until AnnounceNews runs for
        // them, while Announce below clears the flag on this user's.
        foreach (var copy in new[] { request, original })
        {
            copy.IsAccepted = accept;
            copy.IsDeclined = !accept;
            copy.IsNews = true;
        }
        if (accept)
        {
            mine.FriendIDs.Add(sender.Id);
            theirs.FriendIDs.Add(Me.Id);
            theirs.InvitesAccepted++;
        }
        Announce(request);
        return true;
    }

    /// <summary>
    /// An open request raises just the received event; an answered one raises the actioned event
    /// and then the accepted or the declined one.
    /// </summary>
    void Announce(FriendRequest request)
    {
        request.IsNews = false;
        if (request.IsAnswered) platform.Events.Cloud_OnFriendRequestActioned(request);
        else platform.Events.Cloud_OnFriendRequestReceived(request);
        if (request.IsAccepted) platform.Events.Cloud_OnFriendRequestAccepted(request);
        if (request.IsDeclined) platform.Events.Cloud_OnFriendRequestDeclined(request);
    }

    FriendRequest? OpenRequest(User holder, User other) =>
        circles.Of(holder).Requests.Find(request => request.OtherID == other.Id && IsOpen(request));

    bool IsOpen(FriendRequest request) => !request.IsAnswered && !HasExpired(request);

    /// <summary>
    /// The moment of expiry itself counts as expired: with Expires at 500, a request is open at 499
    /// and closed at 500.
    /// </summary>
    bool HasExpired(FriendRequest request) => request.Expires <= machine.Clock.Now;
}
