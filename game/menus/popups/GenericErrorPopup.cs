using Nimbar.Economy;
using static Nimbar.Economy.Currency;

namespace ZazovaZido;

/// <summary>
/// The one message popup of the menus. Its caller fills it and has the navigator show it; what a purchase has brought is
/// shown when it closes.
/// </summary>
public sealed class GenericErrorPopup : Component
{
    const string OkTerm = "Error/PurchaseButton_OK";

    public required Text Header, Message, Button;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public PackOpening? PackOpening;

    bool restorePurchases;
    Pack? packOnClose;
    VirtualItemInfo? energyItemOnClose;
    IReadOnlyList<CurrencyPair> currenciesOnClose = [];

    /// <summary>The texts are shown as they stand.</summary>
    public void SetMessage(string body, string? title = null, string? button = null)
    {
        Message.Value = body;
        Header.Value = title ?? "";
        Button.Value = button ?? Localisation.Get(OkTerm);
    }

    /// <summary>A body without a translation is shown as it stands.</summary>
    public void SetMessageKeys(string bodyKey, string? titleKey = null, string? buttonKey = null)
    {
        string body = Localisation.Find(bodyKey) is { Length: > 0 } translation ? translation : bodyKey;
        SetMessage(body, titleKey is null ? null : Localisation.Get(titleKey), Localisation.Get(buttonKey ?? OkTerm));
    }

    public void SetCannotConnectToStore() => SetMessageKeys("Error/UnableToConnectMessage", "Error/Header_UnableToConnect");

    /// <summary>The next result of a purchase is worded as that of restoring old ones.</summary>
    public void SetRestorePurchases() => restorePurchases = true;

    public void SetInAppPurchaseFailed(InAppPurchase? purchase, int errorCode)
    {
        if (restorePurchases) SetMessageKeys("Error/RestoreIncompleteMessage", "Error/Header_RestoreIncomplete");
        else SetMessageKeys("Error/PurchaseFailedMessage", "Error/Header_PurchaseFailed");
        restorePurchases = false;
        ForgetGoods();
    }

    public void SetInAppPurchaseSuccess(InAppPurchase? purchase)
    {
        if (restorePurchases)
        {
            SetMessageKeys("Error/RestoreSuccessfulMessage", "Error/Header_RestoreSuccessful");
            ForgetGoods();
        }
        else SetMessageKeys("Error/PurchaseSuccessfulMessage", "Error/PurchaseSuccessful");
        restorePurchases = false;
    }

    public void SetShowCurrencyReceivedOnClose(CurrencyPair currency) => currenciesOnClose = [currency];
    public void SetShowCurrenciesReceivedOnClose(IReadOnlyList<CurrencyPair> currencies) => currenciesOnClose = currencies;
    public void SetShowEnergyItemReceivedOnClose(VirtualItemInfo unlimitedEnergy) => energyItemOnClose = unlimitedEnergy;

    /// <summary>The pack is the player's already; it is only opened before his eyes.</summary>
    public void SetAwardPackOnClose(Pack pack) => packOnClose = pack;

    // A purchase that comes in late would replace the message before it was read.
    protected override void WhenEnabled() => InAppPurchase.EnableProcessDeferredIAPs(false);

    protected override void WhenDisabled()
    {
        InAppPurchase.EnableProcessDeferredIAPs(true);
        bool menusAreGone = Owner.Parent?.ActiveInHierarchy != true;
        if (!menusAreGone) ShowGoods(energyItemOnClose);
        ForgetGoods();
    }

    void ShowGoods(VirtualItemInfo? energyItem)
    {
        if (packOnClose is not null && PackOpening is not null) PackOpening.SetPack(packOnClose, currenciesOnClose, ShowEnergy);
        else
        {
            CurrencyReceivedPopup.Show(currenciesOnClose);
            ShowEnergy();
        }

        void ShowEnergy()
        {
            if (energyItem is not null) CurrencyReceivedPopup.ShowEnergyItem(energyItem);
        }
    }

    void ForgetGoods()
    {
        packOnClose = null;
        energyItemOnClose = null;
        currenciesOnClose = [];
    }
}
