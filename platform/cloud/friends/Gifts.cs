/*
 * Passes catalogue rewards between users through two lists per user, gifts received and gifts
 * sent. Send puts the gift in the receiver's list and a note of it in the sender's. AnnounceNews
 * tells the receiver of each new gift, and Collect awards it and marks it as collected. Marked
 * gifts stay listed until the next AnnounceNews.
 */
namespace Blueline.Platform.Cloud;

/// <summary>Rewards of the catalogue that one user of this computer sends to another, who gets them by collecting.</summary>
public sealed class Gifts(LocalPlatform platform)
{
    internal sealed class Parcels
    {
        public List<ReceivedGift> Received { get; set; } = [];
        public List<SentGift> Sent { get; set; } = [];
    }

    const int LargestAmount = 1000, SentGiftsRemembered = 100;

    readonly Machine machine = platform.Machine;
    readonly PerUser<Parcels> parcels = platform.Machine.PerUser("gifts", CloudJson.Default.Parcels);

    /// <summary>Collected gifts stay until the user next comes to the game.</summary>
    [Export("cloudServices_giftsReceivedR")]
    public IReadOnlyList<ReceivedGift> Received => parcels.Value.Received;

    [Export("cloudServices_giftsSentR")]
    public IReadOnlyList<SentGift> Sent => parcels.Value.Sent;

    [Export("cloudServices_giftsUncollected")]
    public bool HasUncollected => Received.Any(gift => !gift.IsCollected);

    [Export("cloudServices_sendGift")]
    public bool Send(string userID, string rewardID, int amount)
    {
        var me = machine.Users.Current;
        if (machine.Steering.Offline || machine.Users.Find(userID) is not { } receiver || receiver == me) return false;
        // The amount may be 1 to 1000, both included; Collect awards the reward that many times,
        // one by one.
        if (amount is < 1 or > LargestAmount || platform.Shop.Rewards.Find(rewardID) is null) return false;

        parcels.Edit(receiver).Received.Add(new()
        {
            ID = Guid.NewGuid().ToString("N"),
            SenderID = me.Id,
            SenderName = me.ShownName,
            RewardID = rewardID,
            Amount = amount,
        });
        var sent = parcels.Edit().Sent;
        // The oldest note goes first, so after the 101st gift the list holds notes 2 to 101.
        if (sent.Count == SentGiftsRemembered) sent.RemoveAt(0);
        sent.Add(new() { ReceiverID = receiver.Id, Time = machine.Clock.Now });
        platform.Events.Cloud_OnGiftSent(sent[^1]);
        return true;
    }

    /// <summary>Only once, and only by the user it was sent to.</summary>
    [Export("nbCloudGiftReceived_collect")]
    public bool Collect(ReceivedGift gift)
    {
        if (machine.Steering.Offline || gift.IsCollected || !Received.Contains(gift)) return false;
        // A gift whose reward is not in the catalogue stays uncollected.
        if (platform.Shop.Rewards.Find(gift.RewardID) is not { } reward) return false;

        // The gift is already an object of this document, so Edit is called just for the change
        // that the next line makes to it.
        parcels.Edit();
        // Set before awarding, so a second Collect of this gift during the awards or events is
        // refused.
        gift.IsCollected = true;
        for (int i = 0; i < gift.Amount; i++) reward.Award();
        platform.Events.Cloud_OnGiftActioned(gift);
        platform.Events.Cloud_OnGiftCollected(gift);
        return true;
    }

    internal void AnnounceNews()
    {
        if (Received.Count == 0) return;
        parcels.Edit().Received.RemoveAll(gift => gift.IsCollected);
        foreach (var gift in Received.Where(gift => !gift.IsAnnounced))
        {
            gift.IsAnnounced = true;
            platform.Events.Cloud_OnGiftReceived(gift);
        }
    }
}
