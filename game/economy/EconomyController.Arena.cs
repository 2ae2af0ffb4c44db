using Nimbar.Economy;

namespace ZazovaZido;

// The buildings of the club's stadium: five groups of items, each with one slot for the one that stands.
public sealed partial class EconomyController
{
    const string FirstStadium = "stadium_01", GateMoneyKey = "gateMoney";
    const int Percent = 100;

    public string StadiumInventoryGroupName = "", SeatsInventoryGroupName = "", JumbotronsInventoryGroupName = "";
    public string ClubShopsInventoryGroupName = "", FastFoodInventoryGroupName = "";

    public string[] ArenaGroups =>
    [
        StadiumInventoryGroupName, SeatsInventoryGroupName, JumbotronsInventoryGroupName, ClubShopsInventoryGroupName,
        FastFoodInventoryGroupName,
    ];

    /// <summary>Every building that is sold has been bought.</summary>
    public bool IsArenaFinished => ArenaGroups.All(group =>
        VirtualItemInfoCollection.GetVirtualItemInfoGroup(group).All(building => Root.HasItem(building!.ID)));

    public VirtualItem? GetUndeliveredItemInArenaStoreGroup(string groupName) =>
        Root[groupName].Items.FirstOrDefault(item => item is { IsDelivered: false });

    public bool IsUndeliveredItemInArenaStoreGroup(string groupName) =>
        GetUndeliveredItemInArenaStoreGroup(groupName) is not null;

    public VirtualItem? GetUndeliveredItemInArenaStore() =>
        ArenaGroups.Select(GetUndeliveredItemInArenaStoreGroup).FirstOrDefault(item => item is not null);

    public bool IsUndeliveredItemInArenaStore() => GetUndeliveredItemInArenaStore() is not null;

    /// <summary>Buys a building, on which the work begins; the club's record notes it, so that its end is announced.</summary>
    public bool BeginBuilding(string itemName)
    {
        if (!BuyItem(itemName)) return false;
        ChangeStadium(stadium => stadium.SetBuildItem(itemName));
        return true;
    }

    /// <summary>Pays for a building to be finished now.</summary>
    public bool RushBuilding(string itemName)
    {
        if (!RushBuyItem(itemName)) return false;
        ChangeStadium(stadium => stadium.ClearBuildItem(itemName));
        return true;
    }

    /// <summary>The names of a group's items sort in the order in which they are built.</summary>
    public void EquipHighestOwnedInArenaStoreGroup(string groupName)
    {
        var best = Root[groupName].Items.Where(item => item is { IsDelivered: true })
            .MaxBy(item => item!.Info!.ID, StringComparer.Ordinal);
        if (best is { IsEquipped: false }) SlotOf(groupName).EquipItem(best);
    }

    /// <summary>A stadium that stands is left standing: it is replaced only as the next one is finished.</summary>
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

    /// <summary>The stadium that stands, in which the club plays at home.</summary>
    public string GetUserStadiumItemName() => SlotOf(StadiumInventoryGroupName).CurrentItem?.Info?.ID ?? FirstStadium;

    /// <summary>The fans whom the buildings bring in.</summary>
    public int GetUserIncomeBoostPercent() => SumOfWhatStands(boost: 0);

    /// <summary>The noise that they make.</summary>
    public int GetUserHomeAdvantagePercent() => SumOfWhatStands(boost: 1);

    /// <summary>The cash that a league match at home brings. Even the first stadium has some fans.</summary>
    public int GetUserStadiumGameDayIncome() =>
        KeyValues.GetKeyValue(GateMoneyKey, 0) * (Percent + GetUserIncomeBoostPercent()) / Percent;

    public int? GetUserJumbotronModelIndex() => 0;

    /// <summary>The club's hub calls it with each refresh.</summary>
    public void UpdateDynamicEconomyDerivedMatchDataValues() { }
    public void SetStaticEconomyDerivedMatchDataValues() { }

    /// <summary>Nobody was told of a building that was finished while the game was closed or another user played.</summary>
    void OpenArena()
    {
        GrantFirstStadium();
        foreach (string group in ArenaGroups) EquipHighestOwnedInArenaStoreGroup(group);
    }

    /// <summary>Every club has its first stadium for nothing.</summary>
    void GrantFirstStadium()
    {
        if (StadiumInventoryGroupName == "" || Root.HasItem(FirstStadium)) return;
        bool standsAlone = SlotOf(StadiumInventoryGroupName).IsEmpty;
        GetVirtualItemInfo(FirstStadium).Gift(Root, overwrite: false, autoEquip: standsAlone, overrideDependency: false);
    }

    /// <summary>A building that is finished takes the place of the one before it.</summary>
    void EquipFinishedBuilding(VirtualItem? item)
    {
        if (item?.Info?.ItemGroupID is { } group && ArenaGroups.Contains(group)) EquipHighestOwnedInArenaStoreGroup(group);
    }

    static void ChangeStadium(Action<FranchiseStadium> change)
    {
        if (FranchiseTeamManager.Instance?.GetFranchise() is not { } club) return;
        change(club.StadiumInfo);
        club.Save();
    }

    /// <summary>A building that a better one has replaced counts no more.</summary>
    int SumOfWhatStands(int boost) =>
        ArenaGroups.Sum(group => SlotOf(group).CurrentItem?.Info?.GamePerformanceData?.ElementAtOrDefault(boost) ?? 0);

    static InventorySlot SlotOf(string groupName) => Root[groupName].Slots[0]!;
}
