/*
 * Offers the season's two star bundles and turns a purchase into stars, and then into rewards.
 * Enabling the popup writes the texts and hides a bundle whose limit is reached. A button leads
 * through Ask to the confirm popup, which holds BuySmall or BuyLarge as its action, and both end
 * in Buy. A bundle pays out a currency, which SeasonPassController exchanges for stars of the
 * running season.
 */
using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Sells the season's stars in two bundles, each only to a player who is below its limit.</summary>
public sealed class ArcadeSeasonLevelsPurchasePopup : ArcadeSeasonPopup
{
    public const string kSmallBonusLevelLimitName = "seasonLevelSmallLimit", kLargeBonusLevelLimitName = "seasonLevelLargeLimit";

    const int DefaultSmallLimit = 20, DefaultLargeLimit = 5;
    const string StarPicture = "Seasons/star";

    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required PurchaseConfirmPopup PurchaseConfirmPopup;
    public required SceneObject SmallBonusBox, LargeBonusBox;

    /// <summary>Each starts out holding the name of its term, which takes the number of stars.</summary>
    public required Text SmallBonusGivenText, LargeBonusGivenText;
    public required Text SmallBonusCostText, LargeBonusCostText;

    string _smallBonusTerm = "", _largeBonusTerm = "";

    public static int SmallBonusLevelLimit => KeyValues.GetKeyValue(kSmallBonusLevelLimitName, DefaultSmallLimit);
    public static int LargeBonusLevelLimit => KeyValues.GetKeyValue(kLargeBonusLevelLimitName, DefaultLargeLimit);

    // What the buttons do.
    public void AskForSmall() => Ask(Seasons.SmallBonusExchange!, SmallBonusGivenText, BuySmall);
    public void AskForLarge() => Ask(Seasons.LargeBonusExchange!, LargeBonusGivenText, BuyLarge);

    public void BuySmall() => Buy(Seasons.SmallBonusExchange!);
    public void BuyLarge() => Buy(Seasons.LargeBonusExchange!);

    protected override void Created()
    {
        // Describe overwrites these texts, so the terms are taken here first; without them a
        // second showing would format an already finished sentence.
        _smallBonusTerm = SmallBonusGivenText.Value;
        _largeBonusTerm = LargeBonusGivenText.Value;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Describe(Seasons.SmallBonusExchange!, _smallBonusTerm, SmallBonusGivenText, SmallBonusCostText);
        Describe(Seasons.LargeBonusExchange!, _largeBonusTerm, LargeBonusGivenText, LargeBonusCostText);
        // A player without a progress record counts as having 0 stars. The limit itself is
        // excluded: with a small limit of 20, the box shows at 19 stars and is gone at 20.
        int stars = SeasonProgressData?.RewardStarsEarned ?? 0;
        SmallBonusBox.SetActive(stars < SmallBonusLevelLimit);
        LargeBonusBox.SetActive(stars < LargeBonusLevelLimit);
    }

    static void Describe(CurrencyExchange bundle, string term, Text given, Text cost)
    {
        given.Value = Localisation.Format(term, bundle.GivenCurrency.Amount.GetLocalisedString());
        cost.Value = EconomyController.Instance!.GetCostColoredCurrencyAmountString(bundle.TakenCurrency);
    }

    void Ask(CurrencyExchange bundle, Text given, Action buy)
    {
        // The season is held from the moment of asking, so the condition below stays tied to it
        // even if another one starts meanwhile. With no season it is false.
        var season = Seasons.CurrentSeasonPassEntry;
        PurchaseConfirmPopup.Ask(new PurchaseConfirmPopup.Purchase(bundle.ID, given.Value,
            SeasonPassController.LoadSprite(StarPicture), bundle.TakenCurrency,
            () => season is { InProgress: true }, buy));
    }

    void Buy(CurrencyExchange bundle)
    {
        StoreAction(StoreActionType.TapOnItem, bundle.ID, "");
        if (!bundle.Buy())
        {
            StoreAction(StoreActionType.PurchaseFailed, bundle.ID, "");
            CannotAffordPurchasePopup.Show(bundle.TakenCurrency.Currency!);
            return;
        }
        StoreAction(StoreActionType.PurchaseCompleted, bundle.ID, "");
        MenuNavigation.ClosePopup();
        // The bundle's currency has to become stars before the claim, which looks only at levels
        // that the stars reach. If the controller's balance listener has already converted it, the
        // balance is 0 and this does nothing.
        Seasons.CheckForBonusLevelPurchases();
        ClaimWhatWaits(CurrencyReceivedPopup);
    }
}
