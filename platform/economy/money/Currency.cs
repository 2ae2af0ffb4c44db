namespace Blueline.Platform.Economy;

/// <summary>One currency, and what the current user has of it.</summary>
public sealed class Currency(Shop shop, string id, CurrencyEntry entry)
{
    readonly Belongings.Purse untouched = new() { Balance = entry.Start };

    internal readonly List<Exchange> Exchanges = [];
    internal readonly List<Product> Products = [];

    [Export("tkEconomyCurrency_getID")]
    public string ID => id;

    [Export("tkEconomyCurrency_getType")]
    public CurrencyType Type => entry.Type;

    [Export("tkEconomyCurrency_getBalance")]
    public long Balance => Purse.Balance;

    /// <summary>What is set aside: still the player's, but not to be spent.</summary>
    [Export("tkEconomyCurrency_getEscrowBalance")]
    public long Escrow => Purse.Escrow;

    [Export("tkEconomyCurrency_getDisplayBalance")]
    public long DisplayBalance => Balance + Escrow;

    [Export("tkEconomyCurrency_getCurrentMultiplier")]
    public float Multiplier => shop.Stock.Equipped.Aggregate(1f, (all, item) => all * item.Definition.MultiplierOf(id));

    [Export("tkEconomyCurrency_getRegenerates")]
    public bool Regenerates => Refill is not null;

    [Export("tkEconomyCurrency_getWillRegenerate")]
    public bool WillRegenerate => Balance < RegenerationMaximum;

    [Export("tkEconomyCurrency_getRegenerationTime")]
    public int RegenerationSeconds => Refill?.Seconds ?? 0;

    [Export("tkEconomyCurrency_getRegenerationAmount")]
    public int RegenerationAmount => Refill?.Amount ?? 0;

    [Export("tkEconomyCurrency_getRegenerationMaximum")]
    public int RegenerationMaximum => Refill?.Maximum ?? 0;

    [Export("tkEconomyCurrency_getNextRegenerateTime")]
    public int SecondsToNextRegeneration => WillRegenerate ? (int)(RegenerationSeconds - SecondsWaited) : 0;

    [Export("tkEconomyCurrency_getRegenerationVipEnabled")]
    [Export("tkEconomyCurrency_setRegenerationVipEnabled")]
    public bool Vip
    {
        get => Purse.Vip;
        set
        {
            if (value == Vip) return;
            EditPurse().Vip = value;
            Regenerate();
        }
    }

    [Export("tkEconomyCurrency_getIAPCount")]
    public int ProductCount => Products.Count;

    [Export("tkEconomyCurrency_getCurrencyExchangeCount")]
    public int ExchangeCount => Exchanges.Count;

    Belongings.Purse Purse => shop.Belongings.Purses.GetValueOrDefault(id, untouched);
    CurrencyEntry.Refill? Refill => (Vip ? entry.VipRegeneration : null) ?? entry.Regeneration;
    long SecondsWaited => Math.Max(0, shop.Now - Purse.WaitingSince);

    [Export("tkEconomyCurrency_getIAP")]
    public Product? ProductAt(int index) => Products.At(index);

    [Export("tkEconomyCurrency_getCurrencyExchange")]
    public Exchange? ExchangeAt(int index) => Exchanges.At(index);

    /// <summary>Every begun stretch of waiting costs one unit.</summary>
    [Export("tkEconomyCurrency_getRushPrice")]
    public int RushPrice(int seconds) => seconds > 0 && entry.RushSeconds > 0 ? (seconds - 1) / entry.RushSeconds + 1 : 0;

    /// <summary>Returns what was really given. An award may pass the regeneration's maximum.</summary>
    [Export("tkEconomyCurrency_awardCurrency")]
    public long Award(long amount, bool applyMultiplier = false)
    {
        if (amount <= 0) return 0;
        if (applyMultiplier)
        {
            long bonus = shop.Stock.Equipped.Sum(item => item.Definition.BonusOf(id));
            amount = (long)(Math.Round(amount * (double)Multiplier) + bonus);
        }
        long given = Math.Clamp(amount, 0, long.MaxValue - DisplayBalance);
        Change(given);
        return given;
    }

    /// <summary>Takes no more than there is, and returns what it took.</summary>
    [Export("tkEconomyCurrency_deductCurrency")]
    public long Deduct(long amount)
    {
        long taken = Math.Clamp(amount, 0, Balance);
        Change(-taken);
        return taken;
    }

    /// <summary>Takes the whole price or nothing.</summary>
    public bool Pay(int price)
    {
        if (Balance < price) return false;
        Change(-price);
        return true;
    }

    [Export("tkEconomyCurrency_addCurrencyEscrow")]
    public long AddEscrow(long amount)
    {
        long moved = Deduct(amount);
        EditPurse().Escrow += moved;
        return moved;
    }

    [Export("tkEconomyCurrency_removeCurrencyEscrow")]
    public long RemoveEscrow(long amount)
    {
        long moved = Math.Clamp(amount, 0, Escrow);
        EditPurse().Escrow -= moved;
        Change(moved);
        return moved;
    }

    internal void Regenerate()
    {
        if (!WillRegenerate) return;
        var purse = Purse == untouched ? EditPurse() : Purse;
        long steps = SecondsWaited / RegenerationSeconds;
        if (steps == 0) return;
        purse.WaitingSince += steps * RegenerationSeconds;
        Change(Math.Min(steps * RegenerationAmount, RegenerationMaximum - Balance));
        shop.Events.Economy_OnCurrencyRegenerate(this, Balance);
    }

    void Change(long by)
    {
        if (by == 0) return;
        long before = Balance;
        EditPurse().Balance += by;
        shop.Events.Economy_OnCurrencyBalanceChange(this, before, Balance);
    }

    /// <summary>Time spent full doesn't count: the wait begins with the change that makes room.</summary>
    Belongings.Purse EditPurse()
    {
        var purses = shop.Edit().Purses;
        if (Purse == untouched) purses[id] = new() { Balance = entry.Start, WaitingSince = shop.Now };
        if (!WillRegenerate) Purse.WaitingSince = shop.Now;
        return Purse;
    }
}
