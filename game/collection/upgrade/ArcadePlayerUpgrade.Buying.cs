using Nimbar.Economy;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

// Everything is bought at the height of the ceremony, into the inventory of the character's own item.
public sealed partial class ArcadePlayerUpgrade
{
    public required CannotAffordPurchasePopup CannotAffordPopup;

    /// <summary>Neither a ceremony nor a change of skin is under way.</summary>
    bool IsAtRest => Ceremony is { IsRunning: false, IsTappedThrough: false } && !isSwappingSkin;

    public void OnUpgradePressed()
    {
        if (_playerData is not { } character || !IsAtRest || Collection.IsMaxed(character) || !NoteUpgradePressed()) return;
        if (InventoryForLevels(character) is not { } inventory) return;
        if (Sheet.CanAffordUpgrade)
        {
            Celebrate(() => BuyLevel(character, inventory));
            return;
        }
        CompleteStep();
        LeaveOutFurtherSteps();
        CannotAffordPopup.Show(CharacterSheet.PriceOfNextLevel(character).Currency!);
    }

    public void OnUpgradeAbilityPressed()
    {
        if (_playerData is not { } character || !IsAtRest || !Sheet.CanAffordAbilityUpgrade) return;
        var upgrade = GetVirtualItemInfoNextUpgradeOfAbility(character);
        if (GetPlayerItemFromGroup(character)?.Inventory is { } inventory && upgrade.CanBuy(inventory))
            Celebrate(() => BuyAbility(character, upgrade, inventory));
    }

    /// <summary>None if the character's item is not what it should be; that is reported.</summary>
    static Inventory? InventoryForLevels(HockeyPlayerData character)
    {
        var item = GetPlayerItemFromGroup(character);
        string? fault = item switch
        {
            null => "OnUpgradePressed playerItem is null",
            { Info: null } => "OnUpgradePressed playerItem.Info is null",
            { Info.GamePerformanceData: null } => "OnUpgradePressed playerItem.Info.GamePerformanceData is null",
            { Info.GamePerformanceData: [] } => "OnUpgradePressed playerItem.Info.GamePerformanceData.Length == 0",
            _ => null,
        };
        if (fault is null) return item?.Inventory;
        Metrics.GenericException(fault);
        return null;
    }

    static void Report(Metrics.PlayerActionType action, HockeyPlayerData character, int level) =>
        Metrics.PlayerAction(action, character.FullName, Collection.GetOverallPlayerRating(), level);

    /// <summary>An unlock buys every level up to the one at which he joins, which is what its price shows.</summary>
    static UpgradeCeremony.Outcome BuyLevel(HockeyPlayerData character, Inventory inventory)
    {
        int before = character.ArcadeAttributes.Level, unlockLevel = GetUnlockLevel(character);
        for (int level = before; level < Math.Max(before + 1, unlockLevel); level++)
            if (!GetVirtualItemInfoNextUpgradeOfPlayer(character, level).Buy(inventory, overwrite: true, autoEquip: false))
                return UpgradeCeremony.Outcome.Nothing;

        AddPlayerAtLevelWithRarity(character.GetEconomyName(), unlockLevel, character.ArcadeAttributes.Rarity, abilityLevel: 0);
        Collection.LevelAgain(character);
        AwardFiveStars(character);
        bool joined = character.ArcadeAttributes.Level == unlockLevel;
        if (joined) Collection.SetJoinedPlayerSeen(character.PlayerId);
        var action = joined ? Metrics.PlayerActionType.Unlock : Metrics.PlayerActionType.UpgradeLevel;
        Report(action, character, character.ArcadeAttributes.Level);
        return joined ? UpgradeCeremony.Outcome.Unlocked : UpgradeCeremony.Outcome.LevelUp;
    }

    static UpgradeCeremony.Outcome BuyAbility(HockeyPlayerData character, VirtualItemInfo upgrade, Inventory inventory)
    {
        if (!upgrade.Buy(inventory, overwrite: true, autoEquip: false)) return UpgradeCeremony.Outcome.Nothing;
        Collection.LevelAgain(character);
        Report(Metrics.PlayerActionType.UpgradeAbility, character, character.SpecialAbilityLevel);
        return UpgradeCeremony.Outcome.PowerUp;
    }

    UpgradeCeremony.Outcome GiveFiveLevels(HockeyPlayerData character)
    {
        bool joins = IsLocked(playerBeforeGift ?? character);
        playerBeforeGift = null;
        Collection.RaiseForFree(character, FiveStars);
        Collection.SetJoinedPlayerSeen(character.PlayerId);
        return joins ? UpgradeCeremony.Outcome.Unlocked : UpgradeCeremony.Outcome.LevelUp;
    }

    void HandleForceUpgrade()
    {
        if (_playerData is { } character) Celebrate(() => GiveFiveLevels(character));
        else Metrics.GenericException("HandleForceUpgrade _playerData is null");
    }

    void Celebrate(Func<UpgradeCeremony.Outcome> purchase) => Run(UpgradeEffect(purchase));

    IEnumerator<Wait> UpgradeEffect(Func<UpgradeCeremony.Outcome> purchase)
    {
        var outcome = UpgradeCeremony.Outcome.Nothing;
        yield return Wait.For(Ceremony.Perform(_player!, () =>
        {
            outcome = purchase();
            CompleteStep();
            ShowSheet();
            return outcome;
        }));
        NoteCeremonyOver(joined: outcome == UpgradeCeremony.Outcome.Unlocked);
    }
}
