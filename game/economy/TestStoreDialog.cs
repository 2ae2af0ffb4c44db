using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Asks once before the test store sells something, and says that no money changes hands.</summary>
public sealed class TestStoreDialog : Component
{
    public required SceneObject Panel;
    public required Text Goods, Price;
    public required Button Buy, Cancel;

    public static string NameOf(InAppPurchase purchase) => Localisation.Get($"Products/{purchase.ID}");

    public void Show(InAppPurchase? purchase)
    {
        Panel.SetActive(purchase is not null);
        if (purchase is null) return;
        // A custom product's ID is its maker's own, and has no text.
        Goods.Value = purchase is CustomInAppPurchase ? purchase.ID : NameOf(purchase);
        Price.Value = purchase.Price ?? "";
    }

    protected override void Created()
    {
        Listen(TestStoreQuestion.OnChanged, Show);
        Listen(Buy.OnClick, () => TestStoreQuestion.Answer(buy: true));
        Listen(Cancel.OnClick, () => TestStoreQuestion.Answer(buy: false));
    }

    protected override void Step()
    {
        if (Panel.ActiveSelf && BackKey.Take()) Cancel.Click();
    }
}
