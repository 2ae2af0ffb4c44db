using Nimbar.Economy;
using static Nimbar.Economy.VirtualItemInfoCollection;

namespace ZazovaZido;

/// <summary>The rules of energy: what a match costs, when it is free, and the ways to get more.</summary>
public sealed class EnergyController : Singleton<EnergyController>
{
    public enum UnlimitedEnergyType { Short, Medium, Long }

    public const int kUnlimitedEnergyTypeCount = 3, kBottleCount = 3, kBottleCapacity = 3;
    public const string UnlimitedGroup = "UnlimitedEnergy";
    public const string ShortItem = "UnlimitedEnergyShort", MediumItem = "UnlimitedEnergyMed", LongItem = "UnlimitedEnergyLong";

    const string NoEnergyItem = "NoEnergy", NoEnergyFeature = "noenergy", RefillName = "Refill";

    public string AdPlacementName = "";

    public Currency Currency => field ??= CurrencyCollection.GetCurrency(CurrencyNames.Energy);
    public int CurrentBalance => (int)Currency.Balance;
    public int RegenerationMaximum => Currency.RegenerationMaximum;
    public bool FullyCharged => CurrentBalance >= RegenerationMaximum;
    public int CostToPlay => kBottleCapacity;
    public bool CanPlayGame => CurrentBalance >= CostToPlay || NextGameIsEnergyFree();

    /// <summary>The season pass lets energy come back faster, and to a higher maximum.</summary>
    public bool IsExpanded { get => Currency.RegenerationVipEnabled; set => Currency.RegenerationVipEnabled = value; }

    public TimeSpan CurrentUnitRegenerationTime => Currency.NextRegenerateTime;
    public TimeSpan SingleUnitRegenerationTime => Currency.RegenerationTime;
    public TimeSpan TotalRegenerationTimeUntilFull => SingleUnitRegenerationTime * (RegenerationMaximum - CurrentBalance);

    public TimeSpan TotalRegenerationTimeUntilPlay =>
        CurrentUnitRegenerationTime + SingleUnitRegenerationTime * Math.Max(CostToPlay - CurrentBalance - 1, 0);

    /// <summary>He hasn't won enough yet to pay for a match.</summary>
    public bool IsFreeForNewcomer => UserStatsAccessor.MatchesWon < WinsWithoutEnergy;

    public bool HasNoEnergyItem => IsEquipped(NoEnergyItem);

    public bool HasNoEnergyFeature => HasNoEnergyItem
        || FeatureAccessCollection.GetFeatureAccess(NoEnergyFeature).AccessState == FeatureAccess.FeatureAccessState.Authorized;

    public bool UnlimitedShortActive => IsEquipped(ShortItem);
    public bool UnlimitedMediumActive => IsEquipped(MediumItem);
    public bool UnlimitedLongActive => IsEquipped(LongItem);
    public bool UnlimitedActive => UnlimitedShortActive || UnlimitedMediumActive || UnlimitedLongActive;

    public string UnlimitedShortPrice => PurchaseOf(ShortItem).GetLocalisedPrice();
    public string UnlimitedMediumPrice => PurchaseOf(MediumItem).GetLocalisedPrice();
    public string UnlimitedLongPrice => PurchaseOf(LongItem).GetLocalisedPrice();

    public int UnlimitedShortDurationHours => HoursOf(GetVirtualItemInfo(ShortItem));
    public int UnlimitedMediumDurationHours => HoursOf(GetVirtualItemInfo(MediumItem));
    public int UnlimitedLongDurationHours => HoursOf(GetVirtualItemInfo(LongItem));

    public CurrencyExchange? RefillExchange => Economy.GetCurrencyExchange(Currency, RefillName);
    public Currency.CurrencyPair? RefillPrice => RefillExchange?.TakenCurrency;
    public Currency.CurrencyPair? RefillGivenCurrency => RefillExchange?.GivenCurrency;

    public bool IsAdAvailable => FreeRewardsController.IsAdAvailable(AdPlacementName);

