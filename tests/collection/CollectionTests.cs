using Blueline.Tools;
using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Tests;

public sealed class CollectionTests
{
    const int Viking = 1, Sheriff = 10;

    public CollectionTests() => Play.NewWorld();

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    static long Cash => EconomyController.Instance!.GetCashCurrency()!.Balance;

    static HockeyPlayerData Character(int id) => Collection.GetCollectionPlayerFromID(id)!;

    static void BuyNextLevel(int id)
    {
        var character = Character(id);
        var level = GetVirtualItemInfoNextUpgradeOfPlayer(character);
        level.PurchaseCurrency.Currency!.AwardCurrency(level.PurchaseCurrency.Amount, applyMultiplier: false);
        Assert.True(level.Buy(GetPlayerItemFromGroup(character)!.Inventory!, overwrite: false, autoEquip: false));
        Collection.LevelCollectionPlayerAtIndex(Collection.CollectionPlayers.IndexOf(character));
    }

    [Fact]
    public void ANewUserHasTheFourStartersOnceAndKeepsWhatHeWinsOverARestart()
    {
        using var folder = new TemporaryFolder();
        Play.NewWorld(dataFolder: folder.Path);
        Assert.Equal(4, Collection.GetNumUnlockedPlayers());
        int tokens = GetCurrentPlayerTokens("Viking");
        BuyNextLevel(Viking);
        Assert.True(Collection.AwardPlayerSkin(Viking, SkinType.Gold));
        Assert.False(Collection.HasPlayerSkinBeenSeen(Viking, SkinType.Gold));
        Collection.EquipSkin(Viking, SkinType.Gold);
        Collection.LastActiveGameModeIndex = 2;
        World.Current.Quit();

        Play.NewWorld(dataFolder: folder.Path);
        Assert.Equal((2, 0), (Character(Viking).ArcadeAttributes.Level, Character(Viking).SpecialAbilityLevel));
        Assert.Equal((tokens, 2), (GetCurrentPlayerTokens("Viking"), Collection.LastActiveGameModeIndex));
        Assert.Equal(SkinType.Gold, Collection.GetEquippedSkinType(Viking));
        Assert.True(Collection.HasPlayerSkinBeenSeen(Viking, SkinType.Gold));
        World.Current.Quit();
    }

