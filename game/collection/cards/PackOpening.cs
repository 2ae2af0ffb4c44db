using static Nimbar.Economy.Currency;

namespace ZazovaZido;

/// <summary>What others need of the screen on which a card pack is torn open. There is no such screen yet.</summary>
public abstract class PackOpening : Component
{
    /// <summary>Shows a pack that the player already owns, and after it the currencies that came with it.</summary>
    public abstract void SetPack(Pack pack, IReadOnlyList<CurrencyPair> awardCurrencies, Action whenClosed);
}
