/*
 * Turns the platform's item events into C# events, both on the item concerned and on the class.
 * The ClassEvents constructor registers the handlers, and the VirtualItem constructor reads Events
 * so that they are in place before anybody can subscribe to a wrapper. Purchases and gifts are
 * reported by VirtualItemInfo instead.
 */
using static Nimbar.Helpers.EventManager;

namespace Nimbar.Economy;

public sealed partial class VirtualItem
{
    /// <summary>What happens to any owned item. An item's own event is raised first.</summary>
    public sealed class ClassEvents
    {
        public readonly Event<VirtualItem?> OnGranted = new();
        public readonly Event<VirtualItem?> OnBuy = new();
        public readonly Event<VirtualItem?> OnGift = new();
        public readonly Event<VirtualItem?> OnEquip = new();
        public readonly Event<VirtualItem?> OnUnequip = new();
        public readonly Event<VirtualItem?> OnBurn = new();
        public readonly Event<VirtualItem?> OnDelivered = new();
        public readonly Event<VirtualItem?> OnConsume = new();

        public ClassEvents()
        {
            RegisterEvent<nint>(EventID.Economy_OnVirtualItemGranted, ptr =>
            {
                // With no listener the wrapper isn't even made; there is no event of the item's
                // own to raise for a grant.
                if (OnGranted.Count > 0) OnGranted.Raise(GetOrAddVirtualItem(ptr));
            });
            Forward(EventID.Economy_OnVirtualItemEquip, item => item.OnEquip, OnEquip);
            Forward(EventID.Economy_OnVirtualItemUnequip, item => item.OnUnequip, OnUnequip);
            Forward(EventID.Economy_OnVirtualItemBurn, item => item.OnBurn, OnBurn);
            Forward(EventID.Economy_OnVirtualItemDelivered, item => item.OnDelivered, OnDelivered);
            Forward(EventID.Economy_OnVirtualItemConsume, item => item.OnConsume, OnConsume);
        }

        // These two come from the call itself, not from the platform.
        internal void RaiseOnBuy(VirtualItem? item) => OnBuy.Raise(item);
        internal void RaiseOnGift(VirtualItem? item) => OnGift.Raise(item);

        /// <summary>
        /// The selector picks the event from whichever item the pointer leads to, as the item isn't
        /// known at registration.
        /// </summary>
        static void Forward(EventID id, Func<VirtualItem, Event> ofItem, Event<VirtualItem?> ofClass) =>
            RegisterEvent<nint>(id, ptr =>
            {
                var item = GetOrAddVirtualItem(ptr);
                // A zero pointer gives no item; the class event is still raised, with null, so its
                // listeners must allow for that.
                if (item is not null) ofItem(item).Raise();
                ofClass.Raise(item);
            });
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();
}
