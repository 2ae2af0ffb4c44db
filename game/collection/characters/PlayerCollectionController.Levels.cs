using Nimbar.Economy;
using static Nimbar.Economy.Currency;
using static Nimbar.Economy.VirtualItemInfoCollection;
using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

// A character is an item. His level is the number of upgrades in that item's own inventory.
public sealed partial class PlayerCollectionController
{
    public const string PlayersGroup = "Players", UpgradesGroup = "PlayerUpgrades", AbilityUpgradesGroup = "AbilityUpgrades";

    /// <summary>Stands for a character's present level where a level is asked for.</summary>
    public const int PresentLevel = -1;

    static Inventory Root => InventoryCollection.Root!;
    static Inventory.InventoryGroup PlayerGroup => Root[PlayersGroup];

    public static string GetEconomyName(string name) => $"Player{name}";
    public static string GetUpgradeVirtualItemInfoName(RarityType rarity, int level) => $"Player{rarity}{level}";
    public static string GetAbilityUpgradeVirtualItemInfo(int level) => $"AbilityUpgrade{level}";

    public static VirtualItemInfo GetVirtualItemInfoNextUpgradeOfPlayer(HockeyPlayerData player, int startLevel = PresentLevel)
    {
        int from = startLevel == PresentLevel ? player.ArcadeAttributes.Level : startLevel;
        return LevelItem(player.ArcadeAttributes.Rarity, from + 1);
    }

    public static VirtualItemInfo GetVirtualItemInfoNextUpgradeOfAbility(HockeyPlayerData player) =>
        GetVirtualItemInfo(GetAbilityUpgradeVirtualItemInfo(player.SpecialAbilityLevel + 1));

    public static CurrencyPairVariable GetPlayerUpgradeCost(HockeyPlayerData player) =>
        GetVirtualItemInfoNextUpgradeOfPlayer(player).PurchaseCurrency;

    /// <summary>The price of all levels up to the one at which he joins.</summary>
    public static CurrencyPairVariable GetPlayerUnlockCost(HockeyPlayerData player)
    {
        CurrencyPairVariable[] prices = [.. Enumerable.Range(1, GetUnlockLevel(player))
            .Select(level => LevelItem(player.ArcadeAttributes.Rarity, level).PurchaseCurrency)];
        return new(prices[^1].Currency, prices.Sum(price => (int)price.Amount));
    }

    public static CurrencyPairVariable GetAbilityUpgradeCost(HockeyPlayerData player) =>
        GetVirtualItemInfoNextUpgradeOfAbility(player).PurchaseCurrency;

    public static bool CanUpgradeAbilityLevel(HockeyPlayerData player) =>
        player.ArcadeAttributes.Level >= GetNextAbiltyUpgradeLevel(player);

    /// <summary>The character level that allows the next upgrade of his ability.</summary>
    public static int GetNextAbiltyUpgradeLevel(HockeyPlayerData player) =>
        kSpecialAbilityUpgradeLevelMultiplier * (player.SpecialAbilityLevel + 1);

    /// <summary>The level at which he joins the user.</summary>
    public static int GetUnlockLevel(HockeyPlayerData player) =>
        GetVirtualItemInfo(player.GetEconomyName()).GamePerformanceData is [var level, ..] ? Math.Max(level, 1) : 1;

    public static VirtualItem? GetItemFromGroup(string itemName, Inventory.InventoryGroup group) =>
        group.Items.FirstOrDefault(item => item?.Info?.ID == itemName);

    public static VirtualItem? GetPlayerItemFromGroup(HockeyPlayerData player) =>
        GetItemFromGroup(player.GetEconomyName(), PlayerGroup);

    public static List<VirtualItem> GetPlayerGroupItems() => [.. PlayerGroup.Items.OfType<VirtualItem>()];

    public static VirtualItem? GetOrAddAndGetItemFromGroup(string itemName, Inventory.InventoryGroup group, Inventory inventory)
    {
        if (GetItemFromGroup(itemName, group) is { } owned) return owned;
        GetVirtualItemInfo(itemName)
            .Gift(out var given, inventory, overwrite: false, autoEquip: false, overrideDependency: false);
        return given;
    }

