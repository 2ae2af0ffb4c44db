/*
 * Shows and sells the featured character and the two season passes. RefreshLastSeasonPlayer has
 * the controller choose somebody when needed and fills the card, while RefreshSeasonPass shows the
 * passes only until the elite track is unlocked. A character bought with pucks is delivered here
 * at once; one bought with money is delivered by the controller when the platform's store reports
 * success. Both ways end in OnFeaturedPlayerDelivered, which leads to the upgrade screen.
 */
using Nimbar.Economy;
using static Nimbar.Economy.Currency;
using static ZazovaZido.FeaturedStoreController;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

// What the seasons bring to the tab: a character of the last one, and the passes of this one.
public sealed partial class StoreFeatured
{
    public required MenuController MenuController;
    public required SceneObject LastSeasonPlayerButton, SeasonPassButton, SeasonPassPlusButton;
    public required ArcadeCharacterCard LastSeasonCharacterCard;
    public required Text LastSeasonInfo, LastSeasonPlayerPrice, SeasonPassCostText, SeasonPassPlusCostText;
    public required Text[] SeasonRemainingTimes;
    /// <summary>
    /// Without this screen the levels are still given, but no ceremony follows.
    /// </summary>
    public ArcadePlayerUpgrade? ArcadePlayerUpgrade;
    public ArcadeSeasonPassReceivedPopup? SeasonPassReceivedPopup;

    static SeasonPassController Seasons => SeasonPassController.Instance!;
    static VirtualItemInfo PlayerItem => Economy.GetVirtualItemInfo(kPlayerPurchaseName);
    static InAppPurchase? PlayerPurchase => Economy.GetItemIAP(PlayerItem, kPlayerPurchaseName);

    public void BuyLastSeasonPlayer()
    {
        if (Featured.FeaturedPlayerUnlockID <= 0) return;
        StoreAction(StoreActionType.TapOnItem, kPlayerPurchaseName, "");
        // Must come before either way of paying, because delivery goes to whoever was ordered,
        // even if the featured character has changed by then.
        Featured.OrderFeaturedPlayer();
        if (Featured.IsFeaturedPlayerSoldForMoney)
        {
            // Buy only starts the purchase here; the levels follow from the controller's
            // OnBuySuccess, so nothing is delivered in this branch.
            MenuController.ShowEconomyWaitingPopup(true);
            if (!Economy.Buy(PlayerPurchase)) MenuController.ShowCannotConnectToStorePopup();
            return;
        }
        // Worked out before delivery, which raises the level and clears the featured character,
        // both of which the price depends on.
        var price = GeneratePlayerCurrency();
        bool bought = Economy.BuyItemVariable(PlayerItem, (int)price.Amount);
        Conclude(kPlayerPurchaseName, bought, price);
        if (bought) Featured.DeliverFeaturedPlayer();
    }

    public void BuyElitePass() => BuyPass(Seasons.SeasonPassVItemInfo, isPlus: false);
    public void BuyElitePlusPass() => BuyPass(Seasons.SeasonPassPlusVItemInfo, isPlus: true);

    /// <summary>Whoever owns the character pays for the levels that are new to him.</summary>
    static CurrencyPair GeneratePlayerCurrency()
    {
        var price = PlayerItem.PurchaseCurrency;
        // Nobody featured counts as level 0, so the price can be worked out even while the button
        // is hidden.
        int level = Collection.GetCollectionPlayerFromID(Featured.FeaturedPlayerUnlockID)?.ArcadeAttributes.Level ?? 0;
        // The item's minimum is the price of one level: at 100 a level, a character at level 3
        // costs 100 * (5 - 3) = 200, and one at level 0 costs 500.
        return new(price.Currency, price.VariableAmountRange.Minimum * (kFeaturedCharacterLevel - level));
    }

    static string PriceOf(VirtualItemInfo item) => Economy.GetCostColoredCurrencyAmountString(item.PurchaseCurrency);

