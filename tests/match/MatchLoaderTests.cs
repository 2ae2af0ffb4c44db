using Blueline.Tools;
using Nimbar.Analytics;
using Nimbar.Social;

namespace Blueline.Tests;

public sealed class MatchLoaderTests : IDisposable
{
    readonly TemporaryFolder saves = new();

    static MatchLoader Loader => MatchLoader.Instance!;
    static GameMode Mode => PlayerCollectionController.Instance!.ActiveGameMode!;

    static string[] Reports(string name) =>
        [.. Composition.Platform.Analytics.Journal.Lines.Select(line => line.Text).Where(line =>
            line.StartsWith($"event {name}"))];

    public void Dispose() => saves.Dispose();

    static void Win(Match match)
    {
        match.HumanTeam!.score = 9;
        Front.ShowResult(match);
    }

    [Fact]
    public void AWinCountsOnceAndIsKeptEvenWhenTheGameEndsOnTheResult()
    {
        Front.Start(dataFolder: saves.Path);
        Win(Front.PlayLadder());
        Front.Start(dataFolder: saves.Path);
        Assert.Equal((1, 1, true), (UserStatsAccessor.MatchesWon, Mode.Data.Progress, Mode.HasRewardToPick));

        var second = Front.PlayLadder();
        Win(second);
        Front.Leave(second);
        Assert.Equal((2, 2, 2), (UserStatsAccessor.MatchesCompleted, UserStatsAccessor.MatchesWon, Mode.Data.Progress));
        Assert.True(SocialServices.PrimaryScoresService!.GetAchievement(SocialInterface.kAchievementWin).IsComplete);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void AResultIsKeptWhenTheGameEndsDuringTheCheers(bool won, bool inSuddenDeath)
    {
        Front.Start(dataFolder: saves.Path);
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        var winners = won ? match.HumanTeam! : match.AITeam;
        if (inSuddenDeath)
        {
            match.Clock.currentPeriodType = Rulebook.PeriodType.Overtime;
            match.Score(winners.players[1]);
        }
        else
        {
            winners.score = 2;
            match.Clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
            match.SoundHorn();
        }
        match.For(0.1f);
        Front.Start(dataFolder: saves.Path);
        Assert.Equal((1, won ? 1 : 0, won), (UserStatsAccessor.MatchesCompleted, Mode.Data.Progress, Mode.HasRewardToPick));
    }

    [Fact]
    public void WhoQuitsAfterTheHornIsThreatenedWithNoLossAndKeepsHisWin()
    {
        Front.Start();
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        match.HumanTeam!.score = 2;
        match.Clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
        match.SoundHorn().For(1).OnPauseRequest.Raise();
        Hands.Hud.Pause.ExitButton.Click();
        Assert.Equal(Localisation.Get("Generic/AreYouSureDecided"), Hands.Hud.ConfirmQuit.BodyText.Value);
        Hands.Hud.ConfirmQuit.ButtonYes.Click();
        Play.Until(() => !Loader.IsBusy, within: 10);
        Assert.Equal((1, 1, true), (UserStatsAccessor.MatchesWon, Mode.Data.Progress, Mode.HasRewardToPick));
    }

    [Fact]
    public void AQuitMatchIsReportedAndNothingElse()
    {
        Front.Start();
        Beaconry.Enabled = true;
        Beaconry.DataSendInterval = TimeSpan.FromSeconds(1);
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        match.HumanTeam!.score = 3;
        Loader.Generator!.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        Front.Settle(2);
        Assert.Equal((1, 0, 0), (UserStatsAccessor.MatchesStarted, UserStatsAccessor.MatchesCompleted, Mode.Data.Progress));
        Assert.Contains("difficulty=\"easy\"", Reports("START_GAME").Single());
        Assert.Matches("userscore=3 aiscore=0 .* character1=\"\\w+\" .* endtype=1 overallRating=4",
            Reports("PLAYED_GAME").Single());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void TheComputerKeepsItsBigMovesToItselfUntilTheSecondWin(int wins, bool allowed)
    {
        Front.Start();
        for (int win = 0; win < wins; win++) UserStatsAccessor.MatchCompleted(won: true);
        Front.PlayLadder();
        var computer = Loader.Generator!.AwayTeamSetup.TeamDifficulty;
        Assert.Equal((allowed, allowed), (computer.canSlapShot, computer.canSpecialAbility));
        Assert.True(Loader.Generator.HomeTeamSetup.TeamDifficulty.canSpecialAbility);
        Assert.True(Loader.AIDifficultySettingsTier0.canSlapShot);
    }

    [Theory, InlineData("", 1), InlineData("W", 1.1f), InlineData("WWWWWWWW", 1.5f), InlineData("WWWWWWWWL", 1.3f)]
    [InlineData("L", 0.9f), InlineData("WLL", 0.85f), InlineData("LLLLLLLL", 0.5f), InlineData("LLLLLLLLW", 0.55f)]
    public void EachWinMakesTheRivalsStrongerAndEachDefeatMilder(string results, float scale)
    {
        var form = new RivalForm(DefeatTakes: 2, WinsToStrongest: 5, DefeatsToMildest: 5,
            Strongest: new() { statScale = 1.5f }, Mildest: new() { statScale = 0.5f });
        int reached = results.Aggregate(0, (now, result) => form.After(now, won: result == 'W'));
        Assert.Equal(2 * scale, form.RivalsAt(reached, new() { statScale = 2 }).statScale, 0.001f);
    }

    [Theory, InlineData(true, 0), InlineData(false, 5)]
    public void AnOpponentOnTheLadderPlaysAsThePlayersFormAsks(bool won, int tier)
    {
        Front.Start();
        Mode.Data.Tier = tier;
        float usual = Loader.GetDifficulty(isHuman: false).statScale;
        Mode.AdvanceProgress(won);
        (Mode.Data.Tier, Mode.Data.Progress) = (tier, 0);
        Assert.Equal(won, Loader.GetDifficulty(isHuman: false).statScale > usual);
        Assert.Equal(!won, Loader.GetDifficulty(isHuman: false).statScale < usual);
    }

    [Fact]
    public void WinsOverABeatenOpponentBringNobodyIntoForm()
    {
        Front.Start();
        Mode.ChooseNewcomersOpponent();
        Mode.AdvanceProgress(didWin: true);
        int form = Mode.Data.Form;
        for (int again = 0; again < 3; again++)
        {
            Mode.ChooseLadderOpponent(0);
            Mode.AdvanceProgress(didWin: true);
        }
        Assert.Equal(form, Mode.Data.Form);
    }

    [Fact]
    public void TheComputerGrowsThroughATierFromTheStrengthOfTheOneBefore()
    {
        Front.Start();
        Mode.Data.Tier = 2;
        Mode.Data.Progress = Mode.GetTierNumLevels() / 2;
        var settings = Loader.GetDifficulty(isHuman: false);
        Assert.Equal(Loader.AIDifficultySettingsTier2.Name, settings.Name);
        Assert.Equal((Loader.AIDifficultySettingsTier1.statScale + Loader.AIDifficultySettingsTier2.statScale) / 2,
            settings.statScale, 0.03f);
    }

    [Fact]
    public void AModesModifiersChangeTheMatchAndNotTheCast()
    {
        Front.Start();
        Mode.Definition.GameModifiers.AddRange([new(ModifierField.AbilityCooldown, 0.5f), new(ModifierField.MatchDuration, 2)]);
        var match = Front.PlayLadder();
        var skater = (HockeyPlayerData)match.HumanTeam!.teamData.PlayerData[1];
        Assert.Equal(Cooldown(CollectionContent.Character(skater.UniqueName)) / 2, Cooldown(skater));
        Assert.Equal(Loader.Rules.regulationPeriodDuration * 2, match.Rulebook.regulationPeriodDuration);

        static float Cooldown(PlayerData player) =>
            ((ArcadeSpecialAbility)player.SpecialAbility!).GeneralLevels[0].CooldownDuration;
    }

    [Fact]
    public void WithoutAFixtureTheMenusComeBack()
    {
        Front.Start();
        World.Current.Strict = false;
        Mode.Fixture.AwayTeamID = -5;
        Loader.PlayMatch(bossMatch: false);
        Front.Settle();
        Assert.Equal((MenuNames.Hub, 0), (Front.MenuName, UserStatsAccessor.MatchesStarted));
        Assert.True(Front.Navigation.MenuCanvas.Owner.ActiveInHierarchy);
    }

    [Fact]
    public void ABossPaysWhatWasCollectedOnceAndNotWhatLiesOnTheIce()
    {
        Front.Start();
        Mode.GenerateProgressionTree();
        Mode.ChooseBoss(0);
        var cash = EconomyController.Instance!.GetCashCurrency()!;
        Mode.LastPlayedBoss!.Rewards = [new() { Amount = 100 }, new() { Amount = 11 }];
        long before = cash.Balance;
        var match = Front.PlayFixture(bossMatch: true).UntilState(StatePaths.InPlay).For(0.1f);
        var boss = World.Find<BossMatch>()!;
        boss.Goalie!.energy.SetEnergy(1, source: null, fromRegen: true);
        match.Until(() => boss.RewardPickups.Count == 1).PutInNet(match.AwayTeam);
        Assert.Equal(before + 11, cash.Balance);
        match.Until(() => match.StateManager.State(StatePaths.MatchResults).Active);
        Front.Leave(match);
        Assert.Equal((before + 11, true, false), (cash.Balance, Mode.Data.Bosses[0].Complete, Mode.HasRewardToPick));
    }

    [Fact]
    public void TheTutorialMatchCountsForNothing()
    {
        Front.Start();
        Loader.PlayTutorialMatch();
        var match = Front.AwaitMatch();
        match.UntilState(StatePaths.InPlay);
        match.HumanTeam!.score = 9;
        match.SoundHorn().ToTheEnd();
        Front.Settle();
        Assert.Equal((0, 0), (UserStatsAccessor.MatchesCompleted, Mode.Data.Progress));
    }
}
