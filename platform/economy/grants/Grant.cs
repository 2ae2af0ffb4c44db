namespace Blueline.Platform.Economy;

/// <summary>Something that is given: as a reward, a level's bonus, an entry of a bundle or the contents of a product.</summary>
public abstract class Grant : IClassTyped
{
    public enum BonusType { None, Currency, XP, Item }
    enum EntryClass { Currency = 28, FeatureAccess, Item, XP }

    public int ClassType => (int)(this switch
    {
        CurrencyGrant => EntryClass.Currency,
        AccessGrant => EntryClass.FeatureAccess,
        ItemGrant => EntryClass.Item,
        _ => EntryClass.XP,
    });

    [Export("tkEconomyLevelBonus_getType")]
    public BonusType AsBonus => this switch
    {
        CurrencyGrant => BonusType.Currency,
        XPGrant => BonusType.XP,
        ItemGrant => BonusType.Item,
        _ => BonusType.None,
    };

    /// <summary>False when the player already has all that it could give him.</summary>
    public virtual bool IsOfUse => true;

    /// <summary>Returns whether anything was given.</summary>
    public abstract bool Give();

    internal static Grant Of(Shop shop, GrantEntry entry)
    {
        if (shop.Wallet.Find(entry.Currency) is { } currency) return new CurrencyGrant(currency, entry.Amount);
        if (shop.Items.Find(entry.Item) is { } item) return new ItemGrant(item, entry.Amount, shop.Stock.Find(entry.Inventory)!);
        if (shop.FeatureAccesses.Find(entry.FeatureAccess) is { } access) return new AccessGrant(access, entry.Seconds);
        return new XPGrant(shop, entry.XP!.Value);
    }
}
