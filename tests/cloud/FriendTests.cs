using System.Runtime.Serialization;
using Blueline.Platform;
using Nimbar.Cloud.Friends;
using Nimbar.Cloud.Gifts;
using Nimbar.Cloud.UserMessaging;
using Nimbar.Economy;
using static Nimbar.Cloud.Friends.FriendsManager;
using static Nimbar.Cloud.UserMessaging.UserMessagingManager;

namespace Blueline.Tests;

public sealed class FriendTests : CloudTest
{
    [DataContract]
    public sealed class Taunt
    {
        [DataMember(Name = "text")]
        public string? Text { get; set; }
    }

    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    public FriendTests()
    {
        RestartOnDisk();
        Machine.Users.Add("Ada");
        Machine.Users.Add("Bob");
    }

    static User Guest => Machine.Users.All[0];
    static User Ada => Machine.Users.All[1];
    static User Bob => Machine.Users.All[2];
    static Currency Pucks => CurrencyCollection.GetCurrency("Pucks");

    [Fact]
    public void ARequestIsAnsweredByTheOtherUserAndTheSenderHearsOfIt()
    {
        Assert.Equal([true, true, false, false, false],
            new[] { Ada.Id, Bob.Id, Ada.Id, Guest.Id, "nobody" }.Select(SendFriendRequest));
        Assert.Equal("Cannot accept a friend request that was sent from this user!",
            Assert.Throws<InvalidOperationException>(() => SentRequests.First().Accept()).Message);
        RestartOnDisk();
        FriendRequest.Events.OnRequestReceived.Add(this, request => Heard.Add($"from {request.UserName}"));
        FriendRequest.Events.OnRequestAccepted.Add(this, request => Heard.Add($"friends with {request.UserName}"));
        FriendRequest.Events.OnRequestDeclined.Add(this, request => Heard.Add($"no to {request.UserName}"));

        Become(Ada);
        var request = Assert.Single(ReceivedRequests);
        Assert.Same(request, ReceivedRequests.Single());
        request.OnRequestActioned.Add(this, () => Heard.Add("actioned"));
        Assert.Equal((true, false), (request.Accept(), request.Decline()));
        AssertHeard("from Guest", "actioned", "friends with Guest");
        Become(Bob);
        Assert.True(ReceivedRequests.Single().Decline());
        AssertHeard("from Guest", "no to Guest");

        Become(Guest);
        AssertHeard("friends with Ada", "no to Bob");
        Assert.Equal((2, 1, 1), (NumberOfFriendsInvited, NumberOfFriendInvitesAccepted, NumberOfFriends));
        var friend = Assert.Single(FriendsManager.Friends);
        Assert.Equal((Ada.Id, true), (friend.UserID, RemoveFriend(friend)));
        Assert.True(SendFriendRequest(Ada.Id));
        PassDays(15);
        Become(Ada);
        Assert.Equal((0, false), (NumberOfFriends, AnyFriendRequestsReceived));
    }

    [Fact]
    public void AGiftIsCollectedOnceAndOnlyByItsReceiver()
    {
        long start = Pucks.Balance;
        Composition.Platform.Shop.Rewards.Find("FreePucks")!.Award();
        long worth = Pucks.Balance - start;
        GiftSent.Events.OnSent.Add(this, sent => Assert.Same(sent, GiftManager.SentGifts.Single()));
        GiftReceived.Events.OnReceived.Add(this,
            gift => Heard.Add($"{gift.RewardAmount} {gift.RewardID} from {gift.SendingUserName}"));
        Assert.Equal((false, false, false), (GiftManager.SendGift(Ada.Id, null, 1), GiftManager.SendGift(Ada.Id, "FreePucks", -1),
            GiftManager.SendGift(Guest.Id, "FreePucks", 1)));
        Assert.True(GiftManager.SendGift(Ada.Id, "FreePucks", 2));
        Frames();

        Become(Ada);
        var earlier = GiftManager.ReceivedGifts.Single();
        Become(Bob);
        Assert.False(earlier.Collect());
        Become(Ada);
        var gift = GiftManager.ReceivedGifts.Single();
        Assert.NotSame(earlier, gift);
        gift.OnAccepted.Add(this, () => Heard.Add("collected"));
        Assert.Equal((true, false), (gift.Collect(), gift.Collect()));
        AssertHeard("2 FreePucks from Guest", "collected");
        RestartOnDisk();
        Assert.Equal((start + 2 * worth, false), (Pucks.Balance, GiftManager.AnyUncollectedGifts));
    }

    [Fact]
    public void MessagesReachFriendsReplaceEachOtherAndExpire()
    {
        SendFriendRequest(Ada.Id);
        Become(Ada);
        ReceivedRequests.Single().Accept();
        SendMessageToFriends("taunt", new Taunt { Text = "First" }, Day, null, overwriteIfExists: false);
        SendMessageToFriends("taunt", new Taunt { Text = "Second" }, Day, null, overwriteIfExists: true);
        SendMessageToUser(Guest.Id, "welcome", new Taunt(), TimeSpan.FromSeconds(90.9), null, overwriteIfExists: false);
        SendMessageToUser(Guest.Id, "news", new Taunt(), Day, null, overwriteIfExists: false);
        RestartOnDisk();
        UserMessage.Events.OnReceived.Add(this, message => Heard.Add($"{message.Type} from {message.SendingUserName}"));
        Become(Bob);
        Assert.False(HasPendingUserMessages());

        Become(Guest);
        AssertHeard("taunt from Ada", "welcome from Ada", "news from Ada");
        var taunt = Assert.Single(GetMessages("taunt"));
        Assert.Equal(("""{"text":"Second"}""", "Second"), (taunt.Payload, taunt.GetPayload<Taunt>()!.Text));
        Assert.Equal((true, true), (taunt.RemoveMessage(), taunt.MarkedForDelete));

        var welcome = GetMessages().First();
        Assert.Equal((90, "Welcome"), ((welcome.ExpiryTime - welcome.SentTime).TotalSeconds, welcome.RewardBundle.ID));
        Assert.Equal(
            [
                "GivenCurrency=25 Pucks", "GivenFeatureAccess=noenergy, GivenDuration=1.00:00:00",
                "GivenItem=BronzePackLocked, GivenAmount=2, TargetInventory=Root", "GivenAmount=20",
            ],
            welcome.RewardBundle.Entries.Select(entry => $"{entry}".Split('[', ']')[1]));
        long start = Pucks.Balance;
        welcome.ReadMessage();
        long rewarded = Pucks.Balance;
        welcome.ReadMessage();
        Assert.True(rewarded > start);
        Assert.Equal((rewarded, false, true), (Pucks.Balance, HasPendingUserMessages("welcome"), HasPendingUserMessages()));
        PassDays(1);
        Assert.Empty(GetMessages());
    }

    [Fact]
    public void AnAbandonedWalkLeavesNoNativeArrayBehind()
    {
        SendFriendRequest(Ada.Id);
        SendFriendRequest(Bob.Id);
        int before = OwnedBlocks.Live;
        using var walk = SentRequests.GetEnumerator();
        Assert.True(walk.MoveNext());
        Assert.Equal(before, OwnedBlocks.Live);
    }
}
