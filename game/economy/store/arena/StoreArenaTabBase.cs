/*
 * Redraws its panels when shown, then each second and whenever all popups have closed, always
 * taking the state from the economy and the inventory. Buy and RushBuy both start with Tap, which
 * checks the index and records the press, and then either open a popup or act directly. The order
 * of PurchasableItems carries the rules: a building waits for the one before it, and fades once
 * the one after it is delivered. Screens also wait for certain stadiums.
 */
using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>A tab of the arena store: one kind of building, in the order in which each replaces the one before.</summary>
public sealed partial class StoreArenaTabBase : Component
{
    const float RefreshSeconds = 1;
    /// <summary>
    /// Compared with InventoryGroupName to tell whether the stadium rules apply to this tab.
    /// </summary>
    const string ScreensGroup = "Jumbotrons";

    public required MenuNavigation MenuNavigation;
    public required string InventoryGroupName;
    /// <summary>
    /// The position is the index given to Buy and RushBuy, and it also decides locks and fading, so
    /// reordering the panels changes the rules.
    /// </summary>
    public required PurchasableItem[] PurchasableItems;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required SceneObject CannotAffordArenaTokensPopup;

    /// <summary>These two ask first, and make the purchase. Without them it is made at once.</summary>
    public BuildingAlreadyInProgressPopup? BuildingAlreadyInProgressPopup;
    public ArenaPurchaseConfirmPopup? PurchaseConfirmationPopup;
    public BuildingCompletePopup? BuildingCompletePopup;

    /// <summary>A row that fits the screen has none.</summary>
    public ScrollRectEnsureVisible? ScrollRectEnsureVisible;

    public Inventory.InventoryGroup InventoryGroup => InventoryCollection.Root![InventoryGroupName];

    static EconomyController Economy => EconomyController.Instance!;

    public Sprite? FindSpriteForItem(string itemName) =>
        Array.Find(PurchasableItems, item => item.EconomyItemName == itemName)?.ItemImage?.Sprite;

    /// <summary>The locks are worked out, since the panels of a tab that was never opened don't show them yet.</summary>
    public bool CanBuySomething() => PurchasableItems.Index().Any(panel => panel.Item.CanBuy && !IsLocked(panel.Index));

    /// <summary>
    /// Counts the unbroken run of delivered buildings from the start. With the first two delivered
    /// and the third not, it gives 1. With none delivered it gives 0 as well, so 0 doesn't prove
    /// that the first is owned.
    /// </summary>
    public int GetHighestDeliveredPurchaseableItemIndex() =>
        Math.Max(0, PurchasableItems.TakeWhile(item => item.IsDelivered).Count() - 1);

    /// <summary>
    /// The second screen needs stadium_02, and those from the third on need stadium_05. The first
    /// needs no stadium.
    /// </summary>
    public bool IsLockedJumbotronDueToNeedingStadium02(int purchasableItemIndex) =>
        purchasableItemIndex == 1 && IsScreenWithout("stadium_02");

    public bool IsLockedJumbotronDueToNeedingStadium05(int purchasableItemIndex) =>
        purchasableItemIndex >= 2 && IsScreenWithout("stadium_05");

    /// <summary>
    /// The order of the checks matters: an unfinished building comes first, so the player is led to
    /// rushing it even if he couldn't afford the new one. With a confirmation popup nothing is
    /// bought here; it is only told which item is meant.
    /// </summary>
    public void Buy(int purchasableItemIndex)
    {
        if (Tap(purchasableItemIndex) is not { } item) return;
        if (Economy.IsUndeliveredItemInArenaStore()) AskToRush(playerAsked: false);
        else if (!item.CanBuy)
        {
            StoreAction(StoreActionType.PurchaseFailed, item.EconomyItemName, "");
            MenuNavigation.PopupShow(CannotAffordArenaTokensPopup);
        }
        else if (PurchaseConfirmationPopup is not null)
        {
            PurchaseConfirmationPopup.VirtualItemName = item.EconomyItemName;
            MenuNavigation.PopupShow(PurchaseConfirmationPopup.Owner);
        }
        else if (!Economy.BeginBuilding(item.EconomyItemName)) MenuNavigation.ShowCannotConnectToStore();
    }

