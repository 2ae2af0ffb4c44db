/*
 * Wraps a feature that can be unlocked, together with the products that unlock it. The ID is kept
 * after the first read, but the state is asked anew each time because it can change. The products
 * are made through a NativeList and carry this object as their feature.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.FeatureAccess;

namespace Nimbar.Economy;

/// <summary>The right to a feature of the game, bought for a time or for good.</summary>
public sealed class FeatureAccess : NBObject
{
    /// <summary>
    /// The native state is cast to this enum, so Unauthorized must stay 0 and Authorized 2.
    /// </summary>
    public enum FeatureAccessState { Unauthorized, CheckConnection, Authorized }

    readonly NativeList<FeatureAccessInAppPurchase> inAppPurchaseCache;

    internal FeatureAccess(nint ptr) : base(ptr, releaseOnFinalize: false) =>
        inAppPurchaseCache = new(() => tkEconomyFeatureAccess_getIAPCount(ptr),
            index => new FeatureAccessInAppPurchase(tkEconomyFeatureAccess_getIAPByIndex(ptr, index), this, false).SafeNull());

    public string ID => field ??= tkEconomyFeatureAccess_getID(Ptr)!;
    public FeatureAccessState AccessState => (FeatureAccessState)tkEconomyFeatureAccess_getAccessState(Ptr);
    public int InAppPurchaseCount => inAppPurchaseCache.Count;
    public IEnumerable<FeatureAccessInAppPurchase?> InAppPurchases => inAppPurchaseCache.All;

    public FeatureAccessInAppPurchase? GetInAppPurchase(int index) => inAppPurchaseCache.Get(index);

    public override string ToString() => this.ToStringParams(("ID", ID));
}
