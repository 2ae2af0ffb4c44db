namespace ZazovaZido;

/// <summary>The four slots in which won packs wait to be unlocked, and the panel that shows them.</summary>
public sealed partial class RewardPackSlotsManager : Component
{
    /// <summary>The views of the one panel that exists at a time, by slot.</summary>
    sealed class Views : List<RewardPackSlot>;

    public required MenuNavigation MenuNavigation;
    public required CardPackPopup CardPackPopup;
    public required PackOpening PackOpening;

    static List<RewardPackSlot> SlotViews => World.Shared<Views>();

    public static bool HasLockedPack() => SlotViews.Exists(view => view.State == RewardPackSlot.SlotState.Locked);
    public static int GetOccupiedSlotCount() => SlotViews.Count(view => !SlotAt(view.Slot).IsEmpty);

    public static void RefreshSlots()
    {
        CheckAndConvertPackFromTimerDeliveredToReadyToOpen();
        if (AdoptUnclaimedTimer()) CheckAndConvertPackFromTimerDeliveredToReadyToOpen();
        foreach (var view in SlotViews) view.SetPackType(StateOf(view.Slot));
    }

    public void LockedPackPressed(RewardPackSlot view) => ShowDetails(view.Slot);
    public void RushBuyablePackPressed(RewardPackSlot view) => ShowDetails(view.Slot);
    public void ReadyToOpenPackPressed(RewardPackSlot view) => ReadyToOpenPackSlotIndexPressed(view.Slot);

    public void ReadyToOpenPackSlotIndexPressed(int slot)
    {
        if (StateOf(slot) != RewardPackSlot.SlotState.ReadyToOpen) return;
        var type = GetPackTypeFromName(FindSlotVirtualItemPackName(slot)!);
        if (FranchiseTeamManager.Instance!.GenerateCardPack(type, GetSlotTier(slot)) is not { } pack) return;

        // Burnt first, so that the save which stores the cards stores the empty slot too.
        if (!SlotAt(slot).BurnItem()) return;
        Metrics.PackOpened(pack, GetPackSource(slot));
        pack.Apply();
        RefreshSlots();
        PackOpening.SetPack(pack);
    }

    protected override void Created()
    {
        SlotViews.Clear();
        SlotViews.AddRange(Owner.AllBelow<RewardPackSlot>(includeInactive: true).OrderBy(view => view.Slot));
        if (FindTimerItem() is null && TimerSlot != NoSlot) SaveTimerSlot(NoSlot);
    }

    protected override void WhenEnabled() => RefreshSlots();
    protected override void Destroyed() => SlotViews.RemoveAll(view => view.Owner.IsAtOrBelow(Owner) || view.IsDestroyed);

    void ShowDetails(int slot)
    {
        CardPackPopup.SetPackSlot(slot);
        MenuNavigation.PopupShow(CardPackPopup.Owner);
    }
}