    [Fact]
    public void TunedNumbersReachTheCharactersAtTheNextStart()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(Path.Combine(folder.Path, "tuning.json"), """{ "playerBaseHP": 80, "playerBruiserModHP": 250 }""");
        Play.NewWorld(dataFolder: folder.Path);
        Assert.Equal((ClassType.Bruiser, 200), (Character(Viking).Class, Character(Viking).ArcadeAttributes.MaxHP));
        World.Current.Quit();
    }

    [Fact]
    public void WhoeverHasAllHisTokensIsDealtCashInTheirPlaceAndTheNextDrawsAreForOthers()
    {
        var candidates = CollectionContent.Cast.Players.FindAll(character => character.PlayerId is Viking or Sheriff);
        int lacking = GetTokensToPlayerLevel(Character(Viking), 12) - GetCurrentPlayerTokens("Viking");
        Collection.AwardPlayerTokens(Viking, lacking - 1);
        GameMode.Reward[] stored = [NewReward(), NewReward()], shown = [.. stored.Select(reward => reward.Settled())];
        long cash = Cash;
        int before = GetCurrentPlayerTokens("Viking");
        foreach (var reward in shown) Assert.True(reward.Pay());
        Assert.Equal((cash, before + 14), (Cash, GetCurrentPlayerTokens("Viking")));

        Assert.Equal((RewardTypes.Cash, 700), (stored[0].AdjustedRewardType, stored[0].AdjustedAmount));
        Assert.True(stored[0].Pay());
        Assert.Equal(cash + 700, Cash);

        var draws = Enumerable.Range(0, 50).SelectMany(_ =>
        {
            var rewards = new GameMode.OpponentInfo().Rewards;
            Collection.RewardGenerator.GenerateRewardsWithDifficulty(rewards, default, candidates, singlePlayerPick: true);
            return rewards.Where(reward => reward.RewardType == RewardTypes.Character);
        });
        Assert.Equal([Sheriff], draws.Select(reward => reward.PlayerId).Distinct());

        Collection.CollectionPlayers.Remove(Character(Viking));
        Assert.True(NewReward().Pay());
        Assert.Equal(cash + 1400, Cash);

        static GameMode.Reward NewReward() => new() { RewardType = RewardTypes.Character, PlayerId = Viking, Amount = 7 };
    }

    [Fact]
    public void ShardsArePaidAsTokensUntilACharacterIsReadyForThem()
    {
        GameMode.Reward reward = new() { RewardType = RewardTypes.Shards, Amount = 5, BackupAmount = 7, PlayerId = Viking };
        BuyNextLevel(Viking);
        Assert.Equal((RewardTypes.Character, 7), (reward.AdjustedRewardType, reward.AdjustedAmount));
        BuyNextLevel(Viking);
        Assert.Equal((RewardTypes.Shards, 5), (reward.AdjustedRewardType, reward.AdjustedAmount));
    }

    [Fact]
    public void TokensCountTowardsTheUnlockAndThenFromItTowardsTheNextLevel()
    {
        var sheriff = Character(Sheriff);
        int unlock = GetTokensToPlayerLevel(sheriff);
        Collection.AwardPlayerTokens(Sheriff, unlock - 1);
        Collection.PlayerAwardedTokens(Sheriff);
        Assert.Equal(NoPlayer, Collection.GetLatestUnlockedPlayerID());

        Collection.AwardPlayerTokens(Sheriff, 2);
        Collection.PlayerAwardedTokens(Sheriff);
        Assert.Equal(1, Collection.GetNextLevelCharacterTokensFill(sheriff, out int current, out int needed));
        Assert.Equal((unlock, unlock, Sheriff), (current, needed, Collection.GetLatestUnlockedPlayerID()));
        Collection.SetUnlockedPlayerSeen(Sheriff);
        Assert.Equal(NoPlayer, Collection.GetLatestUnlockedPlayerID());

        BuyNextLevel(Sheriff);
        Collection.GetNextLevelCharacterTokensFill(sheriff, out current, out needed);
        Assert.Equal((1, GetTokensToPlayerLevel(sheriff, 2) - unlock), (current, needed));
    }

    [Fact]
    public void WhoeverHasSignedIsNotAnnouncedAnyMore()
    {
        Collection.AwardPlayerTokens(Sheriff);
        Collection.PlayerAwardedTokens(Sheriff);
        BuyNextLevel(Sheriff);
        Assert.Equal(NoPlayer, Collection.GetLatestUnlockedPlayerID());
    }

    [Fact]
    public void EachUpgradeIsAnnouncedOnceAndCountedUpToTheHighestLevel()
    {
        while (!Collection.IsMaxed(Character(Viking)))
        {
            Assert.Equal(NoPlayer, Collection.GetLatestUpgradePlayerID());
            Collection.AwardPlayerTokens(Viking);
            Assert.Equal((Viking, 1), (Collection.GetLatestUpgradePlayerID(), Collection.GetNumberOfUpgradableCharacters()));
            Collection.SetUpgradePlayerSeen(Viking);
            Collection.AwardPlayerTokens(Viking, tokenTotal: 1);
            Assert.Equal(NoPlayer, Collection.GetLatestUpgradePlayerID());
            BuyNextLevel(Viking);
        }
        Assert.Equal(1, Collection.GetNextLevelCharacterTokensFill(Character(Viking), out _, out _));
        Assert.Equal(0, Collection.GetNumberOfUpgradableCharacters());
    }

    [Fact]
    public void AFirstSquadIsTheGoalieAndTheBestWhomTheModeAllowsAndWhoIsLostIsReplaced()
    {
        BuyNextLevel(4);
        var definition = new GameModeDefinition
        {
            Name = "Test", SaveFileName = "Test", SourcePlayerTeam = (HockeyTeamData)TeamContent.Teams.teams[0],
            AllowedPlayerClasses = [ClassType.AllRounder],
        };
        var mode = new GameMode(definition, new GameModeTierData());

        Collection.SetupTeamDataForGameModeSquad(mode);

        Assert.Equal([GoalieID, 4, 2, NoPlayer], mode.Data.SquadPlayerIDs);
        Assert.Same(Character(4), Collection.ActiveTeamData!.PlayerData[1]);
        Assert.Equal((true, false), (Collection.HasUsedPlayerInSquad(2), Collection.HasUsedPlayerInSquad(Viking)));

        BuyNextLevel(Sheriff);
        Character(4).ArcadeAttributes.Level = 0;
        Collection.SetupTeamDataForGameModeSquad(mode);
        Assert.Equal([GoalieID, Sheriff, 2, NoPlayer], mode.Data.SquadPlayerIDs);

        Collection.CollectionPlayers.Remove(Character(2));
        Collection.SetupTeamDataForGameModeSquad(mode);
        Assert.Equal([GoalieID, Sheriff, NoPlayer, NoPlayer], mode.Data.SquadPlayerIDs);
    }

    [Fact]
    public void ASaveThatTheStoreRefusesSaysSo()
    {
        Assert.True(Collection.Save());
        Composition.Platform.Machine.Steering.FailNext(Platform.Steered.Write);
        Assert.False(Collection.Save());
    }

    [Theory]
    [InlineData("\"id\": 2,", "\"id\": 1,", "Viking", "id")]
    [InlineData("\"number\": 99", "\"number\": 100", "RacingDriver", "number")]
    [InlineData("\"Yeti\"", "\"Sasquatch\"", "Sasquatch", "uniqueName")]
    [InlineData("\"Norway\"", "\"Atlantis\"", "$[1]", "country")]
    [InlineData("\"JailTime\"", "\"Lasso\"", "Sheriff", "ability")]
    public void AMistakeInTheCastIsNamedByEntryAndField(string right, string wrong, string entry, string field)
    {
        string text = File.ReadAllText(Path.Combine(Assets.ContentFolder, "tables", "Cast.json")).Replace(right, wrong);
        string message = Assert.Throws<ContentException>(() => CastTable.Parse(text)).Message;
        Assert.All(["Cast.json", entry, field], name => Assert.Contains(name, message));
    }
}
