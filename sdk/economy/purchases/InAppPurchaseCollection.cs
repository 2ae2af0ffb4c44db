using Nimbar.Types;
using static Nimbar.Native.Economy.InAppPurchaseCollection;

namespace Nimbar.Economy;

/// <summary>
/// The one wrapper of each product. A registered wrapper is kept alive here, so none has to remove itself when it dies.
/// </summary>
public static class InAppPurchaseCollection
{
    sealed class Registry : Dictionary<nint, InAppPurchase>;

    static Registry InAppPurchases => World.Shared<Registry>();

    public static void AddInAppPurchase(InAppPurchase purchase) => InAppPurchases[purchase.Ptr] = purchase;
    public static InAppPurchase? GetInAppPurchase(nint ptr) => InAppPurchases.GetValueOrDefault(ptr);

    /// <summary>A newer wrapper of the same product stays.</summary>
    public static void RemoveInAppPurchase(InAppPurchase purchase)
    {
        if (ReferenceEquals(GetInAppPurchase(purchase.Ptr), purchase)) InAppPurchases.Remove(purchase.Ptr);
    }

    public static CustomInAppPurchase? GetCustomInAppPurchase(string? identifier)
    {
        if (string.IsNullOrEmpty(identifier)) return null;
        return InAppPurchases.Values.OfType<CustomInAppPurchase>().FirstOrDefault(purchase => purchase.ID == identifier)
            ?? Custom(tkEconomyIAP_getCustomIAP(identifier));
    }

    public static CustomInAppPurchase? GetOrCreateCustomInAppPurchase(string? identifier, string? appStoreID)
    {
        if (string.IsNullOrEmpty(identifier) || string.IsNullOrEmpty(appStoreID)) return null;
        return GetCustomInAppPurchase(identifier) ?? Custom(tkEconomyIAP_createCustomIAP(identifier, appStoreID));
    }

    static CustomInAppPurchase? Custom(nint ptr) =>
        GetInAppPurchase(ptr) as CustomInAppPurchase ?? new CustomInAppPurchase(ptr, releaseOnFinalize: false).SafeNull();
}