    void BuyPass(VirtualItemInfo pass, bool isPlus)
    {
        // Checked first, so that a lack of currency gets its own message. If Pay then answers
        // false, nothing more is shown.
        if (!Economy.CanBuyItem(pass)) CannotAffordPurchasePopup.Show(pass.PurchaseCurrency.Currency!);
        else if (ArcadeSeasonPassPurchasePopup.Pay(pass, isPlus, MenuNavigation))
            SeasonPassReceivedPopup?.Show(Seasons.CurrentSeasonPassEntry, isPlus);
    }

    void OnSeasonChange(SeasonPassEntry? oldSeason, SeasonPassEntry? newSeason)
    {
        RefreshLastSeasonPlayer();
        RefreshSeasonPass();
    }

    /// <summary>
    /// Runs over several frames, as it may have to wait for a popup to close.
    /// </summary>
    void OnFeaturedPlayerDelivered(HockeyPlayerData before) => Run(GotoFeaturedPlayerUpgrade(before));

    /// <summary>
    /// The copy from before the purchase is passed along because the collection already holds the
    /// raised character, and the ceremony needs the old state.
    /// </summary>
    IEnumerator<Wait> GotoFeaturedPlayerUpgrade(HockeyPlayerData before)
    {
        // The ceremony would play behind the store's message.
        while (MenuNavigation.ShownPopup is not null) yield return Wait.NextFrame;
        if (ArcadePlayerUpgrade is null) yield break;
        // The selection and the forced upgrade are set before navigating, so that the screen finds
        // them when it opens.
        Collection.SelectedPlayerID = before.PlayerId;
        ArcadePlayerUpgrade.SetForceShowPlayerUpgrade(before);
        MenuNavigation.NavigateForward(ArcadePlayerUpgrade.Owner);
    }

    void RefreshLastSeasonPlayer()
    {
        int playerId = Featured.FeaturedPlayerUnlockID;
        bool isOutdated = Featured.FeaturedPlayerSeasonID == ""
            || (Seasons.LastSeasonPassEntry is { } last && last.SafeID != Featured.FeaturedPlayerSeasonID);
        // When it finds somebody, this saves, which raises OnDataChange and redraws the offers and
        // prices before the card below is filled. An answer of 0 hides the button.
        if (playerId <= 0 || isOutdated) playerId = Featured.GenerateFeaturedPlayerID();

        var character = playerId > 0 ? Collection.GetCollectionPlayerFromID(playerId) : null;
        LastSeasonPlayerButton.SetActive(character is not null);
        if (character is null) return;
        LastSeasonCharacterCard.SetText(character.FirstName);
        LastSeasonCharacterCard.SetPortrait(character.UniqueName);
        LastSeasonCharacterCard.SetRarity(character.ArcadeAttributes.Rarity);
        // The card shows the level that is sold, not the one that the character has now.
        LastSeasonCharacterCard.SetLevel(kFeaturedCharacterLevel);
        LastSeasonCharacterCard.SetEnabled(true);
        LastSeasonInfo.Value =
            Localisation.Format("ArcadeStore/GetCharacterInstantly", character.FirstName, kFeaturedCharacterLevel);
        RefreshPlayerPrice();
    }

    /// <summary>
    /// Also called by RefreshPrices on each change of balance, since the colour of a puck price
    /// depends on what the player can afford.
    /// </summary>
    void RefreshPlayerPrice() => LastSeasonPlayerPrice.Value = Featured.IsFeaturedPlayerSoldForMoney
        ? PlayerPurchase.GetLocalisedPrice()
        : Economy.GetCostColoredCurrencyAmountString(GeneratePlayerCurrency());

    void RefreshSeasonPass()
    {
        // Without progress data for a current season the pattern fails, and neither pass is shown.
        bool forSale = Seasons.CurrentSeasonProgressData is { EliteTrackUnlocked: false };
        SeasonPassButton.SetActive(forSale);
        SeasonPassPlusButton.SetActive(forSale && Seasons.OffersSeasonPassPlus);
        SeasonPassCostText.Value = PriceOf(Seasons.SeasonPassVItemInfo);
        SeasonPassPlusCostText.Value = PriceOf(Seasons.SeasonPassPlusVItemInfo);
    }
}
