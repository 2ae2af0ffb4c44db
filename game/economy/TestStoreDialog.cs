using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>
/// Asks once before the test store sells something. It says that no money changes hands, and what play money there is.
/// </summary>
public sealed class TestStoreDialog : Component
{
    public required SceneObject Panel;
    public required Text Goods, Price, Purse;

    /// <summary>Of the price.</summary>
    public required Color AffordableColour, BeyondPurseColour;
    public required Button Buy, Cancel;

    public static string NameOf(InAppPurchase purchase) => Localisation.Get($"Products/{purchase.ID}");

    public void Show(InAppPurchase? purchase)
    {
        Panel.SetActive(purchase is not null);
        if (purchase is null) return;
        // A custom product's ID is its maker's own, and has no text.
        Goods.Value = purchase is CustomInAppPurchase ? purchase.ID : NameOf(purchase);
        Price.Value = purchase.GetLocalisedPrice();
        Purse.Owner.SetActive(TestStoreQuestion.PlayMoney is not null);
        if (TestStoreQuestion.PlayMoney is { } money) ShowPurse(money, purchase.IsWithinPurse());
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

    void ShowPurse(Currency money, bool suffices)
    {
        Price.Color = suffices ? AffordableColour : BeyondPurseColour;
        Purse.Value = Localisation.Format(suffices ? "TestStore/Purse" : "TestStore/PurseTooSmall",
            ToPrice(money.Balance), ToPrice(money.RegenerationAmount), ToPrice(money.RegenerationMaximum));
    }

    static string ToPrice(long cents) => PriceExtensions.ToDollars(cents).GetLocalisedPrice();
}
