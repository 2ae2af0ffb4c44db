using Blueline.Tools;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Bench;

/// <summary>What the newcomer does in the arcade: he buys every upgrade that he can, fields his best three, and climbs.</summary>
sealed class Climber(Sitting sitting)
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;

    /// <summary>Buys unlocks, levels and ability levels, for the strongest first, and says how many.</summary>
    public int Upgrade()
    {
        int bought = 0;
        while (Collection.GetGoalieLessPlayerCollection().Where(CanImprove).MaxBy(Rating) is { } character)
        {
            Improve(character);
            bought++;
        }
        return bought;
    }

    /// <summary>From the hub by way of mode, squad and map to the ice, and back. Without energy he waits.</summary>
    /// <param name="favourites">Ids of characters whom he fields before stronger ones.</param>
    public void PlayNext(int modeIndex, params int[] favourites)
    {
        var energy = EnergyController.Instance!;
        if (!energy.CanPlayGame) Sitting.PassTime(energy.TotalRegenerationTimeUntilPlay);

        // Until his second win the menus choose his opponents, beginning with the hub's button.
        if (UserStatsAccessor.MatchesWon < MatchLoader.GentleWins) FrontEndScripts.Find<ArcadeHUB>().PlayButtonPressed();
        else sitting.Open(MenuNames.ModeSelect);
        sitting.Until(() => FrontEndScripts.IsSettled);
        var modes = FrontEndScripts.Find<ArcadeModeSelect>();
        var button = modes.Buttons.Single(each => each.GameModeDefinitionIndex == modeIndex);
        sitting.Until(() => button.TakesPresses);
        button.OnPressed();
        sitting.Until(() => FrontEndScripts.IsSettled);
        if (Sitting.Navigation.GetCurrentMenu()!.Get<ArcadeTeamSelect>() is { } squad) ChooseSquad(squad, favourites);

        if (!MatchLoader.Instance!.IsBusy)
        {
            var map = FrontEndScripts.Find<ArcadeLevelProgression>();
            ChooseOpponent(map).OnPressed();
            map.OnPlayPressed();
        }
        sitting.PlayMatch();
        sitting.GoHome();
    }

    static int Rating(HockeyPlayerData character) => IsLocked(character) ? 0 : character.GetOverallPlayerRating();

    static bool CanImprove(HockeyPlayerData character) => CanBuyLevel(character) || CanBuyAbility(character);

    static bool CanBuyLevel(HockeyPlayerData character) =>
        Collection.IsUpgradable(character) && CanPay(CharacterSheet.PriceOfNextLevel(character));

    static bool CanBuyAbility(HockeyPlayerData character) => !IsLocked(character)
        && character.SpecialAbilityLevel < Collection.PlayerKeyValues.MaxSpecialAbilityLevel
        && CanUpgradeAbilityLevel(character) && CanPay(GetAbilityUpgradeCost(character));

    static bool CanPay(Nimbar.Economy.Currency.CurrencyPairVariable price) => price.Currency!.Balance >= price.Amount;

    /// <summary>A boss who has come; else the weakest of the next rung, or at the top of the last.</summary>
    static ArcadeLevelProgressionLevel ChooseOpponent(ArcadeLevelProgression map)
    {
        var open = map.Owner.AllBelow<ArcadeLevelProgressionLevel>().FindAll(level => level.Accessible);
        return open.Find(level => level is { Boss: true, Complete: false })
            ?? open.Where(level => !level.Boss).MaxBy(level => level.Index)!;
    }

    void Improve(HockeyPlayerData character)
    {
        Collection.SelectedPlayerID = character.PlayerId;
        sitting.Open(MenuNames.PlayerUpgrade);
        var screen = FrontEndScripts.Find<ArcadePlayerUpgrade>();
        bool isLevel = CanBuyLevel(character);
        var button = isLevel ? screen.Sheet.UpgradeButton : screen.Sheet.AbilityUpgradeButton;
        if (isLevel) sitting.Ledger.Paid(CurrencyNames.Cash, screen.Sheet.UpgradeCostText);
        else sitting.Ledger.Paid(CurrencyNames.Shards, screen.Sheet.AbilityUpgradeCostText);
        sitting.Until(() => screen.Ceremony.IsRunning, step: () =>
        {
            button.Click();
            sitting.Wait(0.1f);
        });
        sitting.Until(() => !screen.Ceremony.IsRunning);
        sitting.GoHome();
    }

    void ChooseSquad(ArcadeTeamSelect screen, int[] favourites)
    {
        var roster = Collection.GetGoalieLessPlayerCollection();
        Mode.FilterGameModeCharacters(roster, removeLocked: false);
        SortPlayerListHighestLevelFirst(roster);
        var wanted = roster.Where(character => !IsLocked(character))
            .OrderByDescending(character => favourites.Contains(character.PlayerId)).ThenByDescending(Rating)
            .Take(GameMode.SkatersInASquad).ToList();

        int[] squad = Mode.Data.SquadPlayerIDs;
        foreach (var (place, spot) in screen.LineupContainers.Index())
            if (!wanted.Exists(character => character.PlayerId == squad[place + 1])) screen.UnselectPlayer(spot);
        foreach (var character in wanted) screen.ButtonPressed(roster.IndexOf(character));
        screen.OnNewContinueButtonPressed();
        sitting.Until(() => FrontEndScripts.IsSettled || MatchLoader.Instance!.IsBusy);
    }
}
