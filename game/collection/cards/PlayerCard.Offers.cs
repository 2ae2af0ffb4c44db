/*
 * Looks up what the club can buy for a card, and prices training. Each offer method picks the name
 * of a store item, by rarity where that matters, resolves it through Item, and packs it into a
 * small record with its cost and effect. A name that is null or empty gives an offer without an
 * item, at cost 0, so callers should judge by VItem and not by Cost. Nothing is spent until a
 * purchase is asked for. The economy controller must exist before any of these methods is called.
 */
using Nimbar.Economy;

namespace ZazovaZido;

// What can be bought for a card, and what it fetches.
public sealed partial class PlayerCard
{
    /// <summary>More seasons of contract.</summary>
    public sealed record ContractRenewalInfo(VirtualItemInfo? VItem, long Cost, int Seasons);

    /// <summary>The next rarity.</summary>
    public sealed record QualityUpgradeInfo(VirtualItemInfo? VItem, long Cost);

    /// <summary>Another name.</summary>
    public sealed record RenameInfo(VirtualItemInfo? VItem, long Cost);

    /// <summary>The cure of an injury, which costs more the longer that would last.</summary>
    public sealed record MedicalItemInfo(VirtualItemInfo? VItem, long Cost)
    {
        /// <summary>
        /// A missing item or currency makes the left side null, and a comparison with null is
        /// false; a balance equal to the cost is enough.
        /// </summary>
        public bool CanBuy() => VItem?.PurchaseCurrency.Currency?.Balance >= Cost;
        public bool Buy() => VItem?.BuyVariable((int)Cost, InventoryCollection.Root!, overwrite: false, autoEquip: true) ?? false;
    }

    const int Percent = 100, UsualTrainingCost = 50;

    static EconomyController Economy => EconomyController.Instance!;

    public static int GetTrainingPointsRequired(int currentAttribute)
    {
        if (IsAttributeMaxed(currentAttribute)) return PlayerData.MAXIMUM_ATTRIBUTE_VALUE;
        // The default of -1 tells a missing key from a configured cost of 0, which makes training
        // free.
        int cost = KeyValues.GetKeyValue(Economy.TrainingCostPerLevelName, -1);
        if (cost < 0) Log.Warning($"Can't find key-value pair for training cost, assuming {UsualTrainingCost}");
        // Multiplies before dividing, because a cost below 100 divided first would give 0. An
        // attribute of 61 at 50 per cent needs 61 * 50 / 100 = 30 points, rounded down.
        return currentAttribute * (cost < 0 ? UsualTrainingCost : cost) / Percent;
    }

    /// <summary>In training points: so many per cent of his rating for each step of his rarity.</summary>
    public int GetSalePrice() => (int)(Overall * (int)_rarity * KeyValues.GetKeyValue(Economy.SalePriceFactorName, 0) / Percent);

    public ContractRenewalInfo GetContractRenewalInfo()
    {
        var item = Item(_rarity switch
        {
            Rarity.Bronze => Economy.ContractsBronzeKey,
            Rarity.Silver => Economy.ContractsSilverKey,
            Rarity.Gold => Economy.ContractsGoldKey,
            Rarity.Legendary => Economy.ContractsLegendaryKey,
            _ => null,
        });
        return new(item, PriceOf(item), Seasons: EffectOf(item));
    }

    public MedicalItemInfo GetMedicalItem()
    {
        var item = Item(Economy.MedicalItemName);
        // An effect of 1 or more is the price for each match still to be missed: 20 with 3 matches
        // left costs 60. Otherwise the item's own price holds, however long the injury.
        return new(item, EffectOf(item) >= 1 ? EffectOf(item) * InjuredMatches : PriceOf(item));
    }

    public QualityUpgradeInfo GetQualityUpgradeInfo()
    {
        // The item is named after the rarity he would reach. Legendary and Initial have none, just
        // as Promote leaves those two unchanged.
        var item = Item(_rarity switch
        {
            Rarity.Common => Economy.PromoteToBronzeName,
            Rarity.Bronze => Economy.PromoteToSilverName,
            Rarity.Silver => Economy.PromoteToGoldName,
            Rarity.Gold => Economy.PromoteToLegendaryName,
            _ => null,
        });
        return new(item, PriceOf(item));
    }

    public RenameInfo GetRenameInfo()
    {
        var item = Item(Economy.RenameItemName);
        return new(item, PriceOf(item));
    }

    static VirtualItemInfo? Item(string? name) => string.IsNullOrEmpty(name) ? null : Economy.GetVirtualItemInfo(name);
    static long PriceOf(VirtualItemInfo? item) => item?.PurchaseCurrency.Amount ?? 0;
    static int EffectOf(VirtualItemInfo? item) => item?.GamePerformanceData?.FirstOrDefault() ?? 0;
}
