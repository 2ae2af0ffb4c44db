/*
 * Sends gifts and lists them through two caches, one for each direction, which keep one wrapper
 * for a native pointer until it drops out of the list or the cloud data is reloaded.
 */
using static Nimbar.Native.Cloud.Gifts.GiftManager;

namespace Nimbar.Cloud.Gifts;

/// <summary>Sends rewards to other users and lists the gifts that the current user has sent and received.</summary>
public static class GiftManager
{
    sealed class Caches
    {
        /// <summary>
        /// The native side keeps ownership, so a wrapper that is forgotten doesn't release its
        /// gift.
        /// </summary>
        public readonly CloudCache<GiftReceived> ReceivedGiftCache =
            new(pointer => new(pointer, releaseOnFinalize: false), trackOldCache: true);

        public readonly CloudCache<GiftSent> SentGiftCache =
            new(pointer => new(pointer, releaseOnFinalize: false), trackOldCache: true);
    }

    public static bool AnyUncollectedGifts => cloudServices_giftsUncollected();
    /// <summary>
    /// Lazy: the native list is fetched when the walk starts, not when the property is read.
    /// </summary>
    public static IEnumerable<GiftReceived> ReceivedGifts => Cached.ReceivedGiftCache.Walk(cloudServices_giftsReceivedR);
    public static IEnumerable<GiftSent> SentGifts => Cached.SentGiftCache.Walk(cloudServices_giftsSentR);

    static Caches Cached => World.Shared<Caches>();

    public static bool SendGift(string userID, string? rewardID, int rewardAmount) =>
        cloudServices_sendGift(userID, rewardID, rewardAmount);

    public static GiftReceived GetOrSetReceivedGift(nint pointer) => Cached.ReceivedGiftCache.GetOrAdd(pointer);
    public static GiftSent GetOrSetSentGift(nint pointer) => Cached.SentGiftCache.GetOrAdd(pointer);
}
