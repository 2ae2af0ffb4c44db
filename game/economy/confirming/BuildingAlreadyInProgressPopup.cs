using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Shows what is being built at the club's stadium and for how long yet, and finishes it at once for a price.</summary>
public sealed class BuildingAlreadyInProgressPopup : Component
{
    const float RefreshSeconds = 1;
    const string Rush = "Rush";

    public required MenuNavigation MenuNavigation;
    public Text? HeaderText;
    public required Text MessageText, CostText;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public BuildingCompletePopup? BuildingCompletePopup;

    bool closing, rushConfirm;

    static VirtualItem? Building => EconomyController.Instance!.GetUndeliveredItemInArenaStore();

    /// <summary>Whether the player has asked to hurry the work, rather than tried to begin a second building.</summary>
    public void SetRushBuyConfirm(bool isRushBuyConfirm) => rushConfirm = isRushBuyConfirm;

    public void OnButtonRushBuy()
    {
        if (Building is not { Info: { } info } building) Close();
        else if (building.CanRushBuy) RushBuy(info.ID);
        else
        {
            StoreAction(StoreActionType.PurchaseFailed, info.ID, Rush);
            CannotAffordPurchasePopup.TakenCurrency = info.RushCurrency;
            MenuNavigation.PopupNavigateForward(CannotAffordPurchasePopup.Owner);
        }
    }

    public void OnButtonCancel()
    {
        if (rushConfirm) StoreAction(StoreActionType.PurchaseCancelled, Building?.Info?.ID ?? "", Rush);
        Close();
    }

    protected override void WhenEnabled()
    {
        closing = false;
        Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();
    }

    protected override void Step()
    {
        if (!closing && Building is null) Close();
    }

    void Close()
    {
        closing = true;
        MenuNavigation.ClosePopup();
    }

    void Refresh()
    {
        if (Building is not { } building) return;
        HeaderText?.Value = Localisation.Get(rushConfirm ? "Arenas/BuildInProgress" : "Arenas/BuildingAlreadyInProgressHeader");
        MessageText.Value = Localisation.Format(rushConfirm ? "Arenas/RushBuyMessage" : "Arenas/BuildingAlreadyInProgressBody",
            EconomyController.GetArenaVirtualItemI2Text(building), building.RemainingDeliveryTime.GetCountdownString());
        CostText.Value = building.RushCurrency?.Amount.GetLocalisedString() ?? "";
    }

    void RushBuy(string itemId)
    {
        bool rushed = EconomyController.Instance!.RushBuilding(itemId);
        closing = true;
        MenuNavigation.PopupHideAll();
        StoreAction(rushed ? StoreActionType.PurchaseCompleted : StoreActionType.PurchaseFailed, itemId, Rush);
        if (rushed) BuildingCompletePopup?.Show(itemId);
        else MenuNavigation.ShowCannotConnectToStore();
    }
}
