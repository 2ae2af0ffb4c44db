using Blueline.Tools;
using Nimbar.Economy;

namespace Blueline.Bench;

/// <summary>
/// How he uses all that his club earns: he builds, renews contracts, sells whom he can spare, promotes the weakest of his line
/// and spends the rest on packs.
/// </summary>
sealed class ClubOwner(Sitting sitting)
{
    /// <summary>So many does he keep: a line, and somebody for whoever is injured.</summary>
    const int Skaters = 6, Goalies = 2;

    static FranchiseTeamManager Manager => FranchiseTeamManager.Instance!;
    static Franchise Club => Manager.GetFranchise();
    static EconomyController Economy => EconomyController.Instance!;

    public void UseEarnings()
    {
        Build();
        BuyPacks();
        KeepBest();
        Promote();
    }

    static void Build()
    {
        if (Economy.IsUndeliveredItemInArenaStore()) return;
        var next = Economy.ArenaGroups.SelectMany(VirtualItemInfoCollection.GetVirtualItemInfoGroup).OfType<VirtualItemInfo>()
            .Where(building => !InventoryCollection.Root!.HasItem(building.ID)).MinBy(building => building.PurchaseCurrency.Amount);
        if (next is not null && Economy.CanBuyItem(next)) Economy.BeginBuilding(next.ID);
    }

    /// <summary>The best for his pucks that the store lets him have, and Bronze packs for his cash.</summary>
    void BuyPacks()
    {
        FrontEndScripts.Find<Store>().TargetTab = Store.Tab.Players;
        sitting.Open(MenuNames.Store);
        var shelf = FrontEndScripts.Find<StorePlayers>();
        BuyAll(shelf.PlayerPackGold.Button!.Interactable ? shelf.PlayerPackGold : shelf.PlayerPackSilver);
        BuyAll(shelf.PlayerPackBronze);
        sitting.Open(MenuNames.FranchiseHub);
    }

    void BuyAll(StorePlayers.PlayerPackBase pack)
    {
        while (pack.Button!.Interactable && pack.CanBuy)
        {
            pack.OnBuyButtonClick();
            sitting.Settle();
            KeepBest();
        }
    }

    /// <summary>Those whom he keeps stay under contract.</summary>
    static void KeepBest()
    {
        var players = Club.Squad.Concat(Club.Cards).OrderByDescending(card => card.Overall)
            .ToLookup(card => card.Position.IsGoalie());
        List<PlayerCard> kept = [.. players[false].Take(Skaters), .. players[true].Take(Goalies)];
        foreach (var card in kept.Where(card => card.IsOutOfContract())) Renew(card);
        ClubManager.FieldBestCards();
        foreach (var card in Club.Cards.Except(kept).ToList()) Manager.SellPlayer(card);
    }

    static void Renew(PlayerCard card)
    {
        var contracts = Economy.GetContractsCurrency()!;
        var offer = card.GetContractRenewalInfo();
        if (contracts.Balance < offer.Cost) contracts.CurrencyExchanges.First()!.Buy();
        if (Economy.BuyItem(offer.VItem)) card.Contracts = offer.Seasons;
    }

    static void Promote()
    {
        while (Club.Squad.Where(card => card.GetQualityUpgradeInfo().VItem is not null).MinBy(card => card.Overall) is { } weakest
            && Economy.BuyItem(weakest.GetQualityUpgradeInfo().VItem))
        {
            weakest.Promote();
        }
        Club.Squad.RecalculateAverages();
        Club.Save();
    }
}
