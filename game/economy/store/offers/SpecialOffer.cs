using Nimbar.Cloud;
using Nimbar.Economy;
using static Nimbar.Economy.Currency;

namespace ZazovaZido;

/// <summary>Cash, pucks and a card pack that are sold together for real money, once and for a while.</summary>
public sealed class SpecialOffer
{
    /// <summary>Whether the player must have paid for something before, or must not have.</summary>
    public enum OfferCondition { None, PaidOnly, UnpaidOnly }

    const string ValueToken = "{value}";

    public required string UniqueId;
    public OfferCondition OfferType;

    /// <summary>It is not made once the offer of this ID has ended.</summary>
    public string UnlessSeenId = "";

    // IDs of the catalogue.
    public required string VirtualItemName, ItemIAPName, RewardCashName, RewardPucksName, RewardPackName;

    // Keys of key-values.
    public string DurationKey = "", DaysSinceInstallKey = "", MatchesPlayedKey = "", TimeSincePreviousOffer = "";

    double _totalValue = -1;

    public int DurationSeconds => Tuning(DurationKey);
    public int MinimumDaysSinceInstall => Tuning(DaysSinceInstallKey);
    public int MinimumMatchesPlayed => Tuning(MatchesPlayedKey);
    public int MinimumSecondsSincePreviousOffer => Tuning(TimeSincePreviousOffer);

    public bool CanTriggerOffer => SpecialOfferController.Instance is { } offers
        && CloudServices.DaysSinceInstall >= MinimumDaysSinceInstall
        && UserStatsAccessor.MatchesCompleted >= MinimumMatchesPlayed
        && SuitsPlayer
        && TimeHelpers.SecondsSinceEpoch >= offers.SaveData.OfferTriggeredTime + MinimumSecondsSincePreviousOffer
        && (UnlessSeenId == "" || !offers.HasSeenOffer(UnlessSeenId));

    public VirtualItemInfo VirtualItemInfo => Economy.GetVirtualItemInfo(VirtualItemName);
    public VirtualItemInAppPurchase? VirtualItemInAppPurchase => Economy.GetItemIAP(VirtualItemInfo, ItemIAPName);

    /// <summary>Empty until the platform's store has named it.</summary>
    public string LocalisedPriceString => VirtualItemInAppPurchase.GetLocalisedPrice();

    public CurrencyReward? RewardCash => RewardCollection.GetReward(RewardCashName) as CurrencyReward;
    public CurrencyReward? RewardPucks => RewardCollection.GetReward(RewardPucksName) as CurrencyReward;
    public VirtualItemReward? RewardPack => RewardCollection.GetReward(RewardPackName) as VirtualItemReward;

    public VirtualItemInfo RewardPackVirtualItemInfo => RewardPack?.RewardItem ?? throw Missing(RewardPackName);
    public CurrencyPair Cash => RewardCash?.RewardCurrency ?? throw Missing(RewardCashName);
    public CurrencyPair Pucks => RewardPucks?.RewardCurrency ?? throw Missing(RewardPucksName);
    public CurrencyPair[] Currencies => [Cash, Pucks];

    public double TotalValue
    {
        get
        {
            if (_totalValue <= 0) _totalValue = CalculateTotalValue();
            return _totalValue;
        }
    }

    public double TotalValueTruncated => Math.Floor(TotalValue);

    /// <summary>Tells the player what it is worth; empty while there is nothing to compare it with.</summary>
    public string WorthText => TotalValueTruncated <= 0 ? "" : Localisation.Get("Store/SpecialOfferWorth")
        .Replace(ValueToken, TotalValueTruncated.GetLocalisedPrice());

    static EconomyController Economy => EconomyController.Instance!;

    bool SuitsPlayer => OfferType switch
    {
        OfferCondition.None => true,
        OfferCondition.PaidOnly => InAppPurchase.HasCompletedAnyPurchase,
        OfferCondition.UnpaidOnly => !InAppPurchase.HasCompletedAnyPurchase,
        _ => false,
    };

    /// <summary>What its contents would cost in the smallest packs of the store; 0 while those have no price.</summary>
    public double CalculateTotalValue()
    {
        if (PriceOfOne(Cash, "Cash IAP gives ") is not { } cashRate) return 0;
        if (PriceOfOne(Pucks, "Pucks IAP gives ") is not { } puckRate) return 0;
        double currencies = Worth(Cash, cashRate) + Worth(Pucks, puckRate);

        var packPrice = RewardPackVirtualItemInfo.PurchaseCurrency;
        if (packPrice.Currency != Pucks.Currency) Log.Info("Pack price does not seem to be in Pucks.");
        double pack = puckRate * packPrice.Amount;
        Log.Info($"Item {RewardPackVirtualItemInfo.ID} costs {packPrice.Amount} pucks, worth {pack}");
        Log.Info($"Total value {currencies + pack}");
        Log.Info($"Price string for this offer {LocalisedPriceString}");
        return currencies + pack;
    }

    public void AwardCurrencyRewards()
    {
        RewardCash?.Award();
        RewardPucks?.Award();
    }

    static int Tuning(string key) => key == "" ? 0 : KeyValues.GetKeyValue(key, 0);

    static double? PriceOfOne(CurrencyPair reward, string logged)
    {
        var smallest = reward.Currency?.GetInAppPurchase(0);
        if (smallest is not { PriceValue: > 0, GivenCurrency.Amount: > 0 }) return null;
        Log.Info($"{logged}{smallest.GivenCurrency.Amount} for {smallest.PriceValue}");
        return smallest.PriceValue / smallest.GivenCurrency.Amount;
    }

    static double Worth(CurrencyPair reward, double priceOfOne)
    {
        double worth = priceOfOne * reward.Amount;
        Log.Info($"So {reward.Amount} are worth {worth}");
        return worth;
    }

    ContentException Missing(string reward) => new($"The catalogue lacks the reward \"{reward}\" of the offer \"{UniqueId}\".");
}
