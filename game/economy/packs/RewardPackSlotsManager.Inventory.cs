using Nimbar.Economy;
using static ZazovaZido.RewardPackSlot;

namespace ZazovaZido;

// A pack is three items in turn: a locked one in its slot, a timer beside the empty slot, and a delivered one in the slot.
// Each is granted before the one before it is burnt, so that no pack is lost on the way.
public sealed partial class RewardPackSlotsManager
{
    public enum MatchWinSlotType { One, Two, Three }

    public enum SeasonPromotionSlotType { Four }

    public const int NoSlot = -1;
    public const int kMatchWinSlotStartIndex = 0, kMatchWinSlotTypeCount = (int)MatchWinSlotType.Three + 1;
    public const int kSeasonPromotionSlotStartIndex = kMatchWinSlotStartIndex + kMatchWinSlotTypeCount;
    public const int kSeasonPromotionSlotTypeCount = (int)SeasonPromotionSlotType.Four + 1;
    public const string PacksInventoryGroupName = "RewardPacks";
    public const string TimerConsumptionUnit = "packTimerComplete", OpenedConsumptionUnit = "packDelivered";

    const string LockedMarker = "PackLocked", TimerMarker = "PackTimer", DeliveredMarker = "PackDelivered";
    const string kPackTimerEconomyNameWithTokens = "{0}" + TimerMarker + "{1}";

    /// <summary>The slot whose pack is unlocking, or <see cref="NoSlot"/>.</summary>
    public static int TimerSlot => Record.RewardPackSlotTimerIndex;

    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();
    static RewardPackSlots Record => Club.Data.RewardPackSlots;
    static Inventory.InventoryGroup Group => InventoryCollection.Root![PacksInventoryGroupName];

    public static VirtualItem? FindTimerItem() =>
        Group.Items.FirstOrDefault(item => item?.Info?.ConsumptionUnits == TimerConsumptionUnit);

    public static VirtualItemInfo? FindTimerInfo(string packName, int tier) =>
        FindInfo(string.Format(null, kPackTimerEconomyNameWithTokens, packName, tier));

    /// <summary>How long the pack in a slot takes to unlock, from the start.</summary>
    public static TimeSpan GetUnlockTime(int slot) =>
        FindTimerInfo(FindSlotVirtualItemPackName(slot) ?? "", GetSlotTier(slot))?.DeliveryTime ?? TimeSpan.Zero;

    public static bool IsActiveTimerSlot(int slot) => slot == TimerSlot && SlotAt(slot).IsEmpty;

    public static VirtualItem? FindSlotVirtualItem(int slot) =>
        IsActiveTimerSlot(slot) ? FindTimerItem() : SlotAt(slot).CurrentItem;

    public static string? FindSlotVirtualItemPackName(int slot) =>
        FindSlotVirtualItem(slot) is { } item ? GetItemName(item) : null;

    public static SlotState StateOf(int slot) =>
        IsActiveTimerSlot(slot) ? SlotState.RushBuyable
        : SlotAt(slot).CurrentItem is not { } item ? SlotState.Empty
        : item.Info?.ConsumptionUnits == OpenedConsumptionUnit ? SlotState.ReadyToOpen
        : SlotState.Locked;

    /// <summary>The name of the pack's type, with which the item's ID begins.</summary>
    public static string GetItemName(VirtualItem item)
    {
        string id = item.Info?.ID ?? "";
        foreach (string marker in (string[])[TimerMarker, LockedMarker, DeliveredMarker])
            if (id.Contains(marker)) return id[..id.LastIndexOf(marker, StringComparison.Ordinal)];
        return id;
    }

    public static Pack.PackType GetPackTypeFromName(string name)
    {
        if (Enum.TryParse(name, ignoreCase: true, out Pack.PackType type)) return type;
        Log.Info($"GetPackTypeFromName {name} exception: it is no type of pack.");
        return Pack.PackType.Free;
    }

    /// <summary>A pack that came without a tier has the club's.</summary>
    public static int GetSlotTier(int slot)
    {
        int tier = slot switch
        {
            0 => Record.RewardPackSlot1Tier,
            1 => Record.RewardPackSlot2Tier,
            2 => Record.RewardPackSlot3Tier,
            3 => Record.RewardPackSlot4Tier,
            _ => 0,
        };
        return tier < 0 ? Club.Data.Tier : tier;
    }

    public static void SetSlotTier(int slot, int tier)
    {
        switch (slot)
        {
            case 0: Record.RewardPackSlot1Tier = tier; break;
            case 1: Record.RewardPackSlot2Tier = tier; break;
            case 2: Record.RewardPackSlot3Tier = tier; break;
            case 3: Record.RewardPackSlot4Tier = tier; break;
        }
        Club.Save();
    }

