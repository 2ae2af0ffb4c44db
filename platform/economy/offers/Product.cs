using System.Globalization;

namespace Blueline.Platform.Economy;

/// <summary>Something in the test store. One that gives nothing is a custom product, whose meaning is the game's.</summary>
public sealed class Product(TestStore store, string id, double price, Grant? contents, bool onSale)
{
    public enum Kind { Currency = 1, Item, FeatureAccess, Custom }

    [Export("tkEconomyIAP_getID")]
    public string ID => id;

    [Export("tkEconomyIAP_getIAPType")]
    public Kind Type => contents switch
    {
        CurrencyGrant => Kind.Currency,
        ItemGrant => Kind.Item,
        AccessGrant => Kind.FeatureAccess,
        _ => Kind.Custom,
    };

    [Export("tkEconomyIAP_isOnSale")]
    public bool OnSale => onSale;

    [Export("tkEconomyIAP_getPriceCurrencyValue")]
    public double Price => price;

    [Export("tkEconomyIAP_getPriceR")]
    public string PriceText => Format(price);

    [Export("tkEconomyIAP_getPriceCurrencyNameR")]
    public string PriceCurrency => "USD";

    [Export("tkEconomyIAP_canBuy")]
    public bool CanBuy => store.CanSell(this);

    public Grant? Contents => contents;
    public int Cents => (int)Math.Round(price * 100);

    [Export("tkEconomyCurrencyIAP_getGivenCurrency")]
    public Currency? GivenCurrency => (contents as CurrencyGrant)?.Currency;

    [Export("tkEconomyCurrencyIAP_getGivenCurrencyAmount")]
    public int GivenAmount => (contents as CurrencyGrant)?.Amount ?? 0;

    [Export("tkEconomyVirtualItemIAP_getGivenItem")]
    public ItemDefinition? GivenItem => (contents as ItemGrant)?.Definition;

    [Export("tkEconomyFeatureAccessIAP_getGivenFeatureAccess")]
    public FeatureAccess? GivenAccess => (contents as AccessGrant)?.Access;

    [Export("tkEconomyFeatureAccessIAP_getGivenDuration")]
    public long GivenSeconds => (contents as AccessGrant)?.Seconds ?? 0;

    [Export("tkEconomyFeatureAccessIAP_isPermanent")]
    public bool IsPermanent => contents is AccessGrant { IsPermanent: true };

    /// <summary>What it gives is never used up, so a player who has lost it may have it back.</summary>
    internal bool Lasts => IsPermanent || GivenItem is { IsConsumable: false, Multiple: false };

    [Export("tkEconomyIAP_formatNumberAsCurrencyPriceR")]
    public static string Format(double price) => price.ToString("$#,0.00", CultureInfo.InvariantCulture);

    [Export("tkEconomyIAP_buy")]
    public bool Buy() => store.Begin(this);
}
