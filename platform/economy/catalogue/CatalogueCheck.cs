using System.Diagnostics.CodeAnalysis;

namespace Blueline.Platform.Economy;

/// <summary>Finds the first mistake in a catalogue, so that the shop can trust every name and number of it.</summary>
sealed class CatalogueCheck(Catalogue catalogue)
{
    [Flags]
    enum Kinds { Currency = 1, Item = 2, FeatureAccess = 4, XP = 8 }

    const Kinds AnyKind = Kinds.Currency | Kinds.Item | Kinds.FeatureAccess | Kinds.XP;

    string entry = "";

    public void Run()
    {
        entry = nameof(Catalogue.Inventories);
        Expect(catalogue.Inventories.ContainsKey(Stock.RootID), Stock.RootID, "is missing");
        Each(catalogue.Currencies, nameof(Catalogue.Currencies), Check);
        Each(catalogue.Exchanges, nameof(Catalogue.Exchanges), Check);
        Each(catalogue.Items, nameof(Catalogue.Items), Check);
        Each(catalogue.Inventories, nameof(Catalogue.Inventories), CheckSlots);
        Each(catalogue.Products, nameof(Catalogue.Products), Check);
        entry = nameof(Catalogue.Products);
        Known(catalogue.Currencies.Keys, catalogue.PlayMoney, nameof(catalogue.PlayMoney));
        Each(catalogue.CustomProducts, nameof(Catalogue.CustomProducts), CheckMoney);
        Each(catalogue.FlashSales, nameof(Catalogue.FlashSales), Check);
        Each(catalogue.Levels, nameof(Catalogue.Levels), Check);
        Each(catalogue.Rewards, nameof(Catalogue.Rewards), reward => CheckSingle(reward, Kinds.Currency | Kinds.Item));
        Each(catalogue.Bundles, nameof(Catalogue.Bundles), bundle => bundle.ForEach(grant => Check(grant, AnyKind)));
    }

    void Each<T>(Dictionary<string, T> entries, string section, Action<T> check)
    {
        foreach (var (id, value) in entries)
        {
            entry = section;
            Expect(value is not null, id, "is empty");
            entry = $"{section}.{id}";
            check(value);
        }
    }

    void Check(CurrencyEntry currency)
    {
        AtLeast(0, currency.Start, nameof(currency.Start));
        AtLeast(0, currency.RushSeconds, nameof(currency.RushSeconds));
        Check(currency.Regeneration, nameof(currency.Regeneration));
        Check(currency.VipRegeneration, nameof(currency.VipRegeneration));
        Expect(currency is not { Regeneration: null, VipRegeneration: not null }, nameof(currency.Regeneration), "is missing");
    }

    void Check(CurrencyEntry.Refill? refill, string field)
    {
        if (refill is null) return;
        AtLeast(1, refill.Amount, $"{field}.{nameof(refill.Amount)}");
        AtLeast(1, refill.Seconds, $"{field}.{nameof(refill.Seconds)}");
        AtLeast(1, refill.Maximum, $"{field}.{nameof(refill.Maximum)}");
    }

    void Check(ExchangeEntry exchange)
    {
        Known(catalogue.Currencies.Keys, exchange.Gives, nameof(exchange.Gives));
        Known(catalogue.Currencies.Keys, exchange.Takes, nameof(exchange.Takes));
        AtLeast(1, exchange.Amount, nameof(exchange.Amount));
        AtLeast(0, exchange.Price, nameof(exchange.Price));
    }

