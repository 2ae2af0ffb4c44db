using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.Gifts.GiftSent;

namespace Nimbar.Cloud.Gifts;

/// <summary>A gift that the current user has sent.</summary>
public sealed class GiftSent(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    public sealed class AllEvents
    {
        public readonly Event<GiftSent> OnSent = new();

        public AllEvents() => EventManager.RegisterEvent<nint>(EventManager.EventID.Cloud_OnGiftSent, gift =>
        {
            if (OnSent.Count > 0) OnSent.Raise(GiftManager.GetOrSetSentGift(gift));
        });
    }

    DateTime? sentTime;

    public static AllEvents Events => World.Shared<AllEvents>();

    public string? ReceivingUserID => field ??= nbCloudGiftSent_getReceivingUserID(Ptr);
    public DateTime SentTime => sentTime ??= nbCloudGiftSent_getSentTime(Ptr);
    public bool HasBeenSent => nbCloudGiftSent_hasBeenSent(Ptr);

    public override string ToString() =>
        this.ToStringParams(("ReceivingUserID", ReceivingUserID), ("SentTime", SentTime), ("HasBeenSent", HasBeenSent));
}
