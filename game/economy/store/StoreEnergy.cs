/*
 * Refresh runs at once when the tab is shown and then each second, and redraws the tab from what
 * EnergyController says, so charge, prices and adverts stay current without events. A refill goes
 * through two steps: AskForRefill opens the confirmation popup, and that is handed
 * OnBuyRefillPressed to make the purchase. Unlimited energy is bought through MenuController, and
 * adverts through EnergyController, whose reward comes back as an event.
 */
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The tab that sells a refill and some hours of unlimited energy, and gives energy for an advert.</summary>
public sealed class StoreEnergy : Component
{
    public const string kAdLocation = "EnergyStore";

    const float RefreshSeconds = 1;

    public required MenuController MenuController;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required PurchaseConfirmPopup PurchaseConfirmPopup;
    public required Text MediumInfiniteEnergyDuration, MediumInfiniteEnergyPrice, RefillPrice, CostExplained;
    public required Button RefillButton, BuyInfiniteEnergyButton;
    public SceneObject? DisabledRefillObject, DisabledInfiniteEnergyObject;
    public SceneObject[] EnergyFullObjects = [];

    /// <summary>The offer of an advert and its three looks, where the game shows any.</summary>
    public Button? WatchAdButton;
    public SceneObject? DisabledObject, WatchAdObject, FetchingAdObject;

    static EnergyController Energy => EnergyController.Instance!;

    public void Refresh()
    {
        bool full = Energy.FullyCharged;
        RefreshAdvert(full);
        CostExplained.Value = Energy.ExplainCost();
        RefillButton.Interactable = !full;
        DisabledRefillObject?.SetActive(full);
        // Without a refill price the text keeps its last value.
        if (Energy.RefillPrice is { } price)
            RefillPrice.Value = EconomyController.Instance!.GetCostColoredCurrencyAmountString(price);

        MediumInfiniteEnergyDuration.Value =
            Localisation.Format("ArcadeStore/InfiniteEnergy", Energy.UnlimitedMediumDurationHours);
        MediumInfiniteEnergyPrice.Value = Energy.UnlimitedMediumPrice;

        // Its hours would pass while his matches cost nothing anyway.
        BuyInfiniteEnergyButton.Interactable = !Energy.NextGameIsEnergyFree();
        DisabledInfiniteEnergyObject?.SetActive(Energy.UnlimitedActive);
        foreach (var mark in EnergyFullObjects) mark.SetActive(full);
    }

    public void OnWatchVideoPressed()
    {
        // The button shows what the last refresh found, up to a second ago, so availability is
        // asked again before an advert is started.
        if (Energy.IsAdAvailable) Energy.ShowRewardedAd(kAdLocation);
    }

    /// <summary>What the refill's button does.</summary>
    public void AskForRefill()
    {
        if (Energy.RefillExchange is not { } refill) return;
        // The condition is passed as a lambda, so it reads the charge when the popup calls it and
        // not when the popup opens. Energy may have filled up in between, and a refill would then
        // be wasted.
        PurchaseConfirmPopup.Ask(new PurchaseConfirmPopup.Purchase(refill.ID, refill.GivenCurrency.Amount.GetLocalisedString(),
            MenuAssetReferences.Instance.GetCurrencyIcon(refill.GivenCurrencyObject.ID), refill.TakenCurrency,
            () => !Energy.FullyCharged, OnBuyRefillPressed));
    }

    /// <summary>The button is locked at once: a second press would pay again.</summary>
    public void OnBuyRefillPressed()
    {
        if (Energy.RefillExchange is not { } refill) return;
        Metrics.StoreAction(Metrics.StoreActionType.TapOnItem, nameof(Store.Tab.Energy), refill.ID);
        // The result decides which popup appears, and the same result is reported. Refresh comes
        // last, so that it reads the charge after the purchase and turns the refill button off if
        // energy is now full.
        bool bought = refill.Buy();
        if (bought) CurrencyReceivedPopup.ShowEnergyItemRefill();
        else CannotAffordPurchasePopup.Show(refill.TakenCurrency.Currency!);
        PurchaseConfirmPopup.Report(refill, bought);
        Refresh();
    }

    public void OnBuyMediumPressed() => MenuController.BuyUnlimitedEnergy(Energy.BuyMedium);

    /// <summary>
    /// The listening starts at creation and not when the tab is shown, which is why the handler has
    /// to check whether the tab is active.
    /// </summary>
    protected override void Created() => Listen(AdvertisementPlacement.RewardGivenEvent, OnAdvertRewardGiven);
    protected override void WhenEnabled() => Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();

    /// <summary>
    /// Only announces the reward, and awards nothing itself. Rewards that aren't currency, or that
    /// arrive while the tab is inactive, get no popup here.
    /// </summary>
    void OnAdvertRewardGiven(AdvertisementPlacement placement, AdvertisementPlacement.AdRewardType type, string id, int amount)
    {
        if (ActiveAndEnabled && type == AdvertisementPlacement.AdRewardType.EconomyCurrency)
            CurrencyReceivedPopup.Show(CurrencyCollection.GetCurrency(id), amount);
    }

    /// <summary>
    /// With room for energy and an advert ready, the button works and the watch look shows. With
    /// room but no advert, the disabled and fetching looks show together. With full energy the
    /// button is off and the fetching look is hidden, whether or not an advert is ready.
    /// </summary>
    void RefreshAdvert(bool full)
    {
        bool available = Energy.IsAdAvailable;
        WatchAdButton?.Interactable = available && !full;
        DisabledObject?.SetActive(!available || full);
        FetchingAdObject?.SetActive(!available && !full);
        if (!full) WatchAdObject?.SetActive(available);
    }
}
