namespace Blueline.Content;

/// <summary>The store, its popups, and the bar of currencies over all menus.</summary>
static class StoreFront
{
    public static void AddManagers(FrontEnd front)
    {
        front.AddManager(new FeaturedStoreController());
        front.AddManager(new SpecialOfferController { OfferInfo = SpecialOffers.All() });
    }

    public static void AddScreens(FrontEnd front)
    {
        var store = StoreScreen.Add(front);
        PurchaseScreens.Add(front, store);
        BuildingScreens.Add(front, store);
        ArenaScreen.Add(front);
        SpecialOfferScreen.Add(front);
        EnergyShopScreen.Add(front);
        PacksFront.AddScreens(front);
        StoreScreen.AddTabs(front, store);
        CurrencyBar.Add(front, store);
        front.Get<GameModeController>().Overlay = front.Get<CurrencyOverlay>();
    }
}
