using Nimbar.Economy;

namespace Blueline.Pictures;

// The screens that sell.
public static partial class Samples
{
    public static void TestStore(ScreenStage stage)
    {
        stage.Put(TestStoreScreen.Build()).Take(out TestStoreDialog dialog);
        dialog.Show(CurrencyCollection.GetCurrency("Pucks").GetInAppPurchase(1));
    }
}
