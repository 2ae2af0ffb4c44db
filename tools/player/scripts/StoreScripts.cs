using Nimbar.Economy;

namespace Blueline.Tools;

/// <summary>Prepares what a profile finds in the stores, for tests, pictures and the bench.</summary>
public static class StoreScripts
{
    const int MatchesForFirstOffer = 12, PurseInCents = 100_000;

    static SpecialOfferController Offers => SpecialOfferController.Instance!;

    /// <summary>The player has had all special offers, so that none comes up unasked.</summary>
    public static void SkipOffers()
    {
        Offers.SaveData.CompletedOfferIds = [.. Offers.OfferInfo.Select(offer => offer.UniqueId)];
        Offers.Save();
    }

    /// <summary>He has had none, and has played enough for the first.</summary>
    public static void EarnOffer()
    {
        Offers.SaveData.CompletedOfferIds = [];
        Offers.Save();
        while (UserStatsAccessor.MatchesCompleted < MatchesForFirstOffer) UserStatsAccessor.MatchCompleted(won: true);
    }

    /// <summary>He has play money for whatever the test store sells.</summary>
    public static void FillPurse() => TestStoreQuestion.PlayMoney!.AwardCurrency(PurseInCents, applyMultiplier: false);

    /// <summary>These buildings stand, for nothing.</summary>
    public static void Build(params string[] itemIds)
    {
        var economy = EconomyController.Instance!;
        foreach (string itemId in itemIds)
        {
            economy.GetArenaCurrency()!.AwardCurrency(
                economy.GetVirtualItemInfo(itemId).PurchaseCurrency.Amount, applyMultiplier: false);
            economy.BuyItem(itemId);
            economy.GetVirtualItem(itemId)!.ForceDelivery();
        }
    }
}
