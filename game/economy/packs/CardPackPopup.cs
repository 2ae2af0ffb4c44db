using static ZazovaZido.RewardPackSlotsManager;

namespace ZazovaZido;

/// <summary>Shows what a pack of a slot or of the store may hold, and offers what can be done with it now.</summary>
public sealed partial class CardPackPopup : Component
{
    const float RefreshSeconds = 1;
    const string QualityToken = "{CARDQUALITY}";

    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup CannotAffordPopup;
    public NotificationRequestPopup? NotificationPopup;
    public required Image PackImage, BuyCurrencyIcon, OtherPackImage;
    public required Text PackName, UnlockTime, BuyPrice, OtherPackDescription;

    /// <summary>For this slot's timer, and for one that runs in another.</summary>
    public required RushOffer Rush, OtherPackRush;

    /// <summary>One of them is shown at a time.</summary>
    public required SceneObject UnlockContainer, RushBuyContainer, BuyContainer, OpenContainer, OpenOtherPackContainer;

    /// <summary>A term that names the pack which is unlocking in another slot.</summary>
    public required string PackDescriptionText;
    public required ContentsIcons ContentsIconsGuaranteed, ContentsIconsChance;
    public RewardPackSlotsManager? Manager;

    int packSlot = NoSlot;
    StorePlayers.PlayerPackBase? storePack;

    public void SetPackSlot(int slot)
    {
        packSlot = slot;
        storePack = null;
    }

    public void SetStorePack(StorePlayers.PlayerPackBase pack)
    {
        packSlot = NoSlot;
        storePack = pack;
    }

    public void Unlock() => StartUnlock(packSlot, MenuNavigation, NotificationPopup);

    public void RushBuy()
    {
        if (packSlot == TimerSlot) RushAndOpen();
    }

    public void OpenOtherPack()
    {
        if (packSlot != TimerSlot) RushAndOpen();
    }

    public void Open() => Open(packSlot);

    public void Buy()
    {
        if (storePack is null) return;
        MenuNavigation.PopupHideAll();
        storePack.OnBuyButtonClick();
    }

    public void ButtonCancel()
    {
        if (storePack is not null) Metrics.StoreAction(Metrics.StoreActionType.PurchaseCancelled, storePack.VirtualItemName, "");
        MenuNavigation.ClosePopup();
    }

    internal static void StartUnlock(int slot, MenuNavigation navigation, NotificationRequestPopup? notifications)
    {
        if (!UnlockItemInSlot(slot)) return;
        navigation.PopupHideAll();
        if (notifications?.ShouldShow() == true) navigation.PopupShow(notifications.Owner);
    }

    protected override void WhenEnabled()
    {
        if (storePack is not null) ShowStorePack(storePack);
        else if (packSlot != NoSlot && FindSlotVirtualItemPackName(packSlot) is { } name)
        {
            ShowPack(GetPackTypeFromName(name), GetSlotTier(packSlot));
            UnlockTime.Value = GetUnlockTime(packSlot).GetCountdownString();
        }
        Repeat(RefreshAction, delay: 0, RefreshSeconds).UntilHidden();
        RefreshAction();
    }

    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner)) ButtonCancel();
    }

    static string NameInCapitals(string packType) => EconomyController.GetPackI2Text(packType).ToUpperInvariant();

    void ShowPack(Pack.PackType type, int tier)
    {
        PackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(type);
        PackName.Value = NameInCapitals($"{type}");
        ContentsIconsGuaranteed.Refresh(type, tier);
        ContentsIconsChance.Refresh(type, tier);
    }

    void ShowStorePack(StorePlayers.PlayerPackBase pack)
    {
        ShowPack(pack.PackType, FranchiseTeamManager.Instance!.GetFranchise().Data.Tier);
        if (pack.PurchaseCurrency is not { Currency: { } currency } price) return;
        BuyPrice.Value = price.Amount.GetLocalisedString();
        BuyCurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(currency.ID);
    }

    void RefreshAction()
    {
        if (packSlot != NoSlot) RefreshSlots();
        var action = ActionPanel();
        SceneObject[] panels = [UnlockContainer, RushBuyContainer, BuyContainer, OpenContainer, OpenOtherPackContainer];
        foreach (var panel in panels) panel.SetActive(panel == action);

        if (FindTimerItem() is not { } timer) return;
        if (action == RushBuyContainer) Rush.Show(timer);
        if (action != OpenOtherPackContainer) return;
        OtherPackRush.Show(timer);
        OtherPackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(timer);
        string otherName = NameInCapitals(GetItemName(timer));
        OtherPackDescription.Value = Localisation.Get(PackDescriptionText).Replace(QualityToken, otherName);
    }

    SceneObject? ActionPanel()
    {
        if (packSlot == NoSlot) return storePack is null ? null : BuyContainer;
        return StateOf(packSlot) switch
        {
            RewardPackSlot.SlotState.Locked => TimerSlot == NoSlot ? UnlockContainer : OpenOtherPackContainer,
            RewardPackSlot.SlotState.RushBuyable => RushBuyContainer,
            RewardPackSlot.SlotState.ReadyToOpen => OpenContainer,
            _ => null,
        };
    }

    /// <summary>A timer that has run out since the last refresh costs nothing.</summary>
    void RushAndOpen()
    {
        int slot = TimerSlot;
        if (slot == NoSlot || FindTimerItem() is not { } timer || !LeadsToPack(timer)) return;
        if (!timer.IsDelivered)
        {
            if (!timer.CanRushBuy)
            {
                CannotAffordPopup.TakenCurrency = timer.RushCurrency?.Currency;
                MenuNavigation.PopupNavigateForward(CannotAffordPopup.Owner);
                return;
            }
            if (!timer.RushBuy()) return;
            ObjectiveManager.Instance?.OnItemDelivered(timer.Info!.ID);
        }
        RefreshSlots();
        Open(slot);
    }

    void Open(int slot)
    {
        MenuNavigation.PopupHideAll();
        Manager?.ReadyToOpenPackSlotIndexPressed(slot);
    }
}
