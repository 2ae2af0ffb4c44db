using static ZazovaZido.SpecialOffer;

namespace Blueline.Content;

/// <summary>The special offers, in the order in which they are made. The catalogue has their goods and their timing.</summary>
static class SpecialOffers
{
    public static List<SpecialOffer> All() =>
    [
        Named("specialPack01", OfferCondition.UnpaidOnly),
        Named("specialPack02", OfferCondition.PaidOnly),
        Named("specialPack03", OfferCondition.UnpaidOnly, unlessSeen: "specialPack02"),
        Named("specialPack04", OfferCondition.None),
    ];

    static SpecialOffer Named(string id, OfferCondition condition, string unlessSeen = "") => new()
    {
        UniqueId = id, OfferType = condition, UnlessSeenId = unlessSeen, VirtualItemName = id, ItemIAPName = id,
        RewardCashName = $"{id}Cash", RewardPucksName = $"{id}Pucks", RewardPackName = $"{id}Pack",
        DurationKey = $"{id}Length", DaysSinceInstallKey = $"{id}Days", MatchesPlayedKey = $"{id}Matches",
        TimeSincePreviousOffer = $"{id}Gap",
    };
}
