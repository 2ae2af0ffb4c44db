namespace Blueline.Platform.Economy;

/// <summary>
/// The store for real money, as a test store: it asks the player once, takes play money and no payment data, and answers later.
/// </summary>
public sealed class TestStore
{
    public enum Failure { Cancelled = 1, StoreError, UserChanged, AlreadyOwned }

    readonly Shop shop;
    readonly Machine machine;
    readonly Catalogue catalogue;
    readonly List<Product> products = [];
    readonly HashSet<Product> underway = [];
    readonly Queue<Action> deferred = [];
    bool processing = true;

    internal TestStore(Shop shop, Machine machine, Catalogue catalogue)
    {
        this.shop = shop;
        this.machine = machine;
        this.catalogue = catalogue;
        foreach (var (id, entry) in catalogue.Products)
        {
            var product = new Product(this, id, entry.Price, Grant.Of(shop, entry.Gives), entry.OnSale);
            products.Add(product);
            (product.GivenCurrency?.Products ?? product.GivenItem?.Products ?? product.GivenAccess!.Products).Add(product);
        }
        PlayMoney = shop.Wallet.Find(catalogue.PlayMoney);
        machine.Users.Switched += () => Answer(buy: false);
    }

    /// <summary>In cents. It stands for the player's bank, which declines what is beyond it.</summary>
    [Export("local_getPlayMoney")]
    public Currency? PlayMoney { get; }

    /// <summary>What the player is being asked about.</summary>
    public Product? Question { get; private set; }

    [Export("tkEconomyIAP_hasCompletedAnyIAP")]
    public bool HasSoldAnything => shop.Belongings.Purchased.Count > 0;

    [Export("local_answerPurchaseQuestion")]
    public void Answer(bool buy)
    {
        if (Question is not { } product) return;
        Ask(null);
        var buyer = machine.Users.Current;
        if (buy)
        {
            machine.Answer(Steered.Purchase,
                succeeded => WhenProcessing(() => Settle(product, buyer, succeeded, product.Cents)));
        }
        else machine.Later(() => WhenProcessing(() => Fail(product, Failure.Cancelled)));
    }

    /// <summary>While the game can't show a result, results wait, and nothing is credited.</summary>
    [Export("tkEconomyIAP_enableProcessDeferredIAPs")]
    public void ProcessDeferred(bool enable)
    {
        processing = enable;
        while (processing && deferred.TryDequeue(out var result)) result();
    }

    /// <summary>Gives again what the player once bought for good and no longer has.</summary>
    [Export("tkEconomyIAP_restoreAll")]
    public bool RestoreAll()
    {
        if (machine.Steering.Offline) return false;
        var buyer = machine.Users.Current;
        foreach (var product in products)
        {
            if (!product.Lasts || !shop.Belongings.Purchased.Contains(product.ID) || !IsWanted(product)) continue;
            if (!underway.Add(product)) continue;
            machine.Later(() => WhenProcessing(() => Settle(product, buyer, succeeded: true, cents: 0)));
        }
        return true;
    }

    [Export("tkEconomyIAP_getCustomIAP")]
    public Product? FindCustom(string id) => products.Find(product => product.Contents is null && product.ID == id);

    [Export("tkEconomyIAP_createCustomIAP")]
    public Product? CreateCustom(string id, string storeID)
    {
        if (!catalogue.CustomProducts.TryGetValue(storeID, out double price) || products.Exists(known => known.ID == id))
            return null;
        products.Add(new(this, id, price, contents: null, onSale: false));
        return products[^1];
    }

    internal bool CanSell(Product product) =>
        !machine.Steering.Offline && Question is null && !underway.Contains(product) && IsWanted(product);

    internal bool Begin(Product product)
    {
        if (!CanSell(product)) return false;
        underway.Add(product);
        Ask(product);
        return true;
    }

    static bool IsWanted(Product product) => product.Contents?.IsOfUse ?? true;

    void Ask(Product? product)
    {
        Question = product;
        shop.Events.Local_OnPurchaseQuestion(product);
    }

    void WhenProcessing(Action result)
    {
        if (processing) result();
        else deferred.Enqueue(result);
    }

    void Settle(Product product, User buyer, bool succeeded, int cents)
    {
        if (!succeeded) Fail(product, Failure.StoreError);
        else if (buyer != machine.Users.Current) Fail(product, Failure.UserChanged);
        else if (!IsWanted(product)) Fail(product, Failure.AlreadyOwned);
        else if (PlayMoney?.Pay(cents) == false) Fail(product, Failure.StoreError);
        else Complete(product);
    }

    void Fail(Product product, Failure failure)
    {
        underway.Remove(product);
        shop.Events.Economy_OnIAPBuyFailure(product, (int)failure);
    }

    /// <summary>The goods come first, so that whoever hears of the purchase finds them.</summary>
    void Complete(Product product)
    {
        underway.Remove(product);
        shop.Edit().Purchased.Add(product.ID);
        switch (product.Contents)
        {
            case CurrencyGrant currency:
                currency.Give();
                shop.Events.Economy_OnCurrencyIAPBuySuccess(product, currency.Amount);
                break;
            case ItemGrant item:
                shop.Events.Economy_OnVirtualItemIAPBuySuccess(product, item.GiveOne(inUse: true));
                break;
            case AccessGrant access:
                access.Give();
                shop.Events.Economy_OnFeatureAccessIAPBuySuccess(product, access.Seconds);
                break;
            default:
                shop.Events.Economy_OnCustomIAPBuySuccess(product);
                break;
        }
        shop.Events.Economy_OnIAPBuySuccess(product);
    }
}
