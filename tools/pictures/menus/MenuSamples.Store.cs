using Blueline.Tools;
using Nimbar.Economy;

namespace Blueline.Pictures;

// The store and all that is asked or said on the way to a purchase.
public static partial class MenuSamples
{
    const string Building = "stadium_02";

    public static void StorePucks(ScreenStage stage) => OpenStore(stage, Store.Tab.Pucks);
    public static void StoreCash(ScreenStage stage) => OpenStore(stage, Store.Tab.Cash);
    public static void StoreEnergy(ScreenStage stage) => OpenStore(stage, Store.Tab.Energy);
    public static void StoreContracts(ScreenStage stage) => OpenStore(stage, Store.Tab.Contracts);
    public static void StoreTraining(ScreenStage stage) => OpenStore(stage, Store.Tab.Training);
    public static void StoreMedical(ScreenStage stage) => OpenStore(stage, Store.Tab.Medical);
    public static void StoreFeatured(ScreenStage stage) => OpenStore(stage, Store.Tab.Featured);
    public static void ArenaStadiums(ScreenStage stage) => OpenArena(stage, StoreArena.Tab.Arenas);
    public static void ArenaScreens(ScreenStage stage) => OpenArena(stage, StoreArena.Tab.Screens);
    public static void ArenaShops(ScreenStage stage) => OpenArena(stage, StoreArena.Tab.Shops);
    public static void ShardsInfo(ScreenStage stage) => stage.Open("ShardsInfo");
    public static void CannotAffordArena(ScreenStage stage) => stage.Open<CannotAffordPurchaseArenaPopup>();

    public static void SpecialOffer(ScreenStage stage)
    {
        stage.Start(StoreScripts.EarnOffer);
        stage.Open<SpecialOfferPopup>();
    }

    public static void HubWithOffer(ScreenStage stage) => stage.Start(() =>
    {
        StoreScripts.EarnOffer();
        SpecialOfferController.Instance!.TriggerOffer();
    });

    public static void PleaseWait(ScreenStage stage)
    {
        StorePucks(stage);
        stage.Open("PleaseWait");
    }

    public static void EnergyShop(ScreenStage stage)
    {
        StoreEnergy(stage);
        stage.Open<EnergyShopPopup>();
    }

    public static void PurchaseConfirm(ScreenStage stage)
    {
        StoreCash(stage);
        stage.Find<StoreCurrencyExchange>().Buy(0);
    }

    public static void CannotAfford(ScreenStage stage)
    {
        StoreCash(stage);
        stage.Find<StoreCurrencyExchange>().Buy(2);
    }

    public static void Received(ScreenStage stage)
    {
        StoreCash(stage);
        var popup = stage.Find<CurrencyReceivedPopup>();
        popup.Show(CurrencyCollection.GetCurrency(CurrencyNames.Cash), 5500);
        popup.Show([new SeasonCompositeReward(SeasonRewardExchange.RewardTypes.Character, SubTypeID: 1, default,
            RewardAmount: 12)]);
        popup.ShowEnergyItem(EconomyController.Instance!.GetVirtualItemInfo(EnergyController.LongItem));
    }

    public static void BuildingConfirm(ScreenStage stage)
    {
        stage.Start(() => EconomyController.Instance!.GetArenaCurrency()!.AwardCurrency(100, applyMultiplier: false));
        stage.Find<ArenaPurchaseConfirmPopup>().VirtualItemName = Building;
        stage.Open<ArenaPurchaseConfirmPopup>();
    }

    public static void BuildingInProgress(ScreenStage stage)
    {
        BuildingConfirm(stage);
        stage.Find<ArenaPurchaseConfirmPopup>().ConfirmButton();
        stage.Open<BuildingAlreadyInProgressPopup>();
    }

    public static void BuildingComplete(ScreenStage stage)
    {
        BuildingInProgress(stage);
        stage.Find<BuildingAlreadyInProgressPopup>().OnButtonRushBuy();
    }

    static void OpenArena(ScreenStage stage, StoreArena.Tab tab)
    {
        stage.Start(() =>
        {
            StoreScripts.Build("stadium_02", "jumbotron_01", "shop_01");
            EconomyController.Instance!.GetArenaCurrency()!.AwardCurrency(120, applyMultiplier: false);
            EconomyController.Instance.BuyItem("stadium_03");
        });
        stage.Find<StoreArena>().TargetTab = tab;
        stage.Open(MenuNames.StoreArena);
    }

    static void OpenStore(ScreenStage stage, Store.Tab tab)
    {
        stage.Start(() =>
        {
            EnergyController.Instance!.Currency.DeductCurrency(7);
            for (int win = 0; win < 20; win++) UserStatsAccessor.MatchCompleted(won: true);
        });
        stage.Find<Store>().TargetTab = tab;
        stage.Open(MenuNames.Store);
    }
}