    /// <summary>Gives that one level: whoever grants several adds the lower ones first.</summary>
    public static void AddPlayerAtLevelWithRarity(string playerName, int level, RarityType rarityType, int abilityLevel)
    {
        if (GetOrAddAndGetItemFromGroup(playerName, PlayerGroup, Root)?.Inventory is not { } own) return;
        GetOrAddAndGetItemFromGroup(GetUpgradeVirtualItemInfoName(rarityType, level), own[UpgradesGroup], own);
        GetOrAddAndGetItemFromGroup(GetAbilityUpgradeVirtualItemInfo(abilityLevel), own[AbilityUpgradesGroup], own);
    }

    /// <summary>He gets the tokens and the levels that he lacks, and keeps what he has beyond them.</summary>
    public void RaiseForFree(HockeyPlayerData character, int topLevel)
    {
        if (GetPlayerCurrency(character.UniqueName) is not { } tokens)
            Metrics.GenericException("HandleForceUpgrade currency is null");
        else
        {
            long lacking = GetTokensToPlayerLevel(character, topLevel) - tokens.Balance;
            if (lacking > 0 && tokens.AwardCurrency(lacking, applyMultiplier: false) == 0)
                Metrics.GenericException("HandleForceUpgrade awarded = 0");
        }
        for (int level = 1; level <= topLevel; level++)
            AddPlayerAtLevelWithRarity(character.GetEconomyName(), level, character.ArcadeAttributes.Rarity, abilityLevel: 0);
        LevelAgain(character);
    }

    /// <summary>For after a purchase.</summary>
    public void LevelAgain(HockeyPlayerData character) =>
        LevelCollectionPlayerAtIndex(CollectionPlayers.FindIndex(other => other.PlayerId == character.PlayerId));

    /// <summary>Reads a character's levels from the inventory again. A locked one has level 0 and ability level -1.</summary>
    public void LevelCollectionPlayerAtIndex(int index)
    {
        var character = CollectionPlayers[index];
        var own = GetOrAddAndGetItemFromGroup(character.GetEconomyName(), PlayerGroup, Root)?.Inventory;
        character.ArcadeAttributes.Level = own?[UpgradesGroup].Items.ItemCount ?? 1;
        character.SpecialAbilityLevel = own?[AbilityUpgradesGroup].Items.ItemCount - 1 ?? 0;
        character.GeneratePlayerAttributesFromLevel();
    }

    public void AddStarterCharacters()
    {
        foreach (string name in StarterPlayerNames)
        {
            if (GetPlayerCurrency(name) is not { } tokens) Metrics.GenericException("AddStarterCharacters currency is null");
            else if (GrantFirstLevel(name, tokens) == 0) Metrics.GenericException("AddStarterCharacters awarded = 0");
        }
    }

    /// <summary>Gives a character like a starter; false when the user has tokens of his already.</summary>
    public bool GiftPlayer(int playerID) =>
        GetCollectionPlayerFromID(playerID) is { UniqueName: { Length: > 0 } name }
        && GetPlayerCurrency(name) is { } tokens
        && GrantFirstLevel(name, tokens) is not null;

    /// <summary>Answers how many tokens came with the level, or none when it wasn't granted.</summary>
    static long? GrantFirstLevel(string name, Currency tokens)
    {
        if (tokens.Balance > 0 || LevelItem(RarityType.Common, 1).GamePerformanceData is not [var needed, ..]) return null;
        long awarded = tokens.AwardCurrency(needed, applyMultiplier: false);
        AddPlayerAtLevelWithRarity(GetEconomyName(name), level: 1, RarityType.Common, abilityLevel: 0);
        return awarded;
    }

    static VirtualItemInfo LevelItem(RarityType rarity, int level) =>
        GetVirtualItemInfo(GetUpgradeVirtualItemInfoName(rarity, level));
}
