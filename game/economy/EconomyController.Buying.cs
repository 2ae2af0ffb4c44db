using Nimbar.Economy;

namespace ZazovaZido;

// Items are bought into the root inventory.
public sealed partial class EconomyController
{
    readonly Dictionary<(string Currency, string Name), CurrencyExchange> _currencyExchanges = [];
    readonly Dictionary<(string Currency, string Name), CurrencyInAppPurchase> _currencyIAPs = [];
    readonly Dictionary<(string Item, string Name), VirtualItemInAppPurchase> _itemIAPs = [];

    static Inventory Root => InventoryCollection.Root!;

    /// <exception cref="ArgumentException">The catalogue has no such item.</exception>
    public VirtualItemInfo GetVirtualItemInfo(string name) => VirtualItemInfoCollection.GetVirtualItemInfo(name);

    /// <summary>None where the catalogue has no such item.</summary>
    public static VirtualItemInfo? FindVirtualItemInfo(string group, string name) =>
        VirtualItemInfoCollection.GetVirtualItemInfoGroup(group).FirstOrDefault(info => info?.ID == name);

    /// <summary>None too for what an update has taken out of the catalogue, whose name a record may still hold.</summary>
    public VirtualItem? GetVirtualItem(string name) => Root.Items[name];

    public TimeSpan GetDeliveryTime(string id) => GetVirtualItemInfo(id).DeliveryTime;

    public bool CanBuyItem(string itemName) => CanBuyItem(GetVirtualItemInfo(itemName));
    public bool CanBuyItem(VirtualItemInfo itemInfo) => itemInfo.CanBuy(Root);

    /// <summary>The catalogue's price is checked, and not the one that is named.</summary>
    public bool CanBuyItemVariable(string itemName, int variablePrice) => CanBuyItem(itemName);
    public bool CanBuyItemVariable(VirtualItemInfo itemInfo, int variablePrice) => CanBuyItem(itemInfo);

    public bool BuyItem(string itemName) => BuyItem(GetVirtualItemInfo(itemName));

    /// <summary>What needs no delivery is equipped at once.</summary>
    public bool BuyItem(VirtualItemInfo? itemInfo) => Purchase(itemInfo,
        item => CanBuyItem(item) && item.Buy(Root, overwrite: false, autoEquip: item.DeliveryTime == TimeSpan.Zero));

    public bool BuyItemVariable(string itemName, int variablePrice) =>
        BuyItemVariable(GetVirtualItemInfo(itemName), variablePrice);

    public bool BuyItemVariable(VirtualItemInfo? itemInfo, int variablePrice) =>
        Purchase(itemInfo, item => item.BuyVariable(variablePrice, Root, overwrite: false, autoEquip: true));

    public bool CanRushBuyItem(string itemName)
    {
        if (GetVirtualItem(itemName) is { } item) return item.CanRushBuy;
        Log.Error($"Couldn't find {itemName}");
        return false;
    }

    public bool RushBuyItem(string itemName) => RushBuyItem(GetVirtualItem(itemName));

    public bool RushBuyItem(VirtualItem? item)
    {
        if (item is null)
        {
            Log.Info("No item found");
            return false;
        }
        if (!item.RushBuy()) return false;
        ObjectiveManager.Instance?.OnItemDelivered(item.Info!.ID);
        return true;
    }

    public CurrencyExchange? GetCurrencyExchange(Currency currency, string exchangeName) =>
        Find(_currencyExchanges, (currency.ID, exchangeName), currency.CurrencyExchanges, offer => offer.ID,
            "No exchange found: ");

    public CurrencyInAppPurchase? GetCurrencyIAP(Currency currency, string iapName) =>
        Find(_currencyIAPs, (currency.ID, iapName), currency.InAppPurchases, offer => offer.ID, "No iap found: ");

    public VirtualItemInAppPurchase? GetItemIAP(VirtualItemInfo item, string iapName) =>
        Find(_itemIAPs, (item.ID, iapName), item.InAppPurchases, offer => offer.ID, "No iap found: ");

    /// <summary>True when the store has begun the purchase; how it ends is told by the purchase's events.</summary>
    public bool Buy(InAppPurchase? purchase) => purchase is { CanBuy: true } && purchase.Buy();

    static bool Purchase(VirtualItemInfo? itemInfo, Func<VirtualItemInfo, bool> buy)
    {
        if (itemInfo is null)
        {
            Log.Info("No itemInfo found");
            return false;
        }
        if (!buy(itemInfo))
        {
            Log.Info($"Cannot buy {itemInfo.ID}");
            return false;
        }
        ObjectiveManager.Instance?.OnStorePurchase(itemInfo.ID);
        return true;
    }

    static T? Find<T>(Dictionary<(string Of, string Name), T> found, (string Of, string Name) key,
        IEnumerable<T?> offers, Func<T, string> nameOf, string complaint) where T : class
    {
        if (found.TryGetValue(key, out var known)) return known;
        var offer = offers.OfType<T>().FirstOrDefault(candidate => nameOf(candidate) == key.Name);
        if (offer is null) Log.Info(complaint + key.Name);
        else found[key] = offer;
        return offer;
    }

    static void EquipIntoItsOwnInventory(VirtualItemInAppPurchase? purchase, VirtualItem? item) =>
        item?.Inventory?.Slots.FirstOrDefault(slot => slot?.ID == item.Info?.ItemGroupID)?.EquipItem(item);
}
