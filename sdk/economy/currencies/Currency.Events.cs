/*
 * Turns the library's balance and regeneration events, which carry a currency's pointer, into
 * managed ones. ClassEvents registers both handlers when it is created. Each handler finds the
 * wrapper for the pointer and passes the amounts on.
 */
using static Nimbar.Helpers.EventManager;

namespace Nimbar.Economy;

public sealed partial class Currency
{
    /// <summary>What happens to any currency. A currency's own event is raised first.</summary>
    public sealed class ClassEvents
    {
        public readonly Event<Currency?, long, long> OnBalanceChange = new();
        public readonly Event<Currency?, long> OnRegenerate = new();

        public ClassEvents()
        {
            RegisterEvent<nint, long, long>(EventID.Economy_OnCurrencyBalanceChange, (ptr, before, now) =>
            {
                var currency = CurrencyCollection.GetOrSetCurrency(ptr);
                // Without a wrapper for the pointer only the class event is raised, and its
                // listeners receive null for the currency.
                currency?.OnBalanceChange.Raise(before, now);
                OnBalanceChange.Raise(currency, before, now);
            });
            RegisterEvent<nint, long>(EventID.Economy_OnCurrencyRegenerate, (ptr, now) =>
            {
                var currency = CurrencyCollection.GetOrSetCurrency(ptr);
                currency?.OnRegenerate.Raise(now);
                OnRegenerate.Raise(currency, now);
            });
        }
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();
}
