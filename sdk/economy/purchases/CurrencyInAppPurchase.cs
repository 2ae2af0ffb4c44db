/*
 * Represents a store product that pays out a currency and reports its success twice: on the
 * purchase itself, then on the events of the whole kind. The owner passes in the currency, while
 * the amount is read from the native side each time.
 */
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Economy.CurrencyInAppPurchase;

namespace Nimbar.Economy;

/// <summary>A product that gives an amount of a currency.</summary>
public sealed class CurrencyInAppPurchase : InAppPurchase
{
    /// <summary>The success of any purchase of this kind.</summary>
    public new sealed class ClassEvents
    {
        public readonly Event<CurrencyInAppPurchase?, int> OnBuySuccess = new();

        public ClassEvents() => RegisterEvent<nint, int>(EventID.Economy_OnCurrencyIAPBuySuccess, (ptr, amount) =>
        {
            // Null when no wrapper is found or it is of another kind; then only the class event is
            // raised, with a null purchase.
            var purchase = GetOrAddInAppPurchase(ptr) as CurrencyInAppPurchase;
            purchase?.OnBuySuccess.Raise(amount);
            OnBuySuccess.Raise(purchase, amount);
        });
    }

    public new static ClassEvents Events => World.Shared<ClassEvents>();

    public CurrencyInAppPurchase(nint ptr, Currency givenCurrency, bool releaseOnFinalize) : base(ptr, releaseOnFinalize)
    {
        GivenCurrencyObject = givenCurrency;
        // Touching Events gets the native handler registered before this purchase can succeed.
        _ = Events;
    }

    public new readonly Event<int> OnBuySuccess = new();

    public Currency GivenCurrencyObject { get; }
    public Currency.CurrencyPair GivenCurrency => new(GivenCurrencyObject, tkEconomyCurrencyIAP_getGivenCurrencyAmount(Ptr));

    public override string ToString() => Describe(("GivenCurrency", GivenCurrency));
}
