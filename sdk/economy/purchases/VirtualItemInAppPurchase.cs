/*
 * Represents a store product that gives an item, and reports its success with the item received,
 * first on the purchase and then on the events of the whole kind.
 */
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Economy.VirtualItemInAppPurchase;

namespace Nimbar.Economy;

/// <summary>A product that gives an item.</summary>
public sealed class VirtualItemInAppPurchase : InAppPurchase
{
    /// <summary>The success of any purchase of this kind.</summary>
    public new sealed class ClassEvents
    {
        public readonly Event<VirtualItemInAppPurchase?, VirtualItem?> OnBuySuccess = new();

        public ClassEvents() => RegisterEvent<nint, nint>(EventID.Economy_OnVirtualItemIAPBuySuccess, (ptr, itemPtr) =>
        {
            var purchase = GetOrAddInAppPurchase(ptr) as VirtualItemInAppPurchase;
            // Looked up once, so listeners of both events get the same item object.
            var item = VirtualItem.GetOrAddVirtualItem(itemPtr);
            // Skipped when the pointer leads to no purchase of this kind; the class event below
            // still goes out, with a null purchase.
            purchase?.OnBuySuccess.Raise(item);
            OnBuySuccess.Raise(purchase, item);
        });
    }

    public new static ClassEvents Events => World.Shared<ClassEvents>();

    public VirtualItemInAppPurchase(nint ptr, bool releaseOnFinalize) : base(ptr, releaseOnFinalize) => _ = Events;

    public new readonly Event<VirtualItem?> OnBuySuccess = new();

    public VirtualItemInfo? GivenItem =>
        field ??= VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItemIAP_getGivenItem(Ptr));

    public override string ToString() => Describe(("GivenItem", GivenItem?.ID));
}
