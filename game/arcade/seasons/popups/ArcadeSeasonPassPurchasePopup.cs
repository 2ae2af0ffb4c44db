/*
 * Sells the elite pass and the pass plus, from the question to the welcome. The Ask methods hand
 * the confirm popup a purchase whose action is the matching Buy method; that checks the price,
 * pays through Pay and opens the received popup. Buying only puts the pass into the inventory:
 * SeasonPassController consumes it in its own Step, unlocks the elite track and adds the stars of
 * the plus.
 */
using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Sells the elite pass, plain or, while they are of use, with stars.</summary>
public sealed class ArcadeSeasonPassPurchasePopup : ArcadeSeasonPopup
{
    const string PassPicture = "Seasons/elite_pass";

    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required ArcadeSeasonPassReceivedPopup SeasonPassReceivedPopup;
    public required PurchaseConfirmPopup PurchaseConfirmPopup;
    public required SceneObject SeasonPassPlusBox;

    /// <summary>The two prices.</summary>
    public required Text SeasonPassText, SeasonPassPlusText;

    static EconomyController Economy => EconomyController.Instance!;

    // What the buttons do.
    public void AskForElitePass() => PurchaseConfirmPopup.Ask(PurchaseOf(Seasons.SeasonPassVItemInfo, BuyElitePass));
    public void AskForElitePlusPass() => PurchaseConfirmPopup.Ask(PurchaseOf(Seasons.SeasonPassPlusVItemInfo, BuyElitePlusPass));

    public void BuyElitePass() => Buy(Seasons.SeasonPassVItemInfo, isPlus: false);
    public void BuyElitePlusPass() => Buy(Seasons.SeasonPassPlusVItemInfo, isPlus: true);

    /// <summary>A pass, to be asked about while its season runs.</summary>
    public static PurchaseConfirmPopup.Purchase PurchaseOf(VirtualItemInfo pass, Action buy)
    {
        // The condition reads InProgress anew at each call, but of the entry held here, so a later
        // season can't make an old question valid.
        var season = Seasons.CurrentSeasonPassEntry;
        return new(pass.ID, Localisation.Get($"Products/{pass.ID}"), SeasonPassController.LoadSprite(PassPicture),
            pass.PurchaseCurrency, () => season is { InProgress: true }, buy);
    }

    /// <summary>Buys a pass that the player can afford, and tells him if that fails.</summary>
    public static bool Pay(VirtualItemInfo pass, bool isPlus, MenuNavigation navigation)
    {
        StoreAction(StoreActionType.TapOnItem, pass.ID, "");
        if (Economy.BuyItem(pass))
        {
            StoreAction(StoreActionType.PurchaseCompleted, pass.ID, "");
            return true;
        }
        // Only a failed BuyItem gets here, so the message is a general one; Buy deals with a price
        // that is too high before it calls Pay. The caller must stop on false.
        var message = navigation.GenericErrorPopup;
        message.SetMessage(isPlus ? "Non I2 - Failed to buy season pass plus" : "Non I2 - Failed to buy season pass");
        navigation.PopupShow(message.Owner);
        return false;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        SeasonPassText.Value = PriceOf(Seasons.SeasonPassVItemInfo);
        SeasonPassPlusText.Value = PriceOf(Seasons.SeasonPassPlusVItemInfo);
        // Without a running season there is no progress to compare, which makes the offer false
        // and hides the box.
        SeasonPassPlusBox.SetActive(Seasons.OffersSeasonPassPlus);
    }

    /// <summary>The offer goes with its season.</summary>
    protected override void Step()
    {
        // A popup without a season doesn't match the pattern and stays open. ClosePopup isn't told
        // which popup to close, so this one must be the one shown, or another, such as the confirm
        // popup, could be closed instead.
        if (SeasonPassEntry is { InProgress: false } && MenuNavigation.ShownPopup == Owner) MenuNavigation.ClosePopup();
    }

    static string PriceOf(VirtualItemInfo pass) => Economy.GetCostColoredCurrencyAmountString(pass.PurchaseCurrency);

    void Buy(VirtualItemInfo pass, bool isPlus)
    {
        if (!pass.CanBuy(InventoryCollection.Root!))
        {
            StoreAction(StoreActionType.PurchaseFailed, pass.ID, "");
            CannotAffordPurchasePopup.Show(pass.PurchaseCurrency.Currency!);
            return;
        }
        if (!Pay(pass, isPlus, MenuNavigation)) return;
        MenuNavigation.ClosePopup();
        // Rewards on the elite track are not claimed here but when the player continues from the
        // received popup.
        SeasonPassReceivedPopup.Show(SeasonPassEntry, isPlus);
    }
}
