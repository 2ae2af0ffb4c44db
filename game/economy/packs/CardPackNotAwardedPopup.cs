using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>
/// Says that a pack was earned while no slot was free, and offers to open it for the price of a rush. Otherwise it waits
/// until one is.
/// </summary>
public sealed class CardPackNotAwardedPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required PackOpening PackOpening;
    public required CannotAffordPurchasePopup CannotAffordPopup;
    public required Text Message, WaitingMessage, RushBuyPrice;
    public required Image CardPackImage, RushBuyCurrencyIcon;

    bool forWin;
    Pack.PackType type;
    int packTier, rushPrice;
    string rushCurrencyName = "";

    /// <summary>Says whether there is such a pack; only then is the popup to be shown.</summary>
    public bool SetPackDetails(bool freePackAwarded, Pack.PackType packType, int tier)
    {
        forWin = freePackAwarded;
        type = packType;
        packTier = tier;
        rushCurrencyName = "";
        if (!PackOpening.CanOpen(packType, tier)) return false;
        if (RewardPackSlotsManager.FindTimerInfo($"{packType}", tier) is not { RushCurrency: { } currency } timer) return false;
        rushPrice = Math.Max(0, currency.GetRushPrice(timer.DeliveryTime));
        rushCurrencyName = currency.ID;
        return true;
    }

    public void OnButtonPressedBuy()
    {
        if (rushCurrencyName == "") return;
        var currency = CurrencyCollection.GetCurrency(rushCurrencyName);
        if (currency.Balance < rushPrice)
        {
            // If he goes to get them, the hub offers the pack once more. If he comes straight back, he sees it here.
            NoteAnnounced(false);
            CannotAffordPopup.TakenCurrency = currency;
            MenuNavigation.PopupNavigateForward(CannotAffordPopup.Owner);
            return;
        }
        if (rushPrice > 0) currency.DeductCurrency(rushPrice);
        PackOpening.OpenPack(type, packTier, Metrics.PackSource.NoSlotsPopup);
        RewardPackAwardsManager.Instance?.Settle(forWin, type, packTier);
        MenuNavigation.ClosePopup();
    }

    protected override void WhenEnabled()
    {
        NoteAnnounced(true);
        Message.Value = CardPackAwardedPopup.Announcement(forWin, type);
        WaitingMessage.Value = TextReplacement.ReplaceText(Localisation.Get("CardPackInfo/NoSlotMessage"),
            TextReplacement.Token.XNum, RewardPackAwardsManager.Instance?.DuePacks.Count ?? 0);
        CardPackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(type);
        RushBuyPrice.Value = rushPrice.GetLocalisedString();
        if (rushCurrencyName != "") RushBuyCurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(rushCurrencyName);
    }

    void NoteAnnounced(bool announced) =>
        RewardPackAwardsManager.Instance?.NoteAnnounced(forWin, type, packTier, announced);
}
