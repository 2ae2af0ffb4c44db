using Blueline.Tools;
using Nimbar.Social;
using static Blueline.Tests.Hands;
using static Blueline.Tools.LadderScripts;

namespace Blueline.Tests;

public sealed class ModeScreenTests
{
    public ModeScreenTests() => Front.Start();

    static GameMode Active => Controller.ActiveGameMode;
    static EnergyController Energy => EnergyController.Instance!;

    static List<bool> Trophies(GameModeDisplayButton button) =>
        [.. button.TrophyContainer.AllBelow<GameModeTrophy>().Select(trophy => trophy.OnObject.ActiveSelf)];

    static ArcadeLevelProgression OpenMap() => Front.Open<ArcadeLevelProgression>();

    static void UseUpFreeMatchesAndLeave(int energy)
    {
        while (Energy.NextGameIsEnergyFree()) UserStatsAccessor.MatchCompleted(won: true);
        Energy.Currency.DeductCurrency(Energy.CurrentBalance - energy);
    }

    [Fact]
    public void TheWinThatEndsATierIsCelebratedAndThenOpensTheModeThatWaitedForIt()
    {
        Enter("PondCup").Climb(4).Data.Locked = false;
        var buttons = Front.Open<ArcadeModeSelect>().Buttons;
        Assert.Equal([true, true, true, false], Trophies(buttons[0]));
        Assert.Equal("Reach Tier 2 of Pond Cup", buttons[1].TierToUnlock.Value);
        Assert.Equal("Become Champion of World Tour\nCharacters still to sign (Epic Legend): 3", buttons[4].TierToUnlock.Value);
        Assert.True(buttons[1].LockContainer.ActiveSelf);
        Assert.False(Front.Navigation.MenuCanvasGraphicRaycaster);

        Play.Until(() => buttons[0].TierUpDownAnimator.ActiveAndEnabled, within: 3);
        Play.Until(() => buttons[1].TakesPresses && Front.Navigation.MenuCanvasGraphicRaycaster, within: 3);

        Assert.Equal("Tier 2", buttons[0].Progress.Value);
        Assert.Equal([false, false, false, false, false], Trophies(buttons[0]));
        Assert.All(buttons[..2], button => Assert.True(button.Mode.Load()));
        Assert.Equal((0, false, false), (Active.Data.ProgressChange, Active.Data.TierChange, buttons[1].Mode.Data.Locked));
    }

    [Fact]
    public void ATierWithFewerLevelsShowsFewerTrophies()
    {
        ArcadeContent.Tiers.TierList[1] = ArcadeContent.Tiers.TierList[1] with { NumLevels = 2 };

        // The hub has announced the promotion, so the button only adds the trophy.
        Enter("PondCup").Climb(4).Data.TierChange = false;
        var button = Front.Open<ArcadeModeSelect>().Buttons[0];
        Front.Settle(2);

        Assert.Equal([false, false], Trophies(button));
    }

    [Fact]
    public void AModeStaysLockedUntilThreeCharactersFitIt()
    {
        Enter("PondCup").Climb(9).SeeResult();
        CharacterScripts.Raise("Boxer", 1);
        CharacterScripts.Raise("Medic", 1);
        var worldTour = Front.Open<ArcadeModeSelect>().Buttons[2];
        Front.Settle(1);
        worldTour.Button.Click();
        Assert.Equal("Characters still to sign (Modern): 1", worldTour.TierToUnlock.Value);
        Assert.Equal(MenuNames.ModeSelect, Front.MenuName);

        CharacterScripts.Raise("Gunner", 1);
        Front.Navigation.RefreshCurrentMenu();
        Front.Settle(1);
        worldTour.Button.Click();
        Front.Settle();

        Assert.True(SocialServices.PrimaryScoresService!.GetAchievement(SocialInterface.kWorld).IsComplete);
        Assert.Equal(MenuNames.LevelProgression, Front.MenuName);
        Assert.Equal(2, PlayerCollectionController.Instance!.LastActiveGameModeIndex);
    }

    [Fact]
    public void AModeWithJustThreeCharactersStaysOpenToWhoeverTakesOneOut()
    {
        foreach (string name in (string[])["Boxer", "Medic", "Gunner"]) CharacterScripts.Raise(name, 1);
        var mode = Enter("WorldTour");
        int[] squad = [.. mode.Data.SquadPlayerIDs];
        var modes = Front.Open<ArcadeModeSelect>();

        var team = Front.Open<ArcadeTeamSelect>();
        team.UnselectPlayer(team.LineupContainers[1]);
        Tap(Key.Escape);
        Front.Settle();
        mode.Load();
        Assert.Equal(squad, mode.Data.SquadPlayerIDs);

        mode.Data.SquadPlayerIDs[2] = PlayerCollectionController.NoPlayer;
        modes.ModeSelected(2);
        Front.Settle();
        Assert.Equal(MenuNames.TeamSelect, Front.MenuName);
    }

