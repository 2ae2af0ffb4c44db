/*
 * Represents a store product that opens a feature, and reports its success first on the purchase,
 * then on the events of the whole kind. FeatureAccess creates these wrappers and passes itself in
 * as the feature given.
 */
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Economy.FeatureAccessInAppPurchase;

namespace Nimbar.Economy;

/// <summary>A product that opens a feature, for a time or for good.</summary>
public sealed class FeatureAccessInAppPurchase : InAppPurchase
{
    /// <summary>The success of any purchase of this kind.</summary>
    public new sealed class ClassEvents
    {
        public readonly Event<FeatureAccessInAppPurchase?, TimeSpan> OnBuySuccess = new();

        public ClassEvents() => RegisterEvent<nint, long>(EventID.Economy_OnFeatureAccessIAPBuySuccess, (ptr, seconds) =>
        {
            // Null when the pointer leads to no purchase of this kind. The class event is still
            // raised then, so its listeners must check the purchase.
            var purchase = GetOrAddInAppPurchase(ptr) as FeatureAccessInAppPurchase;
            // The native side sends whole seconds, so 90 becomes a minute and a half.
            var duration = TimeSpan.FromSeconds(seconds);
            purchase?.OnBuySuccess.Raise(duration);
            OnBuySuccess.Raise(purchase, duration);
        });
    }

    public new static ClassEvents Events => World.Shared<ClassEvents>();

    public FeatureAccessInAppPurchase(nint ptr, FeatureAccess givenFeatureAccess, bool releaseOnFinalize)
        : base(ptr, releaseOnFinalize)
    {
        GivenFeatureAccess = givenFeatureAccess;
        // Gets the handler for this kind registered as soon as one such purchase exists.
        _ = Events;
    }

    public new readonly Event<TimeSpan> OnBuySuccess = new();

    public FeatureAccess GivenFeatureAccess { get; }
    public TimeSpan GivenDuration => TimeSpan.FromSeconds(tkEconomyFeatureAccessIAP_getGivenDuration(Ptr));
    public bool IsPermanent => tkEconomyFeatureAccessIAP_isPermanent(Ptr);

    public override string ToString() =>
        Describe(("GivenFeatureAccess", GivenFeatureAccess.ID), ("GivenDuration", GivenDuration));
}
