using Nimbar.Economy;

namespace ZazovaZido;

// The buildings of the club's stadium: five groups of items, each with one slot for the one that stands.
public sealed partial class EconomyController
{
    public string StadiumInventoryGroupName = "", SeatsInventoryGroupName = "", JumbotronsInventoryGroupName = "";
    public string ClubShopsInventoryGroupName = "", FastFoodInventoryGroupName = "";

    string[] ArenaGroups =>
    [
        StadiumInventoryGroupName, SeatsInventoryGroupName, JumbotronsInventoryGroupName, ClubShopsInventoryGroupName,
        FastFoodInventoryGroupName,
    ];

    public VirtualItem? GetUndeliveredItemInArenaStoreGroup(string groupName) =>
        Root[groupName].Items.FirstOrDefault(item => item is { IsDelivered: false });

    public bool IsUndeliveredItemInArenaStoreGroup(string groupName) =>
        GetUndeliveredItemInArenaStoreGroup(groupName) is not null;

    public VirtualItem? GetUndeliveredItemInArenaStore() =>
        ArenaGroups.Select(GetUndeliveredItemInArenaStoreGroup).FirstOrDefault(item => item is not null);

    public bool IsUndeliveredItemInArenaStore() => GetUndeliveredItemInArenaStore() is not null;

    /// <summary>The names of a group's items sort in the order in which they are built.</summary>
    public void EquipHighestOwnedInArenaStoreGroup(string groupName)
    {
        var best = Root[groupName].Items.Where(item => item is { IsDelivered: true })
            .MaxBy(item => item!.Info!.ID, StringComparer.Ordinal);
        if (best is { IsEquipped: false }) SlotOf(groupName).EquipItem(best);
    }

    /// <summary>A stadium that stands is left standing: only <see cref="EquipCompletedStadium"/> replaces it.</summary>
    public void EquipHighestOwnedPerArenaStoreGroup()
    {
        foreach (string group in ArenaGroups)
        {
            if (group != StadiumInventoryGroupName || SlotOf(group).IsEmpty) EquipHighestOwnedInArenaStoreGroup(group);
        }
    }

    public void EquipCompletedStadium(string stadiumId)
    {
        if (GetVirtualItem(stadiumId) is not { IsDelivered: true, IsEquipped: false } stadium) return;
        if (Root[StadiumInventoryGroupName].Items.Contains(stadium)) SlotOf(StadiumInventoryGroupName).EquipItem(stadium);
    }

    public static string GetArenaVirtualItemI2Text(VirtualItem virtualItem) => GetArenaVirtualItemI2Text(virtualItem.Info!.ID);
    public static string GetArenaVirtualItemI2Text(string arenaItemId) => Localisation.Get($"Arenas/{arenaItemId}");

    // What has been built changes neither income nor matches.
    public int GetUserIncomeBoostPercent() => 0;
    public int GetUserStadiumGameDayIncome() => 0;
    public string GetUserStadiumItemName() => "stadium_01";
    public int? GetUserJumbotronModelIndex() => 0;
    public void UpdateDynamicEconomyDerivedMatchDataValues() { }
    public void SetStaticEconomyDerivedMatchDataValues() { }

    static InventorySlot SlotOf(string groupName) => Root[groupName].Slots[0]!;
}