    [Fact]
    public void OnlyThoseWithALineFromABeatenOpponentCanBePlayed()
    {
        var mode = Enter("PondCup").Climb(3);
        Assert.Equal([1, 1, 3, 3], mode.Data.TierProgression[..4]);

        var map = OpenMap();

        Assert.Equal([0, 1, 2, 3, 4, 5], map.Opponents.Where(level => level.Accessible).Select(level => level.Index));
        Assert.Equal(mode.Data.TierProgression[..9].Sum(), map.Opponents.Count);
        Assert.Equal(4, map.ContentContainer.AllBelow<GameModeTrophy>().Count);
        Assert.Equal(5, mode.Data.LastPlayedOpponentIndex);
        Assert.Contains("Clash of Ages", Shown);
    }

    [Fact]
    public void OnALadderThatWasDealtAnewTheMapStandsAtTheNextRungToWin()
    {
        ClubScripts.Club.NoteTutorialEvent(TutorialConstants.kOpponentSelectPlay);
        var mode = Enter("PondCup").Climb(2).SeeResult();
        mode.ChooseLadderOpponent(mode.Data.ProgressionOpponents.FindLastIndex(opponent => opponent.ProgressionLevel == 2));
        mode.AdvanceProgress(didWin: true);
        mode.Data.NewOpponentsRequired = false;
        mode.SeeResult().Definition.OpponentGenerationVersion++;
        mode.GenerateProgressionTree();

        // He had come by way of the weakest, and needn't go on with the strongest.
        OpenMap();
        Assert.Equal(mode.Data.ProgressionOpponents.FindLastIndex(opponent => opponent.ProgressionLevel == 3),
            mode.Data.LastPlayedOpponentIndex);
    }

    [Fact]
    public void AfterAFirstWinTheMapGoesOnFromThereAndAfterAReplayUpTheLadder()
    {
        ClubScripts.Club.NoteTutorialEvent(TutorialConstants.kOpponentSelectPlay);
        var mode = Enter("PondCup").Climb(5).SeeResult();

        // Both are on the third level, which the first of them has opened.
        Assert.Equal(3, LevelAfterBeating(opponent: 3));
        Assert.Equal(5, LevelAfterBeating(opponent: 2));

        int LevelAfterBeating(int opponent)
        {
            mode.ChooseLadderOpponent(opponent);
            mode.AdvanceProgress(didWin: true);
            mode.Data.NewOpponentsRequired = false;
            OpenMap();
            Front.Navigation.NavigateHome();
            Front.Settle();
            return mode.LastPlayedOpponent!.ProgressionLevel;
        }
    }

    [Fact]
    public void TheMapStandsAtTheOpponentWhoseMatchWasQuit()
    {
        ClubScripts.Club.NoteTutorialEvent(TutorialConstants.kOpponentSelectPlay);
        var mode = Enter("PondCup").Climb(2).SeeResult();
        mode.ChooseLadderOpponent(0);
        mode.AdvanceProgress(didWin: true);
        mode.Data.NewOpponentsRequired = false;
        int weakest = mode.Data.ProgressionOpponents.FindLastIndex(opponent => opponent.ProgressionLevel == 2);
        mode.ChooseLadderOpponent(weakest);

        OpenMap();
        Assert.Equal(weakest, mode.Data.LastPlayedOpponentIndex);
    }

    [Theory, InlineData(0, true), InlineData(1, false)]
    public void ABossAppearsBesideWhoeverWasBeatenAndOpensHisFlyoutOnce(int beaten, bool above)
    {
        var mode = Enter("PondCup");
        int level = mode.Data.TierProgression.IndexOf(2);
        mode.Data.BossProgression[0] = new(level, null);
        int first = mode.Climb(level).Data.TierProgression[..level].Sum();
        mode.ChooseLadderOpponent(first + beaten);
        mode.AdvanceProgress(didWin: true);

        var map = OpenMap();
        Assert.Equal(above, map.Bosses.Single().Place.Y > map.Opponents[first].Place.Y);
        Assert.NotNull(map.Flyout);
        Assert.Equal(mode.Data.Bosses[0].TeamID, mode.Fixture.AwayTeamID);

        mode.AdvanceProgress(didWin: false);
        Front.Navigation.RefreshCurrentMenu();
        Assert.False(map.Bosses.Single().BeatenMark!.ActiveSelf);
        map.Bosses.Single().OnPressed();
        Assert.Null(map.Flyout);
        Assert.Null(mode.LastPlayedBoss);
    }

    [Fact]
    public void AKeyThatWasMeantForTheScreenBeforeDoesNotBeginTheBosssOnlyMatch()
    {
        var mode = Enter("PondCup");
        mode.Climb(mode.Data.Bosses[0].ProgressionLevel + 1).SeeResult();
        OpenMap();
        Tap(Key.Enter);
        Assert.False(MatchLoader.Instance!.IsBusy);

        Front.Settle();
        Tap(Key.Enter);
        Assert.True(MatchLoader.Instance.IsBusy);
    }

