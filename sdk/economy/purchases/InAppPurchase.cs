using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.CurrencyInAppPurchase;
using static Nimbar.Native.Economy.FeatureAccessInAppPurchase;
using static Nimbar.Native.Economy.InAppPurchase;
using static Nimbar.Native.Economy.InAppPurchaseCollection;
using static Nimbar.Native.Economy.VirtualItemInAppPurchase;

namespace Nimbar.Economy;

/// <summary>A product of the store for real money.</summary>
public partial class InAppPurchase : NBObject
{
    enum Kind { Currency = 1, Item, FeatureAccess }

    /// <summary>The error code of a purchase that the player himself has called off.</summary>
    public const int CancelledByPlayer = 1;

    public InAppPurchase(nint ptr, bool releaseOnFinalize) : base(ptr, releaseOnFinalize)
    {
        if (IsValid) InAppPurchaseCollection.AddInAppPurchase(this);
        _ = Events;
    }

    public readonly Event OnBuySuccess = new();
    public readonly Event<int> OnBuyFailure = new();

    public static bool HasCompletedAnyPurchase => tkEconomyIAP_hasCompletedAnyIAP();

    public string ID => field ??= tkEconomyIAP_getID(Ptr)!;
    public bool CanBuy => tkEconomyIAP_canBuy(Ptr);
    public bool IsOnSale => tkEconomyIAP_isOnSale(Ptr);

    /// <summary>As the store writes it; none when the store can't say.</summary>
    public string? Price => tkEconomyIAP_getPriceR(Ptr);
    public string? PriceCurrency => tkEconomyIAP_getPriceCurrencyNameR(Ptr);
    public double PriceValue => tkEconomyIAP_getPriceCurrencyValue(Ptr);

    public static bool RestoreAll() => tkEconomyIAP_restoreAll();
    public static void EnableProcessDeferredIAPs(bool enable) => tkEconomyIAP_enableProcessDeferredIAPs(enable);
    public static string? FormatNumberAsCurrencyPrice(double price) => tkEconomyIAP_formatNumberAsCurrencyPriceR(price);

    /// <summary>A purchase that nobody has asked for yet is found among those of whatever it gives.</summary>
    public static InAppPurchase? GetOrAddInAppPurchase(nint ptr) =>
        InAppPurchaseCollection.GetInAppPurchase(ptr) ?? PurchasesOfOwner(ptr)?.FirstOrDefault(purchase => purchase?.Ptr == ptr);

    /// <summary>True when the purchase has begun; how it ends comes later, as an event.</summary>
    public bool Buy() => tkEconomyIAP_buy(Ptr);

    public override string ToString() => Describe();

    private protected string Describe(params ParamPair[] ofKind) =>
        this.ToStringParams([("ID", ID), ("CanBuy", CanBuy), ("IsOnSale", IsOnSale), ("Price", Price), .. ofKind]);

    static IEnumerable<InAppPurchase?>? PurchasesOfOwner(nint ptr) => (Kind)tkEconomyIAP_getIAPType(ptr) switch
    {
        Kind.FeatureAccess =>
            FeatureAccessCollection.GetOrSetFeatureAccess(tkEconomyFeatureAccessIAP_getGivenFeatureAccess(ptr))?.InAppPurchases,
        Kind.Item =>
            VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItemIAP_getGivenItem(ptr))?.InAppPurchases,
        Kind.Currency => CurrencyCollection.GetOrSetCurrency(tkEconomyCurrencyIAP_getGivenCurrency(ptr))?.InAppPurchases,
        _ => null,
    };
}
