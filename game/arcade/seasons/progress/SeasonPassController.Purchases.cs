using Nimbar.Economy;

namespace ZazovaZido;

// Whoever sells a pass or bonus levels only puts them into the inventory. They take effect here, as soon as a season runs.
public sealed partial class SeasonPassController
{
    public const string kSeasonPassVItemName = "SeasonPass", kSeasonPassPlusVItemName = "SeasonPassPlus";
    public const string kSeasonPassVirtualItemSlot = "SeasonPasses-0", kSeasonPassConsumptionUnit = "seasons";
    public const string kSeasonPassPlusLevelBonusName = "seasonLevelBonusPassPlus";
    public const string kSeasonPassPlusLimitName = "seasonPassPlusLimit";
    public const string kSeasonLevelBonusCurrencyName = "SeasonLevelBonus";

    const int DefaultPassPlusStars = 25;

    InventorySlot? _seasonPassSlot;

    public VirtualItemInfo SeasonPassVItemInfo => VirtualItemInfoCollection.GetVirtualItemInfo(kSeasonPassVItemName);
    public VirtualItemInfo SeasonPassPlusVItemInfo => VirtualItemInfoCollection.GetVirtualItemInfo(kSeasonPassPlusVItemName);

    /// <summary>The stars that come with the pass plus.</summary>
    public int SeasonPassLevelBonus => KeyValues.GetKeyValue(kSeasonPassPlusLevelBonusName, DefaultPassPlusStars);

    /// <summary>The pass plus is only for players below its limit, to whom each of its stars is of use.</summary>
    public bool OffersSeasonPassPlus =>
        CurrentSeasonProgressData?.RewardStarsEarned < KeyValues.GetKeyValue(kSeasonPassPlusLimitName, int.MaxValue);

    /// <summary>Each unit of it becomes a star.</summary>
    public Currency SeasonLevelBonusCurrency => field ??= CurrencyCollection.GetCurrency(kSeasonLevelBonusCurrencyName);
    public CurrencyExchange? SmallBonusExchange => SeasonLevelBonusCurrency.GetCurrencyExchange(0);
    public CurrencyExchange? LargeBonusExchange => SeasonLevelBonusCurrency.GetCurrencyExchange(1);

    public void CheckForBonusLevelPurchases()
    {
        long stars = SeasonLevelBonusCurrency.Balance;
        if (stars <= 0 || CurrentSeasonProgressData is null) return;
        SeasonLevelBonusCurrency.DeductCurrency(stars);
        AddRewardStars(stars);
    }

    void OnLevelBonusChange(long balance, long change) => CheckForBonusLevelPurchases();

    void CheckForPassPurchase()
    {
        if (CurrentSeasonProgressData is null || InventoryCollection.Root is not { } root) return;
        _seasonPassSlot ??= root.Slots[kSeasonPassVirtualItemSlot];
        if (_seasonPassSlot?.CurrentItem is not { } pass) return;
        int stars = pass.Info == SeasonPassPlusVItemInfo ? SeasonPassLevelBonus : 0;
        if (root.ConsumeEquipped(kSeasonPassConsumptionUnit)) UnlockEliteTrack(stars);
    }

    void UnlockEliteTrack(int stars)
    {
        ChangeForGood(() =>
        {
            if (Data[CurrentSeasonPassEntry] is not { } progress) return;
            progress.EliteTrackUnlocked = true;
            progress.AddStars(stars);
        });
        EnergyController.Instance!.GiftRefill();
    }
}