    public void RushBuy(int purchasableItemIndex)
    {
        if (Tap(purchasableItemIndex) is not { } item) return;

        // The work may have ended since the panel was last drawn.
        if (item.IsDelivered) Refresh();
        else if (!item.CanRushBuy)
        {
            StoreAction(StoreActionType.PurchaseFailed, item.EconomyItemName, "");
            CannotAffordPurchasePopup.Show(item.VirtualItemInfo.RushCurrency!);
        }
        else if (BuildingAlreadyInProgressPopup is not null) AskToRush(playerAsked: true);
        else if (Economy.RushBuilding(item.EconomyItemName)) BuildingCompletePopup?.Show(item.EconomyItemName);
        else MenuNavigation.ShowCannotConnectToStore();
    }

    public void Refresh()
    {
        RefreshPanelsActiveState();
        RefreshAllDataOnAllPanels();
    }

    protected override void WhenEnabled()
    {
        Refresh();
        // The first repeat comes after a second, hence the direct call before it.
        Repeat(Refresh, RefreshSeconds, RefreshSeconds).UntilHidden();
        // A popup may have started or finished a building, so the panels are redrawn as soon as
        // all are closed. WhenDisabled removes this again.
        MenuNavigation.AllPopupsClosedEvent.Add(this, Refresh);
        Run(CentreOnNewest());
    }

    protected override void WhenDisabled() => MenuNavigation.AllPopupsClosedEvent.Remove(this);

    IEnumerator<Wait> CentreOnNewest()
    {
        // The row is laid out at the end of the frame.
        yield return Wait.NextFrame;
        // A tab with a scrolling row needs at least one panel, as index 0 is used even when
        // nothing is delivered.
        ScrollRectEnsureVisible?.CenterOnItem(PurchasableItems[GetHighestDeliveredPurchaseableItemIndex()].Rect);
    }

    /// <summary>
    /// Gives null for an index outside the panels, after logging it, and the callers then stop. A
    /// valid press is recorded even if the purchase fails later.
    /// </summary>
    PurchasableItem? Tap(int index)
    {
        var item = PurchasableItems.ElementAtOrDefault(index);
        if (item is null) Log.Error("purchasableItemIndex out of range");
        else StoreAction(StoreActionType.TapOnItem, InventoryGroupName, item.EconomyItemName);
        return item;
    }

    /// <summary>
    /// Does nothing on a tab without this popup. The flag tells the popup whether the player
    /// pressed rush himself or ran into unfinished work while buying.
    /// </summary>
    void AskToRush(bool playerAsked)
    {
        if (BuildingAlreadyInProgressPopup is null) return;
        BuildingAlreadyInProgressPopup.SetRushBuyConfirm(playerAsked);
        MenuNavigation.PopupShow(BuildingAlreadyInProgressPopup.Owner);
    }

    bool IsScreenWithout(string stadium) =>
        InventoryGroupName == ScreensGroup && Economy.GetVirtualItem(stadium) is not { IsDelivered: true };

    /// <summary>
    /// A building in the inventory is never locked, even while under construction. The first panel
    /// has no predecessor, because ElementAtOrDefault gives null for -1. A second screen stays
    /// locked without stadium_02 even if the first screen is delivered.
    /// </summary>
    bool IsLocked(int index) => !PurchasableItems[index].IsInInventory
        && (PurchasableItems.ElementAtOrDefault(index - 1) is { IsDelivered: false }
            || IsLockedJumbotronDueToNeedingStadium02(index) || IsLockedJumbotronDueToNeedingStadium05(index));

    /// <summary>
    /// A missing stadium is named before a missing predecessor when both hold the item back. The
    /// stadium checks cover different indexes, so their order doesn't matter.
    /// </summary>
    string LockedTerm(int index)
    {
        if (IsLockedJumbotronDueToNeedingStadium02(index)) return "Arenas/LockedMessage_RequiresArena2";
        if (IsLockedJumbotronDueToNeedingStadium05(index)) return "Arenas/LockedMessage_RequiresArena5";
        return "Arenas/LockedMessage_Previous";
    }

    void RefreshPanelsActiveState()
    {
        foreach (var (index, item) in PurchasableItems.Index())
        {
            // With the first two of three delivered, only the first fades. The last panel never
            // does, having no successor.
            bool replaced = item.IsDelivered && PurchasableItems.ElementAtOrDefault(index + 1) is { IsDelivered: true };
            item.ShowState(IsLocked(index), replaced);
        }
    }

    void RefreshAllDataOnAllPanels()
    {
        foreach (var (index, item) in PurchasableItems.Index())
        {
            item.ShowData();
            item.LockedMessage.Value = Localisation.Get(LockedTerm(index));
        }
    }
}