    static int WinsWithoutEnergy => KeyValues.GetKeyValue("numMatchesWonNoEnergy", 0);
    static EconomyController Economy => EconomyController.Instance!;
    static Inventory Root => InventoryCollection.Root!;

    /// <summary>How long an item of unlimited energy lasts, in whole hours.</summary>
    public static int HoursOf(VirtualItemInfo unlimited) => (int)TimeSpan.FromSeconds(unlimited.ConsumableLife).TotalHours;

    public bool NextGameIsEnergyFree() => UnlimitedActive || IsFreeForNewcomer || HasNoEnergyFeature;

    /// <summary>What a match costs this player, in words.</summary>
    public string ExplainCost() => IsFreeForNewcomer
        ? Localisation.Format("Store/FreeForNewcomer", WinsWithoutEnergy, CostToPlay)
        : Localisation.Format("Store/EnergyExplained", CostToPlay);

    /// <summary>Charges one match. Whoever starts it has asked <see cref="CanPlayGame"/>.</summary>
    public void PlayGame()
    {
        if (!NextGameIsEnergyFree()) Currency.DeductCurrency(CostToPlay);
    }

    public bool BuyShort() => Economy.Buy(PurchaseOf(ShortItem));
    public bool BuyMedium() => Economy.Buy(PurchaseOf(MediumItem));
    public bool BuyLong() => Economy.Buy(PurchaseOf(LongItem));
    public VirtualItemInAppPurchase? GetUnlimitedMediumIAP() => PurchaseOf(MediumItem);
    public string GetRegenReductionTime() => "-";

    public void GiftRefill()
    {
        if (RefillGivenCurrency is { Currency: { } energy } refill) energy.AwardCurrency(refill.Amount, applyMultiplier: false);
    }

    public void AwardNoEnergyItem() => Award(GetVirtualItemInfo(NoEnergyItem));
    public void AwardUnlimitedEnergyMediumItem() => Award(GetUnlimitedMediumIAP()?.GivenItem);

    public void ShowRewardedAd(string location) =>
        AdvertisementController.Instance?.ShowAd(AdPlacementName, location, allowConsentPrompt: true);

    /// <summary>The text must be rich: energy above the maximum shows in green.</summary>
    public void SetCurrentEnergyText(Text text)
    {
        if (UnlimitedActive) RefreshTimerDisplayUnlimited(text);
        else if (CurrentBalance > RegenerationMaximum)
            text.Value = $"<color=#5FF000>{CurrentBalance}</color>/{RegenerationMaximum}";
        else text.Value = $"{CurrentBalance}/{RegenerationMaximum}";
    }

    public void RefreshTimerDisplay(Text text)
    {
        if (UnlimitedActive) RefreshTimerDisplayUnlimited(text);
        else RefreshTimerDisplayRegeneration(text);
    }

    public void RefreshTimerDisplayUnlimited(Text text)
    {
        text.Owner.SetActive(true);
        if (Root[UnlimitedGroup].Items.FirstOrDefault() is not { } item) Log.Error("No unlimited item equipped");
        else text.Value = TimeSpan.FromSeconds(item.RemainingConsumableLife).GetCountdownString();
    }

    public void RefreshTimerDisplayRegeneration(Text text)
    {
        text.Owner.SetActive(!CanPlayGame);
        text.Value = TotalRegenerationTimeUntilPlay.GetCountdownString();
    }

    public void RefreshUnlimitedEnergyDisplay(SceneObject marker) => marker.SetActive(UnlimitedActive);

    /// <summary>Looking them up makes an item that the catalogue lacks an error at the start.</summary>
    protected override void Established()
    {
        foreach (string item in (string[])[ShortItem, MediumItem, LongItem, NoEnergyItem]) GetVirtualItemInfo(item);
    }

    static bool IsEquipped(string item) => Root.HasItemEquipped(item, recursiveSearch: false);
    static VirtualItemInAppPurchase? PurchaseOf(string item) => Economy.GetItemIAP(GetVirtualItemInfo(item), item);
    static void Award(VirtualItemInfo? item) => item?.Gift(Root, overwrite: true, autoEquip: true, overrideDependency: false);
}
