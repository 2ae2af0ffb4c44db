using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Sells the elite pass, plain or with stars.</summary>
public sealed class ArcadeSeasonPassPurchasePopup : ArcadeSeasonPopup
{
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required ArcadeSeasonPassReceivedPopup SeasonPassReceivedPopup;

    /// <summary>The two prices.</summary>
    public required Text SeasonPassText, SeasonPassPlusText;

    static EconomyController Economy => EconomyController.Instance!;

    public void BuyElitePass() => Buy(Seasons.SeasonPassVItemInfo, isPlus: false);
    public void BuyElitePlusPass() => Buy(Seasons.SeasonPassPlusVItemInfo, isPlus: true);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        SeasonPassText.Value = PriceOf(Seasons.SeasonPassVItemInfo);
        SeasonPassPlusText.Value = PriceOf(Seasons.SeasonPassPlusVItemInfo);
    }

    static string PriceOf(VirtualItemInfo pass) =>
        Economy.GetCostColoredCurrencyAmountString(pass.PurchaseCurrency.Currency!, pass.PurchaseCurrency.Amount);

    void Buy(VirtualItemInfo pass, bool isPlus)
    {
        if (!pass.CanBuy(InventoryCollection.Root!))
        {
            StoreAction(StoreActionType.PurchaseFailed, pass.ID, "");
            CannotAffordPurchasePopup.Show(pass.PurchaseCurrency.Currency!);
            return;
        }
        StoreAction(StoreActionType.TapOnItem, pass.ID, "");
        if (!Economy.BuyItem(pass))
        {
            var message = MenuNavigation.GenericErrorPopup;
            message.SetMessage(isPlus ? "Non I2 - Failed to buy season pass plus" : "Non I2 - Failed to buy season pass");
            MenuNavigation.PopupShow(message.Owner);
            return;
        }
        StoreAction(StoreActionType.PurchaseCompleted, pass.ID, "");
        MenuNavigation.ClosePopup();
        SeasonPassReceivedPopup.SeasonPassEntry = SeasonPassEntry;
        SeasonPassReceivedPopup.SeasonPassPlusObject.SetActive(isPlus);
        MenuNavigation.PopupShow(SeasonPassReceivedPopup.Owner);
    }
}