    /// <summary>The slot whose timer runs counts as empty here, though no pack can be added to it.</summary>
    public static bool HasEmptySlotInRange(int start, int count) =>
        Enumerable.Range(start, count).Any(slot => SlotAt(slot).IsEmpty);

    public static bool HasEmptyMatchWinSlot() => HasEmptySlotInRange(kMatchWinSlotStartIndex, kMatchWinSlotTypeCount);
    public static bool HasEmpty() => HasEmptyMatchWinSlot();
    public static bool HasEmptySeasonPromotionSlot() =>
        HasEmptySlotInRange(kSeasonPromotionSlotStartIndex, kSeasonPromotionSlotTypeCount);

    /// <param name="isFree">Looks among all slots but the last; otherwise at the last alone.</param>
    public static int? FindEmptySlot(bool isFree)
    {
        int last = Group.Slots.SlotCount - 1;
        int end = isFree ? last : last + 1;
        for (int slot = isFree ? 0 : last; slot < end; slot++)
            if (SlotAt(slot).IsEmpty && slot != TimerSlot) return slot;
        return null;
    }

    /// <summary>Says where the locked pack went: a Free or Club pack to a win's slot, any other to the last.</summary>
    public static int? AddPack(Pack.PackType packType, int tier)
    {
        if (FindEmptySlot(isFree: packType is Pack.PackType.Free or Pack.PackType.Club) is not { } slot) return null;
        if (Grant(FindInfo(packType + LockedMarker)) is not { } locked || !SlotAt(slot).EquipItem(locked)) return null;
        SetSlotTier(slot, tier);
        Metrics.PackReceived(packType, GetPackSource(slot));
        RefreshSlots();
        return slot;
    }

    public static Metrics.PackSource GetPackSource(int slot) =>
        slot is >= kSeasonPromotionSlotStartIndex and < kSeasonPromotionSlotStartIndex + kSeasonPromotionSlotTypeCount
            ? Metrics.PackSource.Season
            : Metrics.PackSource.Match;

    /// <summary>Starts the timer of a locked pack. One pack unlocks at a time.</summary>
    public static bool UnlockItemInSlot(int slotIndex)
    {
        if (TimerSlot != NoSlot || StateOf(slotIndex) != SlotState.Locked) return false;
        string name = FindSlotVirtualItemPackName(slotIndex)!;
        if (Grant(FindTimerInfo(name, GetSlotTier(slotIndex))) is null) return false;
        SlotAt(slotIndex).BurnItem();

        Metrics.PackUnlocked(GetPackTypeFromName(name), Group.Slots.Count(slot => slot?.IsEmpty == false));
        Club.Tutorials.AddEvent(TutorialConstants.kFirstPack);
        SaveTimerSlot(slotIndex);
        RefreshSlots();
        return true;
    }

    public static void CheckAndConvertPackFromTimerDeliveredToReadyToOpen()
    {
        if (TimerSlot == NoSlot || FindTimerItem() is not { IsDelivered: true } timer) return;
        if (Grant(FindDeliveredInfo(timer)) is not { } delivered) return;

        // An item can only be burnt in a slot.
        var slot = SlotAt(TimerSlot);
        if (slot.EquipItem(timer)) slot.BurnItem();
        slot.EquipItem(delivered);
        SaveTimerSlot(NoSlot);
        Log.Info("Successfully converted delivered timer pack to ready to open.");
    }

    /// <summary>Whether the running timer ends in a pack that can be opened: to be asked before a rush is paid.</summary>
    public static bool LeadsToPack(VirtualItem timer) => FindDeliveredInfo(timer) is not null
        && PackOpening.CanOpen(GetPackTypeFromName(GetItemName(timer)), GetSlotTier(TimerSlot));

    static InventorySlot SlotAt(int slot) => Group.Slots[slot]!;
    static VirtualItemInfo? FindInfo(string id) => EconomyController.FindVirtualItemInfo(PacksInventoryGroupName, id);
    static VirtualItemInfo? FindDeliveredInfo(VirtualItem timer) => FindInfo(GetItemName(timer) + DeliveredMarker);

    static VirtualItem? Grant(VirtualItemInfo? info) =>
        info is not null
        && info.Gift(out var item, InventoryCollection.Root!, overwrite: false, autoEquip: false, overrideDependency: false)
            ? item
            : null;

    static void SaveTimerSlot(int slot)
    {
        Record.RewardPackSlotTimerIndex = slot;
        Club.Save();
    }

    /// <summary>Gives a slot to a timer of which the club's record knows nothing.</summary>
    static bool AdoptUnclaimedTimer()
    {
        if (TimerSlot != NoSlot || FindTimerItem() is not { } timer) return false;
        if (FindEmptySlot(isFree: GetItemName(timer) == nameof(Pack.PackType.Free)) is not { } slot) return false;
        SaveTimerSlot(slot);
        return true;
    }
}
