using Nimbar.Economy;

namespace ZazovaZido;

// A character's skins lie in his own inventory, and the one in its slot is worn.
public sealed partial class PlayerCollectionController
{
    public const string SkinsGroup = "Skins";

    public static string GetPlayerSkinVirtualItemInfo(string name, SkinType skin) => $"Skin{name}{skin}";

    public bool HasSkinItems(int playerID) => InventoryOf(playerID)?[SkinsGroup].Items.ItemCount > 0;

    public bool CanAwardPlayerSkin(int playerID, SkinType skin)
    {
        if (InventoryOf(playerID) is null) return false;
        try { return VirtualItemInfoCollection.GetVirtualItemInfo(SkinName(playerID, skin)) is not null; }
        catch (ArgumentException) { return false; }
    }

    public bool AwardPlayerSkin(int playerID, SkinType skin) =>
        InventoryOf(playerID) is { } own
        && GetOrAddAndGetItemFromGroup(SkinName(playerID, skin), own[SkinsGroup], own) is not null;

    public bool OwnsSkin(int playerID, SkinType skin) => SkinItem(playerID, skin) is not null;
    public bool HasSkinEquipped(int playerID) => SkinSlot(playerID) is { IsEmpty: false };

    public SkinType GetEquippedSkinType(int playerID)
    {
        if (SkinSlot(playerID)?.CurrentItem?.Info is not { } worn) return SkinType.None;
        for (var skin = SkinType.Gold; skin < SkinType.Num; skin++)
        {
            if (worn.ID.Contains(skin.ToString())) return skin;
        }
        return SkinType.None;
    }

    public bool IsSkinEquipped(int playerID, SkinType skin) => SkinItem(playerID, skin) is { IsEquipped: true };

    /// <summary><see cref="SkinType.None"/> takes the worn one off.</summary>
    public void EquipSkin(int playerID, SkinType skin)
    {
        if (SkinSlot(playerID) is not { } slot) return;
        if (skin == SkinType.None) slot.UnequipItem();
        else if (SkinItem(playerID, skin) is { } item && slot.EquipItem(item)) AddPlayerSkinSeen(playerID, skin);
    }

    public void AddPlayerSkinSeen(int playerID, SkinType skin)
    {
        var seen = SkinsSeenOf(playerID);
        if (seen is not null && seen.Skins.Contains(skin)) return;
        if (seen is null) Record.PlayerSkinsSeen.Add(new() { PlayerID = playerID, Skins = [skin] });
        else seen.Skins.Add(skin);
        Save();
    }

    /// <summary>A character without skins has nothing new to show.</summary>
    public bool HasPlayerSkinBeenSeen(int playerID, SkinType skin) =>
        !HasSkinItems(playerID) || SkinsSeenOf(playerID)?.Skins.Contains(skin) == true;

    SkinsSeen? SkinsSeenOf(int playerID) => Record.PlayerSkinsSeen.Find(seen => seen.PlayerID == playerID);

    string SkinName(int playerID, SkinType skin) =>
        GetPlayerSkinVirtualItemInfo(GetCollectionPlayerFromID(playerID)!.UniqueName, skin);

    Inventory? InventoryOf(int playerID) =>
        GetCollectionPlayerFromID(playerID) is { } character ? GetPlayerItemFromGroup(character)?.Inventory : null;

    InventorySlot? SkinSlot(int playerID) => InventoryOf(playerID)?[SkinsGroup].Slots.FirstOrDefault();

    VirtualItem? SkinItem(int playerID, SkinType skin) =>
        InventoryOf(playerID) is { } own ? GetItemFromGroup(SkinName(playerID, skin), own[SkinsGroup]) : null;
}
