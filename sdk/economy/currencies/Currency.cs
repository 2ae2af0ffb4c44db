/*
 * Wraps one native currency handle and turns its members into platform calls. Balances, escrow and
 * regeneration figures are fetched at each read, whereas the ID, the type and the Regenerates flag
 * are kept after the first answer. Exchange offers and in-app purchases come through two lists,
 * which the constructor gives a count call and a maker for one index. Awards, deductions and
 * escrow moves go straight to the platform, so a later read of Balance or EscrowBalance needs no
 * refresh here.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.Currency;

namespace Nimbar.Economy;

/// <summary>One currency. Its balance, regeneration and prices are the platform's, and are read afresh each time.</summary>
public sealed partial class Currency : NBObject
{
    /// <summary>
    /// The order is a contract with the platform, because Type casts the native number straight to
    /// this enum: 0 is Unknown, 1 GameCurrency, 2 RealCurrency, 3 Energy. A member put in the
    /// middle would shift the meaning of those after it.
    /// </summary>
    public enum CurrencyType { Unknown, GameCurrency, RealCurrency, Energy }

    readonly NativeList<CurrencyExchange> currencyExchangeCache;
    readonly NativeList<CurrencyInAppPurchase> inAppPurchaseCache;
    /// <summary>
    /// Null means not asked yet; Unknown can't serve for that, as it is a possible answer too.
    /// </summary>
    CurrencyType? type;
    /// <summary>
    /// Nullable so that a false answer is remembered as well; this wrapper doesn't see a later
    /// change of it.
    /// </summary>
    bool? regenerates;

    internal Currency(nint ptr) : base(ptr, releaseOnFinalize: false)
    {
        // Passing this makes the offer's given currency the very wrapper through which it was
        // found, so no second lookup is needed.
        currencyExchangeCache = new(() => tkEconomyCurrency_getCurrencyExchangeCount(ptr),
            index => new CurrencyExchange(tkEconomyCurrency_getCurrencyExchange(ptr, index), this, false).SafeNull());
        inAppPurchaseCache = new(() => tkEconomyCurrency_getIAPCount(ptr),
            index => new CurrencyInAppPurchase(tkEconomyCurrency_getIAP(ptr, index), this, false).SafeNull());
        // The platform must be listened to before anybody listens to this currency alone.
        _ = Events;
    }

    public readonly Event<long, long> OnBalanceChange = new();
    public readonly Event<long> OnRegenerate = new();

    public string ID => field ??= tkEconomyCurrency_getID(Ptr)!;
    public CurrencyType Type => type ??= (CurrencyType)tkEconomyCurrency_getType(Ptr);
    public long Balance => tkEconomyCurrency_getBalance(Ptr);
    public long DisplayBalance => tkEconomyCurrency_getDisplayBalance(Ptr);
    public long EscrowBalance => tkEconomyCurrency_getEscrowBalance(Ptr);
    public float CurrentMultiplier => tkEconomyCurrency_getCurrentMultiplier(Ptr);

    public bool Regenerates => regenerates ??= tkEconomyCurrency_getRegenerates(Ptr);
    public bool WillRegenerate => tkEconomyCurrency_getWillRegenerate(Ptr);
    public int RegenerationAmount => tkEconomyCurrency_getRegenerationAmount(Ptr);
    public int RegenerationMaximum => tkEconomyCurrency_getRegenerationMaximum(Ptr);
    /// <summary>
    /// The platform counts in seconds: 90 becomes a TimeSpan of 00:01:30.
    /// </summary>
    public TimeSpan RegenerationTime => TimeSpan.FromSeconds(tkEconomyCurrency_getRegenerationTime(Ptr));

    /// <summary>A countdown, not a point in time.</summary>
    public TimeSpan NextRegenerateTime => TimeSpan.FromSeconds(tkEconomyCurrency_getNextRegenerateTime(Ptr));

    public bool RegenerationVipEnabled
    {
        get => tkEconomyCurrency_getRegenerationVipEnabled(Ptr);
        set => tkEconomyCurrency_setRegenerationVipEnabled(Ptr, value);
    }

    public int InAppPurchaseCount => inAppPurchaseCache.Count;
    public IEnumerable<CurrencyInAppPurchase?> InAppPurchases => inAppPurchaseCache.All;
    public int CurrencyExchangeCount => currencyExchangeCache.Count;
    public IEnumerable<CurrencyExchange?> CurrencyExchanges => currencyExchangeCache.All;

    public CurrencyInAppPurchase? GetInAppPurchase(int index) => inAppPurchaseCache.Get(index);
    public CurrencyExchange? GetCurrencyExchange(int index) => currencyExchangeCache.Get(index);

    /// <summary>What it costs in this currency to skip so long a wait.</summary>
    public int GetRushPrice(TimeSpan duration) => tkEconomyCurrency_getRushPrice(Ptr, (int)duration.TotalSeconds);

    /// <summary>Returns the amount that was really given.</summary>
    public long AwardCurrency(long amount, bool applyMultiplier) => tkEconomyCurrency_awardCurrency(Ptr, amount, applyMultiplier);

    public long DeductCurrency(long amount) => tkEconomyCurrency_deductCurrency(Ptr, amount);
    public long AddCurrencyEscrow(long amount) => tkEconomyCurrency_addCurrencyEscrow(Ptr, amount);
    public long RemoveCurrencyEscrow(long amount) => tkEconomyCurrency_removeCurrencyEscrow(Ptr, amount);

    /// <summary>
    /// The live values are read one after another, so the text costs several platform calls and
    /// isn't a snapshot of one moment.
    /// </summary>
    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("Type", Type), ("Balance", Balance), ("DisplayBalance", DisplayBalance),
        ("EscrowBalance", EscrowBalance), ("Regenerates", Regenerates), ("RegenerationTime", RegenerationTime),
        ("RegenerationMaximum", RegenerationMaximum), ("NextRegenerateTime", NextRegenerateTime),
        ("WillRegenerate", WillRegenerate), ("CurrentMultiplier", CurrentMultiplier));
}
