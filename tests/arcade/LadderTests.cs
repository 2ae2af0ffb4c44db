using System.Text.RegularExpressions;
using Blueline.Tools;
using Nimbar.Social;
using static ZazovaZido.GameMode.Reward;

namespace Blueline.Tests;

public sealed class LadderTests
{
    public LadderTests() => Play.NewWorld();

    static GameMode Fresh(string name = "PondCup")
    {
        var mode = new GameMode(ArcadeContent.Modes.Single(mode => mode.Name == name), ArcadeContent.Tiers);
        mode.Load();
        mode.GenerateProgressionTree();
        return mode;
    }

    static string Teams(GameMode mode) => string.Join(' ', mode.Data.ProgressionOpponents.Concat(mode.Data.Bosses)
        .Select(opponent => $"{opponent.ProgressionLevel}:{opponent.TeamID}:{string.Concat(opponent.Levels)}"));

    static string Rewards(GameMode mode) => string.Join(' ', mode.Data.ProgressionOpponents.Concat(mode.Data.Bosses)
        .SelectMany(opponent => opponent.Rewards).Select(reward => $"{reward.RewardType}:{reward.Amount}:{reward.PlayerId}"));

    [Fact]
    public void TwoFreshProfilesGetTheSameLadderButNotTheSameLuckAfterIt()
    {
        var first = Fresh();
        float luck = Rng.Value;

        Play.NewWorld(seed: 2);
        var second = Fresh();

        Assert.Equal(Teams(first), Teams(second));
        Assert.Equal(Rewards(first), Rewards(second));
        Assert.NotEqual(luck, Rng.Value);
    }

    [Fact]
    public void EveryLadderKeepsTheRulesOfItsShapeItsTeamsAndItsBosses()
    {
        foreach (var mode in ArcadeContent.Modes.Select(mode => Fresh(mode.Name)))
        {
            var levels = mode.Data.ProgressionOpponents.GroupBy(opponent => opponent.ProgressionLevel)
                .Select(level => level.ToList()).ToList();
            Assert.Equal(mode.Data.TierProgression, levels.Select(level => level.Count));
            foreach (var (before, level) in levels.Zip(levels.Skip(1)))
            {
                Assert.Distinct(before.Concat(level).Select(opponent => opponent.TeamID));
                if (before[0].LevelTier != level[0].LevelTier) Assert.Single(level);
                else if (before.Count == 3) Assert.InRange(level.Count, 2, 3);
            }

            Assert.NotEmpty(mode.Data.Bosses);
            Assert.All(mode.Data.Bosses, boss => Assert.InRange(levels[boss.ProgressionLevel].Count, 1, 2));
            Assert.All(mode.Data.Bosses, boss => Assert.True(boss.LevelTier >= mode.StartBossTier));
            Assert.DoesNotContain(mode.Data.Bosses.SelectMany(boss => boss.Rewards),
                reward => reward.RewardType == RewardTypes.Skin);
            foreach (var opponent in mode.Data.ProgressionOpponents.Concat(mode.Data.Bosses))
            {
                var offered = mode.Definition.RewardPlayersAt(opponent.LevelTier).Select(character => character.PlayerId);
                var tokens = opponent.Rewards.Where(reward => reward.AdjustedRewardType == RewardTypes.Character);
                Assert.Empty(tokens.Select(reward => reward.PlayerId).Except(offered));
            }

            // Whom the map promises can be won on it.
            var onTheMap = mode.Data.ProgressionOpponents.Concat(mode.Data.Bosses).SelectMany(opponent => opponent.Rewards)
                .Where(reward => reward.RewardType == RewardTypes.Character).Select(reward => reward.PlayerId);
            Assert.Empty(mode.Definition.RewardPlayersAt(mode.EndTier).Select(character => character.PlayerId).Except(onTheMap));
        }
    }

    [Fact]
    public void BossesThatArePlacedByHandStandAtTheNearestLevelWithRoom()
    {
        var mode = Fresh("ClashOfAges");
        Assert.Equal([1, 1, 1, 3, 2, 2, 2, 1, 2, 1, 2, 2, 3, 3], mode.Data.TierProgression[6..]);
        mode.Definition.StartBossTier = 4;
        mode.Definition.ManualBossLevels = [new(Tier: 4, LevelIndex: 3), new(4, 0), new(4, 6), new(5, 0), new(5, 6)];

        mode.GenerateProgressionTree();

        Assert.Equal([8, 12, 13, 17], mode.Data.BossProgression.Select(boss => boss.Key));
    }