    void Check(ItemEntry item)
    {
        Known(catalogue.Currencies.Keys, item.Currency, nameof(item.Currency));
        Expect(item.Currency is not null || item is { Price: 0, HighestPrice: null }, nameof(item.Currency), "is missing");
        AtLeast(0, item.Price, nameof(item.Price));
        AtLeast(item.Price, item.HighestPrice ?? item.Price, nameof(item.HighestPrice));
        Known(catalogue.Items.Keys, item.Requires, nameof(item.Requires));
        AtLeast(0, item.DeliverySeconds, nameof(item.DeliverySeconds));
        Known(catalogue.Currencies.Keys, item.RushCurrency, nameof(item.RushCurrency));
        Expect(item.RushCurrency is null || catalogue.Currencies[item.RushCurrency].RushSeconds > 0,
            nameof(item.RushCurrency), $"has no {nameof(CurrencyEntry.RushSeconds)}");
        if (item.Units is not null) AtLeast(1, item.Life, nameof(item.Life));
        foreach (string currency in item.CurrencyMultipliers.Keys)
            Known(catalogue.Currencies.Keys, currency, nameof(item.CurrencyMultipliers));
        foreach (string currency in item.CurrencyBonuses.Keys)
            Known(catalogue.Currencies.Keys, currency, nameof(item.CurrencyBonuses));
        CheckSlots(item.Slots ?? []);
    }

    void CheckSlots(Dictionary<string, SlotsEntry> groups)
    {
        foreach (var (group, slots) in groups)
        {
            Expect(slots is not null, group, "is empty");
            AtLeast(1, slots.Count, $"{group}.{nameof(slots.Count)}");
            Expect(slots.Default is null || catalogue.Items.GetValueOrDefault(slots.Default)?.Group == group,
                $"{group}.{nameof(slots.Default)}", "is no item of this group");
        }
    }

    void Check(ProductEntry product)
    {
        CheckMoney(product.Price);
        CheckSingle(product.Gives, Kinds.Currency | Kinds.Item | Kinds.FeatureAccess);
    }

    void CheckMoney(double price) => Expect(price > 0, nameof(ProductEntry.Price), "must be more than 0");

    void Check(FlashSaleEntry sale)
    {
        Known(catalogue.Items.Keys, sale.Item, nameof(sale.Item));
        AtLeast(0, sale.Price, nameof(sale.Price));
        Expect(sale.Price < catalogue.Items[sale.Item].Price, nameof(sale.Price), "must be below the item's own");
    }

    void Check(LevelEntry level)
    {
        AtLeast(1, level.XP, nameof(level.XP));
        level.Bonuses?.ForEach(bonus => CheckSingle(bonus, Kinds.Currency | Kinds.Item | Kinds.XP));
    }

    /// <summary>Only a bundle can tell the game of several copies of an item.</summary>
    void CheckSingle(GrantEntry grant, Kinds allowed)
    {
        Check(grant, allowed);
        Expect(grant.Item is null || grant.Amount == 1, nameof(grant.Amount), "must be 1 for an item");
    }

    void Check(GrantEntry? grant, Kinds allowed)
    {
        var named = (grant?.Currency is null ? 0 : Kinds.Currency)
            | (grant?.Item is null ? 0 : Kinds.Item)
            | (grant?.FeatureAccess is null ? 0 : Kinds.FeatureAccess)
            | (grant?.XP is null ? 0 : Kinds.XP);
        Expect(grant is not null && int.IsPow2((int)named) && allowed.HasFlag(named),
            $"{allowed}", "exactly one of these is needed");
        Known(catalogue.Currencies.Keys, grant.Currency, nameof(grant.Currency));
        Known(catalogue.Items.Keys, grant.Item, nameof(grant.Item));
        Known(catalogue.FeatureAccesses, grant.FeatureAccess, nameof(grant.FeatureAccess));
        Known(catalogue.Inventories.Keys, grant.Inventory, nameof(grant.Inventory));
        AtLeast(1, grant.Amount, nameof(grant.Amount));
        AtLeast(1, grant.XP ?? 1, nameof(grant.XP));
        AtLeast(1, grant.Seconds ?? 1, nameof(grant.Seconds));
    }

    void Known(ICollection<string> names, string? name, string field) =>
        Expect(name is null || names.Contains(name), field, $"\"{name}\" is not in the catalogue");

    void AtLeast(long least, long value, string field) => Expect(value >= least, field, $"must be at least {least}");

    void Expect([DoesNotReturnIf(false)] bool holds, string field, string problem)
    {
        if (!holds) throw Tables.Fault(Catalogue.TableName, $"{entry}.{field}", problem);
    }
}
