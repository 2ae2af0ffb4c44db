namespace ZazovaZido;

/// <summary>Sells a refill, and unlimited energy for three lengths of time.</summary>
public sealed class EnergyShopPopup : Component
{
    public const string kAdLocation = "EnergyShopPopup";

    const float RefreshSeconds = 1, UnavailableAlpha = 0.4f;

    public required MenuNavigation MenuNavigation;
    public required MenuController MenuController;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required PurchaseConfirmPopup PurchaseConfirmPopup;
    public required SceneObject TimerPanel;
    public required Text ShortInfiniteEnergyDuration, MediumInfiniteEnergyDuration, LongInfiniteEnergyDuration;
    public required Text ShortInfiniteEnergyPrice, MediumInfiniteEnergyPrice, LongInfiniteEnergyPrice;
    public required Text RefillsInTimerText, RefillPrice;

    /// <summary>Tells a newcomer that he needs none of this yet.</summary>
    public required Text FreeForNewcomer;
    public required Image RefillCurrencyIcon;
    public required Button RefillButton;
    public required Button[] InfiniteEnergyButtons;

    /// <summary>Says why no refill is sold.</summary>
    public required SceneObject FullMark;

    /// <summary>Offers energy for an advert.</summary>
    public required Button VideoButton;
    public CanvasGroup? VideoCanvasGroup;

    static EnergyController Energy => EnergyController.Instance!;

    public void Refresh()
    {
        RefreshVideoButton();
        RefreshInfiniteEnergyButtons();
        RefreshRefillButton();
        Energy.RefreshTimerDisplay(RefillsInTimerText);
        TimerPanel.SetActive(!Energy.CanPlayGame);
        FreeForNewcomer.Owner.SetActive(Energy.IsFreeForNewcomer);
        FreeForNewcomer.Value = Energy.ExplainCost();
    }

    public void RefreshVideoButton()
    {
        bool offered = !Energy.FullyCharged && Energy.IsAdAvailable;
        VideoButton.Interactable = offered;
        VideoCanvasGroup?.Alpha = offered ? 1 : UnavailableAlpha;
    }

    public void RefreshInfiniteEnergyButtons()
    {
        ShortInfiniteEnergyDuration.Value = ForHours(Energy.UnlimitedShortDurationHours);
        MediumInfiniteEnergyDuration.Value = ForHours(Energy.UnlimitedMediumDurationHours);
        LongInfiniteEnergyDuration.Value = ForHours(Energy.UnlimitedLongDurationHours);
        ShortInfiniteEnergyPrice.Value = Energy.UnlimitedShortPrice;
        MediumInfiniteEnergyPrice.Value = Energy.UnlimitedMediumPrice;
        LongInfiniteEnergyPrice.Value = Energy.UnlimitedLongPrice;
        foreach (var button in InfiniteEnergyButtons) button.Interactable = !Energy.NextGameIsEnergyFree();
    }

    public void RefreshRefillButton()
    {
        RefillButton.Interactable = !Energy.FullyCharged;
        FullMark.SetActive(Energy.FullyCharged);
        if (Energy.RefillPrice is not { Currency: { } currency } price) return;
        RefillPrice.Value = price.Amount.GetLocalisedString();
        RefillCurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(currency.ID);
    }

    public void OnWatchVideoPressed()
    {
        if (Energy.IsAdAvailable) Energy.ShowRewardedAd(kAdLocation);
    }

    public void OnBuyShortPressed() => MenuController.BuyUnlimitedEnergy(Energy.BuyShort);
    public void OnBuyMediumPressed() => MenuController.BuyUnlimitedEnergy(Energy.BuyMedium);
    public void OnBuyLongPressed() => MenuController.BuyUnlimitedEnergy(Energy.BuyLong);

    public void OnBuyRefillPressed()
    {
        if (Energy.FullyCharged || Energy.RefillExchange is not { } refill) return;
        if (refill.TakenCurrency.IsAffordable) PurchaseConfirmPopup.Ask(refill, () => !Energy.FullyCharged);
        else CannotAffordPurchasePopup.Show(refill.TakenCurrency.Currency!);
    }

    protected override void WhenEnabled() => Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();

    static string ForHours(int hours) => Localisation.Format("EnergyStore/ForNHours", hours);
}
