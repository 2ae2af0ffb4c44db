/*
 * Wraps a native gift and announces what happens to it. A native event comes to AllEvents, which
 * gets the wrapper from GiftManager's cache and raises the shared event; when the gift is actioned
 * or accepted, the gift's own event follows from that. Details of the gift are kept after the
 * first reading, but its state is always asked for.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Cloud.Gifts.GiftReceived;

namespace Nimbar.Cloud.Gifts;

/// <summary>A gift from another user, which is granted when it is collected.</summary>
public sealed class GiftReceived(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    public sealed class AllEvents
    {
        public readonly Event<GiftReceived> OnReceived = new(), OnActioned = new(), OnAccepted = new();

        public AllEvents()
        {
            // Passing on to the single gift makes this class a listener too, so Register raises
            // these two events even without a listener from the game.
            OnActioned.Add(this, gift => gift.OnActioned.Raise());
            OnAccepted.Add(this, gift => gift.OnAccepted.Raise());
            Register(EventID.Cloud_OnGiftReceived, OnReceived);
            Register(EventID.Cloud_OnGiftActioned, OnActioned);
            Register(EventID.Cloud_OnGiftCollected, OnAccepted);
        }

        static void Register(EventID id, Event<GiftReceived> raised) => RegisterEvent<nint>(id, gift =>
        {
            // Only OnReceived can be without listeners here; then no wrapper is made.
            if (raised.Count > 0) raised.Raise(GiftManager.GetOrSetReceivedGift(gift));
        });
    }

    /// <summary>Raised only once <see cref="Events"/> has been used.</summary>
    public readonly Event OnActioned = new(), OnAccepted = new();

    /// <summary>
    /// Null until first read, so that an amount of 0 is kept as well.
    /// </summary>
    int? rewardAmount;

    public static AllEvents Events => World.Shared<AllEvents>();

    public string? ID => field ??= nbCloudGiftReceived_getID(Ptr);
    public string? SendingUserID => field ??= nbCloudGiftReceived_getSendingUserID(Ptr);
    public string? SendingUserName => field ??= nbCloudGiftReceived_getSendingUserName(Ptr);
    public string? TransactionID => field ??= nbCloudGiftReceived_getTransactionID(Ptr);
    public string? RewardID => field ??= nbCloudGiftReceived_getRewardIdentifier(Ptr);
    public int RewardAmount => rewardAmount ??= nbCloudGiftReceived_getRewardAmount(Ptr);
    /// <summary>
    /// Asked for each time, as collecting the gift changes it.
    /// </summary>
    public bool HasBeenActioned => nbCloudGiftReceived_hasBeenActioned(Ptr);
    public bool HasBeenCollected => nbCloudGiftReceived_hasBeenCollected(Ptr);

    public bool Collect() => nbCloudGiftReceived_collect(Ptr);

    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("SendingUserID", SendingUserID), ("SendingUserName", SendingUserName), ("TransactionID", TransactionID),
        ("RewardID", RewardID), ("RewardAmount", RewardAmount), ("HasBeenActioned", HasBeenActioned),
        ("HasBeenCollected", HasBeenCollected));
}