    [Fact]
    public void OnlyTheFirstWinOfALevelCountsAndTheLastOfATierPromotes()
    {
        var mode = Fresh().Climb(2);
        mode.AdvanceProgress(didWin: true);
        Assert.Equal((2, 50), (mode.Data.Progress, mode.GetCurrentProgressPercent()));

        mode.ChooseLadderOpponent(mode.Data.ProgressionOpponents.FindIndex(opponent => opponent.ProgressionLevel == 2));
        mode.AdvanceProgress(didWin: false);
        Assert.Equal((2, false), (mode.Data.Progress, mode.HasRewardToPick));

        mode.Climb(2);
        Assert.Equal((2, 0, true), (mode.DisplayTier, mode.Data.Progress, mode.Data.TierChange));
        Assert.True(SocialServices.PrimaryScoresService!.GetAchievement(SocialInterface.kAchievementPromotion).IsComplete);

        mode.Climb(mode.Data.LevelCompleted.Count(done => !done)).SeeResult().AdvanceProgress(didWin: true);
        Assert.Equal((mode.EndTier, 0, false), (mode.Data.Tier, mode.Data.Progress, mode.Data.TierChange));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void ABossIsPlayedOnceAndNeitherMovesTheLadderNorDealsTheNextOpponentsCards(bool won)
    {
        var mode = Fresh();
        mode.ChooseBoss(0);
        mode.AdvanceProgress(won);
        mode.ChooseLadderOpponent(0);

        Assert.Equal((true, 0, false), (mode.Data.Bosses[0].Complete, mode.Data.Progress, mode.HasRewardToPick));
        mode.Definition.OpponentGenerationVersion++;
        mode.GenerateProgressionTree();
        Assert.Equal((true, !won), (mode.Data.Bosses[0].Complete, mode.Data.Bosses[0].IsUnbeaten));
    }

    [Fact]
    public void AWinOverOneOfThreePaysHisCardsAndLeavesTheLadderAlone()
    {
        var mode = Fresh();
        mode.GenerateThreeOpponents();
        var three = mode.Data.Opponents.ToList();
        mode.ChooseOpponentOfThree(2);
        mode.AdvanceProgress(didWin: true);
        mode.Save();

        var reloaded = Fresh();
        Assert.True(reloaded.HasRewardToPick);
        Assert.Same(reloaded.Data.Opponents[2], reloaded.LastPlayedOpponent);
        Assert.DoesNotContain(reloaded.Data.ProgressionOpponents, opponent => opponent.Complete);
        Assert.False(reloaded.HasMadeProgress());

        Assert.True(reloaded.ShouldGenerateOpponents());
        reloaded.GenerateThreeOpponents();
        Assert.Distinct(three.Concat(reloaded.Data.Opponents).Select(opponent => opponent.TeamID));
    }

    [Fact]
    public void TheEvenOpponentOfThreeIsNoWalkoverForWhoHasClimbedSoFarOnAnyRungOfAnyLadder()
    {
        // Teams gain whole levels.
        const int ALevel = 100;
        foreach (var definition in ArcadeContent.Modes)
        {
            var mode = Fresh(definition.Name);
            for (int level = 0; level < mode.Data.LevelCompleted.Count; level++)
            {
                Assert.True(mode.Climb(1).ShouldGenerateOpponents());
                mode.GenerateThreeOpponents();
                int beaten = mode.Data.ProgressionOpponents.Last(opponent => opponent.ProgressionLevel == level).Overall;
                Assert.InRange(mode.Data.Opponents[1].Overall, beaten - ALevel, int.MaxValue);
            }
        }
    }

    [Fact]
    public void NewVersionsRenewRewardsOrOpponentsAndKeepWhatWasClimbed()
    {
        var mode = Fresh().Climb(6);
        string teams = Teams(mode), rewards = Rewards(mode);

        mode.Definition.RewardGenerationVersion++;
        mode.GenerateProgressionTree();
        Assert.Equal(teams, Teams(mode));
        Assert.NotEqual(rewards, Rewards(mode));

        mode.Definition.OpponentGenerationVersion++;
        mode.Definition.EndTier++;
        mode.GenerateProgressionTree();
        Assert.Equal(Enumerable.Range(0, 6),
            mode.Data.ProgressionOpponents.Where(opponent => opponent.Complete).Select(opponent => opponent.ProgressionLevel));
        Assert.Equal(mode.Data.TierProgression.Count, mode.Data.LevelCompleted.Count);
    }

    [Theory]
    [InlineData("team", 17), InlineData("rating", 17), InlineData("boss", 17), InlineData("skill", 17)]
    [InlineData("last tier", 13), InlineData("length", 19), InlineData("share of the tiers", 17)]
    public void ASavedLadderIsDealtAnewOnceItsTablesHaveChangedAndKeepsItsWins(string change, int wins)
    {
        var saved = Fresh().Climb(17);
        saved.Data.Bosses[1].Complete = true;
        saved.GenerateThreeOpponents();
        Assert.True(saved.Save());
        Change(saved.Definition, ArcadeContent.Tiers.TierList);

        var again = Fresh();

        var another = new GameMode(saved.Definition, ArcadeContent.Tiers);
        another.GenerateProgressionTree();
        Assert.NotEqual(Teams(saved), Teams(again));
        Assert.Equal(Teams(another), Teams(again));
        Assert.Equal(wins, again.Data.LevelCompleted.Count(done => done));
        Assert.True(again.Data.Progress < again.GetTierNumLevels());
        Assert.Equal([false, true], again.Data.Bosses[..2].Select(boss => boss.Complete));
        Assert.True(again.ShouldGenerateOpponents());

        void Change(GameModeDefinition mode, List<GameModeTier> tiers)
        {
            switch (change)
            {
                case "team": mode.EligibleTeams = new() { teams = mode.EligibleTeams.teams[1..] }; break;
                case "rating": tiers[3] = tiers[3] with { MaxRating = 2000 }; break;
                case "boss": mode.ManualBossLevels = [new(Tier: 1, LevelIndex: 0)]; break;
                case "skill": SkaterOf(mode.EligibleTeams.teams[0]).Rarity = HockeyConstants.RarityType.Legend; break;
                case "last tier": mode.EndTier--; break;
                case "length": tiers[1] = tiers[1] with { NumLevels = 7 }; break;
                default:
                    tiers[2] = tiers[2] with { NumLevels = 8 };
                    tiers[3] = tiers[3] with { NumLevels = 4 };
                    break;
            }
        }

        static ArcadeAttributes SkaterOf(TeamData team) => ((HockeyPlayerData)team.PlayerData[1]).ArcadeAttributes;
    }

    [Fact]
    public void AnotherStadiumOrAnOlderRecordIsNoReasonToDealALadderAnew()
    {
        var mode = Fresh().Climb(6).SeeResult();
        mode.ChooseLadderOpponent(3);
        mode.AdvanceProgress(didWin: true);
        mode.Data.RewardPlayerIDs = null;
        Assert.True(mode.Save());
        mode.Definition.Locations.RemoveAt(0);

        var again = Fresh();

        Assert.Equal(Teams(mode) + Rewards(mode), Teams(again) + Rewards(again));
        Assert.True(again.HasRewardToPick);
        Assert.Equal(7, again.Data.ProgressionOpponents.Count(opponent => opponent.Complete));
    }

    [Fact]
    public void OnceOthersCanBeWonTheOpponentsGetNewRewardsAndStayBeaten()
    {
        var mode = Fresh().Climb(6);
        var gone = mode.Definition.RewardTierPlayers[0].Players[0];
        Assert.Contains($"Character:6:{gone.PlayerId}", Rewards(mode));
        Assert.True(mode.Save());
        mode.Definition.RewardTierPlayers[0].Players.Remove(gone);

        var again = Fresh();

        Assert.Equal(Teams(mode), Teams(again));
        Assert.DoesNotContain($":{gone.PlayerId} ", Rewards(again) + " ");
        Assert.Equal(6, again.Data.ProgressionOpponents.Count(opponent => opponent.Complete));
    }

    [Fact]
    public void ALadderWhoseFirstTierHasBecomeShorterCanStillBeClimbed()
    {
        var tiers = ArcadeContent.Tiers.TierList;
        var mode = Fresh().Climb(6);
        Shorten(0);
        Assert.Equal((2, 5), (mode.Data.Progress, mode.Data.LevelCompleted.Count(done => done)));

        // All of the present tier's levels are won now, and the next win, though not a new one, leads on.
        mode.SeeResult();
        while (tiers[1].NumLevels > 2) Shorten(1);
        mode.ChooseLadderOpponent(0);
        mode.AdvanceProgress(didWin: true);
        Assert.Equal((3, true, 1), (mode.DisplayTier, mode.Data.TierChange, mode.Data.ProgressChange));

        void Shorten(int tier)
        {
            tiers[tier] = tiers[tier] with { NumLevels = tiers[tier].NumLevels - 1 };
            mode.Definition.OpponentGenerationVersion++;
            mode.GenerateProgressionTree();
        }
    }

    [Fact]
    public void TheNextLevelsRatingIsThatOfItsWeakestOpponentOnEveryRungOfEveryLadder()
    {
        Play.NewWorld();
        foreach (var definition in ArcadeContent.Modes)
        {
            var mode = Fresh(definition.Name);
            for (int level = 0; level < mode.Data.LevelCompleted.Count; level++)
            {
                // His team gains whole levels, so it ends a little above.
                var weakest = mode.Data.ProgressionOpponents.Last(opponent => opponent.ProgressionLevel == level);
                Assert.InRange(weakest.Overall - mode.GetNextLevelRating(), 0, 250);
                mode.Climb(1);
            }
        }
    }

    [Fact]
    public void WhoStoodBelowTheTierWhereALadderNowBeginsKeepsHisProgressInIt()
    {
        Play.NewWorld();
        var mode = Fresh("WorldTour");
        mode.Data.Tier = mode.StartTier - 1;
        mode.Data.Progress = 2;
        mode.Data.OpponentGenerationVersion--;
        Assert.True(mode.Save());

        var again = Fresh("WorldTour");
        Assert.Equal((1, 2), (again.DisplayTier, again.Data.Progress));
        Assert.Equal([true, true, false], again.Data.LevelCompleted[..3]);
    }

    [Fact]
    public void AModeThatNobodyHasEnteredBeginsWhereItsLadderNowBegins()
    {
        var mode = new GameMode(ArcadeContent.Modes.Single(mode => mode.Name == "WorldTour"), ArcadeContent.Tiers);
        mode.Load();
        Assert.True(mode.Save());
        mode.Definition.StartTier--;
        Assert.False(Fresh("WorldTour").HasMadeProgress());
    }

    [Theory]
    [InlineData(24, 5, 0, 4, 0)]
    [InlineData(12, 3, 2, 2, 4)]
    [InlineData(23, 4, 6, 3, 6)]
    [InlineData(0, 1, 0, 1, 0)]
    public void WhoClimbedALadderOfTwentyFourLevelsHasComeAsFarOnItsTwenty(
        int passed, int tier, int progress, int displayTier, int newProgress)
    {
        Play.NewWorld();
        var mode = Fresh("ClashOfAges");
        mode.Data.LevelCompleted = [.. Enumerable.Range(0, 24).Select(level => level < passed)];
        (mode.Data.Tier, mode.Data.Progress) = (tier, progress);
        mode.Data.OpponentGenerationVersion--;
        Assert.True(mode.Save());

        var again = Fresh("ClashOfAges");
        Assert.Equal((displayTier, newProgress), (again.DisplayTier, again.Data.Progress));
        Assert.Equal(passed == 24, again.IsTopTier(again.Data.Tier));
    }

    [Theory]
    [InlineData(0, 1, true, false, false)]
    [InlineData(2, 1, false, false, true)]
    [InlineData(2, 2, false, true)]
    [InlineData(0, 2, true, false)]
    public void ABeatenBossStaysBeatenWhenItsLadderIsDealtAnewEvenWithFewer(int beaten, int startBossTier, params bool[] complete)
    {
        var mode = Fresh().Climb(17);
        mode.Data.Bosses[beaten].Complete = true;
        mode.Definition.StartBossTier = startBossTier;
        mode.Definition.OpponentGenerationVersion++;
        mode.GenerateProgressionTree();
        Assert.Equal(complete, mode.Data.Bosses.Select(boss => boss.Complete));
    }

    [Fact]
    public void ALadderOutlastsARestartAndAFailedSaveSaysSo()
    {
        using var folder = new TemporaryFolder();
        Play.NewWorld(dataFolder: folder.Path);
        var mode = Fresh("ClashOfAges").Climb(8);
        mode.Data.BossProgression[0] = new(mode.Data.BossProgression[0].Key, false);
        Assert.True(mode.Save());

        Play.NewWorld(seed: 2, folder.Path);
        var again = Fresh("ClashOfAges");
        Assert.Equal((2, 2), (again.DisplayTier, again.Data.Progress));
        Assert.Equal(mode.Data.BossProgression, again.Data.BossProgression);
        Assert.Equal(Teams(mode) + Rewards(mode), Teams(again) + Rewards(again));

        Composition.Platform.Machine.Steering.FailNext(Platform.Steered.Write);
        Assert.False(again.Save());
    }

    [Fact]
    public void AFixtureDressesTheSquadAsTheClubAndLevelsACopyOfTheOpponent()
    {
        var mode = Fresh().Climb(9);
        PlayerCollectionController.Instance!.SetupTeamDataForGameModeSquad(mode);
        var club = FranchiseTeamManager.Instance!.GetFranchise().TeamInfo;
        club.TeamName = "Icicles";
        var opponent = mode.LastPlayedOpponent!;

        var home = mode.Fixture.GetGeneratedHomeTeamData()!;
        var away = mode.Fixture.GetGeneratedAwayTeamData()!;

        Assert.Equal("Icicles", home.TeamName);
        Assert.Equal((club.GetPrimaryColour(), Color.White), (home.HomeColour, home.AwayColour));
        Assert.Equal(mode.Data.SquadPlayerIDs, home.PlayerData.Select(player => player.PlayerId));
        Assert.Equal((opponent.TeamID, opponent.Off), (away.TeamId, away.GetOverallOffTeamRating()));
        Assert.True(mode.TeamOf(opponent).GetOverallOffTeamRating() < opponent.Off);
        Assert.Null(mode.Fixture.GenerateTeamDataFromID(-5));
    }

    [Theory]
    [InlineData(RewardGenerator.DifficultyType.Easy, 800), InlineData(RewardGenerator.DifficultyType.Hard, 1200)]
    public void RewardsGrowWithDifficultyAndAKindThatWasDrawnGetsRarer(RewardGenerator.DifficultyType difficulty, int cash)
    {
        const int Sets = 4000;
        var generator = new RewardGenerator();
        var sets = Enumerable.Range(0, Sets).Select(_ => new GameMode.OpponentInfo().Rewards).ToList();
        foreach (var set in sets)
            generator.GenerateRewardsWithDifficulty(set, difficulty, CollectionContent.Cast.Players, singlePlayerPick: true);

        var cashFirst = sets.FindAll(set => set[0].RewardType == RewardTypes.Cash);
        Assert.Equal(0.5, (double)cashFirst.Count / Sets, tolerance: 0.03);
        Assert.Equal(1 / 3.0, cashFirst.Average(set => set[1].RewardType == RewardTypes.Cash ? 1 : 0), tolerance: 0.03);
        Assert.All(cashFirst, set => Assert.Equal(cash, set[0].Amount));
        Assert.All(sets, set => Assert.InRange(
            set.Where(reward => reward.RewardType >= RewardTypes.Shards).DistinctBy(reward => reward.PlayerId).Count(), 0, 1));
    }

    [Theory]
    [InlineData("GameModes", "\"endTier\": 4", "\"endTier\": 11", "PondCup: \"endTier\"")]
    [InlineData("GameModes", "\"teams\": .*?]", "\"teams\": []", "PondCup: \"teams\"")]
    [InlineData("GameModes", "\"stadiums\": .*?]", "\"stadiums\": []", "PondCup: \"stadiums\"")]
    [InlineData("GameModes", "\"mode\": \"PondCup\"", "\"mode\": \"WorldTour\"", "ClashOfAges: \"requires\"")]
    [InlineData("GameModes", "AbilityCooldown", "HP", "ClashOfAges: \"modifiers\"")]
    [InlineData("GameModes", "\"startTier\": 0,", "\"startTier\": 0, \"origins\": [\"Fantasy\"],", "PondCup: \"origins\"")]
    [InlineData("GameModes", "\"Sheriff\"", "\"Viking\"", "no mode has Sheriff")]
    [InlineData("Opponents", "\"id\": 101", "\"id\": 0", "Marmots: \"id\"")]
    [InlineData("Opponents", "\"Boxer\"", "\"Goalie\"", "Marmots: \"skaters\"")]
    [InlineData("Tiers", "\"tier\": 1,", "\"tier\": 2,", "entry 2: \"tier\"")]
    [InlineData("LadderStrength", "\"Pro\", \"statScale\": ", "\"Pro\", \"statScale\": -", "Pro: \"statScale\"")]
    public void AFaultInATableIsNamedWithItsFileEntryAndField(string table, string pattern, string wrong, string expected)
    {
        string path = Path.Combine(Assets.ContentFolder, "tables", $"{table}.json");
        string json = Regex.Replace(File.ReadAllText(path), pattern, wrong);
        Func<string, object> parse = table switch
        {
            "GameModes" => GameModeTable.Parse,
            "Opponents" => OpponentTable.Parse,
            "LadderStrength" => StrengthTable.Parse,
            _ => TierTable.Parse,
        };

        var fault = Assert.Throws<ContentException>(() => parse(json));

        Assert.Contains($"{table}.json", fault.Message);
        Assert.Contains(expected, fault.Message);
    }
}
