namespace Blueline.Platform.Economy;

/// <summary>All currencies.</summary>
public sealed class Wallet
{
    readonly OrderedDictionary<string, Currency> currencies;

    internal Wallet(Shop shop, Catalogue catalogue)
    {
        currencies = catalogue.Currencies.Build((id, entry) => new Currency(shop, id, entry));
        foreach (var (id, entry) in catalogue.Exchanges)
        {
            var given = currencies[entry.Gives];
            given.Exchanges.Add(new(id, given, entry.Amount, currencies[entry.Takes], entry.Price));
        }
    }

    [Export("tkEconomyCurrency_getCurrencyCount")]
    public int Count => currencies.Count;

    internal OrderedDictionary<string, Currency>.ValueCollection All => currencies.Values;

    [Export("tkEconomyCurrency_getCurrencyByIndex")]
    public Currency? At(int index) => currencies.At(index);

    [Export("tkEconomyCurrency_getCurrencyByID")]
    public Currency? Find(string? id) => id is null ? null : currencies.GetValueOrDefault(id);
}
