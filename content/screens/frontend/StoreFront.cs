namespace Blueline.Content;

/// <summary>The store, its popups, and the bar of currencies over all menus.</summary>
static class StoreFront
{
    public static void AddScreens(FrontEnd front)
    {
        var store = StoreScreen.Add(front);
        PurchaseScreens.Add(front, store);
        BuildingScreens.Add(front, store);
        EnergyShopScreen.Add(front);
        PacksFront.AddScreens(front);
        StoreScreen.AddTabs(front, store);
        CurrencyBar.Add(front, store);
        front.Get<GameModeController>().Overlay = front.Get<CurrencyOverlay>();
    }
}
