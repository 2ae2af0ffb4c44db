using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Asks before a building for the club's stadium is bought, and has the work on it begin.</summary>
public sealed class ArenaPurchaseConfirmPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public StoreArena? ArenaStoreMenu;
    public Image? GivenItemIcon;
    public required Text GivenItemName, TakenAmount;
    public required Image TakenCurrencyIcon;

    /// <summary>To be set before the popup is shown.</summary>
    public string VirtualItemName = "";

    Currency.CurrencyPair Price => EconomyController.Instance!.GetVirtualItemInfo(VirtualItemName).PurchaseCurrency;

    public void ConfirmButton()
    {
        bool bought = EconomyController.Instance!.BeginBuilding(VirtualItemName);
        MenuNavigation.ClosePopup();
        StoreAction(bought ? StoreActionType.PurchaseCompleted : StoreActionType.PurchaseFailed, VirtualItemName, "");
        if (!bought) CannotAffordPurchasePopup.Show(Price.Currency!);
    }

    public void CloseButton()
    {
        StoreAction(StoreActionType.PurchaseCancelled, VirtualItemName, "");
        MenuNavigation.ClosePopup();
    }

    protected override void WhenEnabled()
    {
        if (VirtualItemName == "") return;
        GivenItemIcon?.Owner.SetActive(ArenaStoreMenu is not null);
        GivenItemIcon?.Sprite = ArenaStoreMenu?.GetItemSprite(VirtualItemName);
        GivenItemName.Value = EconomyController.GetArenaVirtualItemI2Text(VirtualItemName);
        TakenCurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(Price.Currency!.ID);
        TakenAmount.Value = Price.Amount.GetLocalisedString();
    }
}