    [Theory, InlineData("ClashOfAges", "Characters still to sign (Fantasy): 3"), InlineData("PondCup", null)]
    public void AModeThatATierPromisesAlsoSaysOnTheMapWhoIsStillToSign(string ladder, string? missing)
    {
        Enter(ladder);
        var marker = OpenMap().ContentContainer.AllBelow<ArcadeLevelProgressionEndTier>()[0];
        Assert.True(marker.GameModeContainer.ActiveInHierarchy);
        Assert.Equal(missing, marker.MissingCharacters.ActiveAndEnabled ? marker.MissingCharacters.Value : null);
    }

    [Fact]
    public void AFinishedLadderEndsAtTheChampionsMarkerInAModeThatStartsHigherUp()
    {
        var mode = Enter("ClashOfAges");
        mode.Climb(mode.Data.LevelCompleted.Count);

        var map = OpenMap();

        Assert.Equal(["Tier 2", "Tier 3", "Champion"],
            map.ContentContainer.AllBelow<ArcadeLevelProgressionEndTier>().Select(marker => marker.TierName.Value));
        Assert.Equal(Localisation.Get("GameModes/MaxTierReached"), map.InfoText.Value);
    }

    [Fact]
    public void KeysOpenAndCloseAFlyoutAndPlayTheMatchForThreeEnergy()
    {
        UseUpFreeMatchesAndLeave(energy: 3);
        Enter("PondCup").Climb(1).SeeResult();
        var map = OpenMap();

        Tap(Key.Left, Key.Enter);
        Assert.Equal(0, Active.Data.LastPlayedOpponentIndex);
        Tap(Key.Escape);
        Assert.Equal((null, MenuNames.LevelProgression), (map.Flyout, Front.MenuName));
        Tap(Key.Right, Key.Enter, Key.Enter);

        Assert.Equal(0, Energy.CurrentBalance);
        int opponent = Active.Data.ProgressionOpponents[1].TeamID;
        Assert.Equal(opponent, Front.AwaitMatch().AwayTeam.teamData.TeamId);
    }

    [Fact]
    public void WithTooLittleEnergyTheCostIsRedAndTheChosenOpponentWaitsBehindTheStore()
    {
        UseUpFreeMatchesAndLeave(energy: 2);
        var screen = Front.Open<ArcadeOpponentSelect>();
        Assert.Contains(Controller.CantAffordColorHex, screen.PlayGameText.Value);

        Click(screen.Panels[2].TeamName.Value);
        Tap(Key.Enter);
        Front.Settle();
        Assert.Equal((MenuNames.Store, 2), (Front.MenuName, Energy.CurrentBalance));

        Tap(Key.Escape);
        Front.Settle();
        Assert.Same(Active.Data.Opponents[2], Active.LastPlayedOpponent);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void TheMapKeepsABossOrBeatenOpponentWhilePlayLeadsToTheStore(bool boss)
    {
        UseUpFreeMatchesAndLeave(energy: 2);
        Enter("PondCup").Climb(9).SeeResult();
        var map = OpenMap();
        Front.Settle();
        (boss ? map.Bosses[0] : map.Opponents[2]).OnPressed();
        var chosen = Active.LastPlayedBoss ?? Active.LastPlayedOpponent;

        Tap(Key.Enter);
        Front.Settle();
        Assert.Equal(MenuNames.Store, Front.MenuName);
        Tap(Key.Escape);
        Front.Settle();
        Assert.Same(chosen, Active.LastPlayedBoss ?? Active.LastPlayedOpponent);
        Assert.NotNull(map.Flyout);
    }

    [Fact]
    public void AShortSquadIsRefusedAndToldWhy()
    {
        Active.Data.SquadPlayerIDs[2] = PlayerCollectionController.NoPlayer;
        OpenMap().OnPlayPressed();

        Assert.False(MatchLoader.Instance!.IsBusy);
        Assert.Contains(Localisation.Get("ArcadeTeamSelect/Incomplete"), Shown);
    }

    [Theory, InlineData(-450, "easy"), InlineData(-449, "even"), InlineData(449, "even")]
    [InlineData(450, "difficult"), InlineData(900, "impossible")]
    public void AnOpponentsColourChangesEveryThreeUpgrades(int lead, string expected)
    {
        var colours = Front.Find<ArcadeOpponentSelect>().RatingColours;
        var names = new Dictionary<Color, string>
        {
            [colours.EasyOpponentColor] = "easy", [colours.EqualOpponentColor] = "even",
            [colours.DifficultOpponentColor] = "difficult", [colours.ImpossibleOpponentColor] = "impossible",
        };
        Assert.Equal(expected, names[colours.Of(1000 + lead, squadRating: 1000)]);
    }
}
