using Nimbar.Economy;
using static Nimbar.Economy.Currency;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Has the player wait while the platform's store handles a purchase, and tells him how it ended.</summary>
public sealed class MenuController : Component
{
    public required MenuNavigation MenuNavigation;
    public required SceneObject EconomyWaitingPopup;

    /// <summary>What the purchase under way will bring.</summary>
    IReadOnlyList<CurrencyPair> attemptedCurrencies = [];
    bool attemptedEnergyItem;

    GenericErrorPopup Message => MenuNavigation.GenericErrorPopup;

    public void ShowEconomyWaitingPopup(bool show, params IReadOnlyList<CurrencyPair> attemptedPurchases)
    {
        attemptedEnergyItem = false;
        attemptedCurrencies = show ? attemptedPurchases : [];
        if (show) MenuNavigation.PopupShow(EconomyWaitingPopup);
        else MenuNavigation.PopupHide(EconomyWaitingPopup);
    }

    /// <summary>For a purchase of unlimited energy.</summary>
    public void ShowEconomyWaitingItemPopup(bool show)
    {
        ShowEconomyWaitingPopup(show);
        attemptedEnergyItem = show;
    }

    public void ShowCannotConnectToStorePopup()
    {
        Message.SetCannotConnectToStore();
        ReplaceWaitingWithMessage();
    }

    /// <summary>Begins the purchase of a pack of currency.</summary>
    public void Buy(CurrencyInAppPurchase purchase)
    {
        ShowEconomyWaitingPopup(true, purchase.GivenCurrency);
        if (!EconomyController.Instance!.Buy(purchase)) PurchaseFailed(purchase, errorCode: 0);
    }

    /// <summary>Begins the purchase of a special offer.</summary>
    public void Buy(SpecialOffer offer)
    {
        ShowEconomyWaitingPopup(true, offer.Currencies);
        var purchase = offer.VirtualItemInAppPurchase;
        if (!EconomyController.Instance!.Buy(purchase)) PurchaseFailed(purchase, errorCode: 0);
    }

    /// <param name="begin">Begins the purchase, and says whether the store took it on.</param>
    public void BuyUnlimitedEnergy(Func<bool> begin)
    {
        ShowEconomyWaitingItemPopup(true);
        if (!begin()) ShowCannotConnectToStorePopup();
    }

    public void PurchaseFailed(InAppPurchase? iap, int errorCode)
    {
        ShowCannotConnectToStorePopup();
        StoreAction(StoreActionType.PurchaseFailed, iap?.ID ?? "", "");
    }

    public void PurchaseSuccess(InAppPurchase? iap)
    {
        if (iap is null) return;
        if (SpecialOfferController.Instance?.FindOfferByIAPName(iap.ID) is { } offer) Award(offer);
        StoreAction(StoreActionType.PurchaseCompleted, iap.ID, "");
        Message.SetInAppPurchaseSuccess(iap);
        if (attemptedEnergyItem && iap is VirtualItemInAppPurchase { GivenItem: { } item })
            Message.SetShowEnergyItemReceivedOnClose(item);
        else Message.SetShowCurrenciesReceivedOnClose(attemptedCurrencies);
        ReplaceWaitingWithMessage();
    }

    protected override void Started()
    {
        Listen(InAppPurchase.Events.OnBuyFailure, OnBuyFailure);
        Listen(InAppPurchase.Events.OnBuySuccess, PurchaseSuccess);
    }

    /// <summary>Whoever has just said no needs no message about it.</summary>
    void OnBuyFailure(InAppPurchase? iap, int errorCode)
    {
        if (errorCode != InAppPurchase.CancelledByPlayer)
        {
            PurchaseFailed(iap, errorCode);
            return;
        }
        ShowEconomyWaitingPopup(false);
        StoreAction(StoreActionType.PurchaseCancelled, iap?.ID ?? "", "");
    }

    /// <summary>In this order a hub never finds the screen free in between.</summary>
    void ReplaceWaitingWithMessage()
    {
        MenuNavigation.PopupShow(Message.Owner);
        ShowEconomyWaitingPopup(false);
    }

    /// <summary>The pack is the player's at once, also if the game ends before he has seen it.</summary>
    void Award(SpecialOffer offer)
    {
        offer.AwardCurrencyRewards();
        var club = FranchiseTeamManager.Instance!;
        var type = Pack.GetPackTypeFromPrefixMatch(offer.RewardPackVirtualItemInfo.ID);
        if (club.GenerateCardPack(type, club.GetFranchise().Data.Tier) is { } pack)
        {
            PackReceived(type, PackSource.SpecialOfferIAP);
            PackOpened(pack, PackSource.SpecialOfferIAP);
            pack.Apply();
            Message.SetAwardPackOnClose(pack);
        }
        SpecialOfferController.Instance!.OnPurchasedOffer(offer.UniqueId);
    }
}
