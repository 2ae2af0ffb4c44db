using Blueline.Tools;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Bench;

/// <summary>What the newcomer does in the arcade: he buys every upgrade that he can, fields his best three, and climbs.</summary>
/// <param name="past">
/// The matches that he remembers. Where he has lost twice he first earns tokens from opponents whom he has beaten; without any
/// memory he never does.
/// </param>
sealed class Climber(Sitting sitting, IReadOnlyList<LadderCareer.Outcome>? past = null)
{
    const int Patience = 2;

    /// <summary>He looks for the strongest of those whom the map calls easy: his squad is three upgrades ahead of them.</summary>
    public const int SafeLead = 450;

    /// <summary>He fields a character for an objective if that costs his squad no more than two levels.</summary>
    const int WorthOfAnObjective = 300;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;

    /// <summary>Buys levels and ability levels, first for the strongest of the ladder that he climbs, and counts them.</summary>
    public int Upgrade()
    {
        int bought = 0;
        var climbed = LadderScripts.Controller.ClimbedGameMode.Definition;
        while (Collection.GetGoalieLessPlayerCollection().Where(CanImprove)
            .MaxBy(character => (climbed.Allows(character), Rating(character))) is { } character)
        {
            Improve(character);
            bought++;
        }
        return bought;
    }

    /// <summary>From the hub by way of mode, squad and map to the ice, and back. Without energy he waits.</summary>
    /// <param name="favourites">Ids of characters whom he fields before slightly stronger ones.</param>
    public void PlayNext(int modeIndex, params int[] favourites)
    {
        var energy = EnergyController.Instance!;
        if (!energy.CanPlayGame) Sitting.PassTime(energy.TotalRegenerationTimeUntilPlay);

        // Until his second win the menus choose his opponents, beginning with the hub's button.
        bool isLed = UserStatsAccessor.MatchesWon < ArcadeContent.Strength.GentleWins;
        if (isLed) FrontEndScripts.Find<ArcadeHUB>().PlayButtonPressed();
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

    static GameMode.OpponentInfo InfoOf(ArcadeLevelProgressionLevel level) => Mode.Data.ProgressionOpponents[level.Index];

    /// <summary>The character whose tokens he can win there, if he has any use for them.</summary>
    static HockeyPlayerData? PrizeOf(ArcadeLevelProgressionLevel level)
    {
        var rewards = InfoOf(level).Rewards;
        return rewards.ElementAtOrDefault(InfoOf(level).RewardsContainCharacter()) is { } prize
            ? Collection.GetCollectionPlayerFromID(prize.PlayerId) : null;
    }

    /// <summary>
    /// A boss who has come; else one of the next rung, or at the top of the last: the strongest of whom he is ahead, or the
    /// weakest.
    /// </summary>
    ArcadeLevelProgressionLevel ChooseOpponent(ArcadeLevelProgression map)
    {
        var open = map.Owner.AllBelow<ArcadeLevelProgressionLevel>().FindAll(level => level.Accessible);
        if (open.Find(level => level is { Boss: true, Complete: false }) is { } boss) return boss;
        open.RemoveAll(level => level.Boss);
        int squad = Collection.ActiveTeamData!.GetOverallTeamRating(), rung = open.Max(level => InfoOf(level).ProgressionLevel);
        var choice = open.FindAll(level => InfoOf(level).ProgressionLevel == rung);
        var next = choice.Find(level => InfoOf(level).Overall <= squad - SafeLead) ?? choice[^1];
        bool isPatient = past is not null && (next.Complete || IsTooStrong(InfoOf(next), map.RatingColours));
        return isPatient ? ChoosePrize(open) ?? next : next;
    }

    /// <summary>The map says so by its colours, or he was so twice and no upgrade has come since.</summary>
    bool IsTooStrong(GameMode.OpponentInfo opponent, OpponentColours colours)
    {
        int squad = Collection.ActiveTeamData!.GetOverallTeamRating();
        var colour = colours.Of(opponent.Overall, squad);
        if (colour == colours.DifficultOpponentColor || colour == colours.ImpossibleOpponentColor) return true;
        var tries = past!.Where(match => match.Mode == Mode.GameModeDefinitionName && match.Rung == opponent.ProgressionLevel);
        return tries.Count() >= Patience && tries.Last().Squad >= squad;
    }

    /// <summary>
    /// The easiest of those whom he has beaten who gives tokens for his squad. Where the ladder is won they are for somebody new.
    /// </summary>
    static ArcadeLevelProgressionLevel? ChoosePrize(List<ArcadeLevelProgressionLevel> open)
    {
        bool isWon = Mode.IsTopTier(Mode.Data.Tier);
        return open.Where(level => level.Complete && PrizeOf(level) is not null)
            .MaxBy(level => (IsWanted(PrizeOf(level)!), -level.Index));

        bool IsWanted(HockeyPlayerData character) =>
            isWon ? IsLocked(character) : Mode.Data.SquadPlayerIDs.Contains(character.PlayerId);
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
            .OrderByDescending(character =>
                Rating(character) + (favourites.Contains(character.PlayerId) ? WorthOfAnObjective : 0))
            .Take(GameMode.SkatersInASquad).ToList();

        int[] squad = Mode.Data.SquadPlayerIDs;
        foreach (var (place, spot) in screen.LineupContainers.Index())
            if (!wanted.Exists(character => character.PlayerId == squad[place + 1])) screen.UnselectPlayer(spot);
        foreach (var character in wanted) screen.ButtonPressed(roster.IndexOf(character));
        screen.OnNewContinueButtonPressed();
        sitting.Until(() => FrontEndScripts.IsSettled || MatchLoader.Instance!.IsBusy);
    }
}
