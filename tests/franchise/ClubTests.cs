using Blueline.Platform;
using Nimbar.Economy;
using static ZazovaZido.Card;
using static ZazovaZido.FormationConstants.Formation;
using static ZazovaZido.HockeyConstants;
using static ZazovaZido.PackSpecification;

namespace Blueline.Tests;

public class ClubTests
{
    public ClubTests() => Play.NewWorld(seed: 1);

    static FranchiseTeamManager Manager => FranchiseTeamManager.Instance!;
    static Franchise Club => Manager.GetFranchise();
    static EconomyController Economy => EconomyController.Instance!;

    static PlayerCard Sign(PlayerPosition position, Rarity rarity = Rarity.Bronze, int number = 50)
    {
        var player = Manager.SearchData!.Players.First(row => row.Position == position);
        var card = new PlayerCard(rarity) { OriginalPlayerId = player.PlayerId, Provisional = true, Contracts = 1 };
        card.InitializeCard(Manager.TeamSource);
        card.ShirtNumber = number;
        Club.Cards.Add(card);
        return card;
    }

    static Pack Generate(PackRow row, int size, PlayerSearchList? players) =>
        Pack.GeneratePack(row, new() { PackSize = size }, players, Manager.TeamSource)!;

    [Fact]
    public void ANewClubHasFourPlayersAndIsTheSameWhenLoadedAgain()
    {
        Assert.Equal([PlayerPosition.Goalie, PlayerPosition.LeftWing, PlayerPosition.RightWing, PlayerPosition.Center],
            Club.Squad.Select(card => card.Position));
        Assert.True(Manager.NeedsInitialEdit);
        Assert.Equal(Club.Squad.MaxBy(card => card.Overall), Club.Squad.Captain);
        var card = Sign(PlayerPosition.Center, Rarity.Gold);
        Club.TeamInfo.SelectRandomTeamName();
        Club.Tutorials.AddEvent(TutorialConstants.kPlayPressed);
        var before = Club;
        Assert.True(Club.Save());

        Manager.LoadOrCreateFranchise();
        Assert.False(Manager.NeedsInitialEdit);
        Assert.Equivalent(before.TeamInfo, Club.TeamInfo);
        Assert.Equivalent(card, Club.Cards.Single());
        Assert.Equal(before.Squad.TeamAttributes.Overall, Club.Squad.TeamAttributes.Overall);
        Assert.Equal(["playButton"], Club.Tutorials.EventLog);
    }

    [Fact]
    public void AnOlderClubsDefendersAreWingersWhoFitIntoTheLine()
    {
        Club.Squad[1].Position = PlayerPosition.LeftDefend;
        Sign(PlayerPosition.RightWing).Position = PlayerPosition.RightDefend;
        Club.Save();
        Manager.LoadOrCreateFranchise();
        Assert.Equal((PlayerPosition.LeftWing, PlayerPosition.RightWing), (Club.Squad[1].Position, Club.Cards[0].Position));
        Assert.All(Manager.SearchData!.Players, player => Assert.Contains(player.Position, PlayerConstants.kPlayer3ManLineup));
    }

    [Fact]
    public void ASaveThatTheStoreRefusesSaysSo()
    {
        _ = Club;
        World.Current.Strict = false;
        Composition.Platform.Machine.Steering.FailNext(Steered.Write);
        Assert.False(Club.Save());
        Assert.True(Club.Save());
    }

    [Fact]
    public void NewCardsGetNumbersThatNobodyWears()
    {
        Club.Squad[1].ShirtNumber = 50;
        Sign(PlayerPosition.Center, number: 50);
        Sign(PlayerPosition.Center, number: 1);
        Sign(PlayerPosition.Center, number: 1);
        Assert.True(Club.ConfirmPlayers());
        Assert.Equal(7, Club.Squad.Concat(Club.Cards).DistinctBy(card => card.ShirtNumber).Count());
        Assert.Equal(1, Club.Cards[1].ShirtNumber);
    }

    [Fact]
    public void WithTooManyCardsTheNewOnesWaitUntilOneIsSold()
    {
        while (!Club.HasTooManyPlayers()) Sign(PlayerPosition.Center);
        Assert.Equal(87, Club.Cards.Count);
        Assert.False(Club.ConfirmPlayers());
        Assert.False(Manager.SwapPlayers(Club.Cards[0], Club.Squad[3]));

        long expected = Economy.GetTrainingCurrency()!.Balance + Club.Cards[0].GetSalePrice();
        Assert.False(Manager.SellPlayer(Club.Squad[1]));
        Assert.True(Manager.SellPlayer(Club.Cards[0]));
        Assert.Equal(expected, Economy.GetTrainingCurrency()!.Balance);
        Assert.DoesNotContain(Club.Cards, card => card.Provisional);
    }

    [Fact]
    public void ASubstituteTakesThePlaceButNotTheRoleAndGoaliesStayInGoal()
    {
        var centre = Sign(PlayerPosition.Center);
        Club.ConfirmPlayers();
        var captain = Club.Squad.Captain = Club.Squad[2];
        Assert.False(Manager.SwapPlayers(centre, Club.Squad[0]));
        Assert.True(Manager.SwapPlayers(centre, captain));
        Assert.Equal((centre, captain, null), (Club.Squad[2], Club.Cards[0], Club.Squad.Captain));
        Assert.Equal(Club.Squad.Average(card => card.Overall), Manager.GetTeamData().TeamAttributes.Overall, 0.01f);
    }

    [Fact]
    public void EachLaterPlayerOfAClubOrACountryBoostsTheLineOnce()
    {
        var boosts = Economy.GetEconomyTeamSettings().LineBoost;
        boosts.Captain = 1000;
        boosts.AlternateCaptain = 100;
        boosts.SameClub = 10;
        boosts.SameNationality = 1;
        foreach (var card in Club.Squad) card.HomeCountry = card.Position.IsGoalie() ? Country.Japan : Country.Canada;
        Assert.Equal(1232, Club.Squad.GetLineBoost(0));
        Assert.Equal(0, Club.Squad.GetLineBoost(1));
    }

    [Fact]
    public void ASetForPowerPlaysStrengthensTheLineByAFewPerCentToo()
    {
        float before = Manager.GetTeamData().LineBoosts[0];
        Club.Strategy.PowerPlay.Unlocked.AddRange([OneThreeOne, Overload, Umbrella]);
        Assert.InRange(Manager.GetTeamData().LineBoosts[0] - before, 1, 5);
    }

    [Fact]
    public void AContractRunsOutWithTheSeasonAndAnInjuryCostsByItsLength()
    {
        var card = Sign(PlayerPosition.Center);
        var common = Sign(PlayerPosition.Center, Rarity.Common);
        Manager.OnSeasonEnded();
        Assert.Equal((true, false), (card.IsOutOfContract(), common.IsOutOfContract()));
        Assert.Equal((Rarity.Bronze, 2), (common.Promote(), common.Contracts));

        card.InjuredMatches = 3;
        long forThree = card.GetMedicalItem().Cost;
        Manager.OnMatchEnded(null);
        Assert.True(forThree > 0);
        Assert.Equal(forThree * 2 / 3, card.GetMedicalItem().Cost);
    }

    [Theory]
    [InlineData(PlayerPosition.Goalie), InlineData(PlayerPosition.LeftWing)]
    public void EachPromotionTrainsACardAtLeastToTheNewRarityAlsoOnTheIce(PlayerPosition position)
    {
        int place = Club.Squad.FindIndex(card => card.Position == position);
        var card = Club.Squad[place] = Sign(position, Rarity.Common);
        int[] skills = Skills();
        for (var rarity = Rarity.Bronze; rarity <= Rarity.Legendary; rarity++)
        {
            Assert.Equal(rarity, card.Promote());
            int lowest = Manager.GetEconomyPackSettings().GetMinimumOverall(rarity);
            Assert.InRange(card.Overall, lowest, 100);
            Assert.InRange(Club.GeneratePlayerDataByIndex(place)!.GetCardRating(), card.Overall, card.Overall + 1);
            Assert.All(skills.Zip(Skills()), skill => Assert.InRange(skill.Second, skill.First, 100));
            skills = Skills();
        }
        Assert.True(card.GetOriginalPlayer(Manager.TeamSource)!.GetCardRating() < 60);

        // Nor does anything else tell him from one who has always been as good.
        var trained = Club.GeneratePlayerDataByIndex(place)!;
        var born = Manager.TeamSource.Teams[0].PlayerData
            .Where(player => player.Class == trained.Class && player.position.IsGoalie() == position.IsGoalie())
            .MinBy(player => Math.Abs(player.GetCardRating() - trained.GetCardRating()))!;
        int[] strength = [trained.HP, trained.ShotPower, trained.BodyCheckPower];
        Assert.All(strength.Zip([born.HP, born.ShotPower, born.BodyCheckPower]),
            power => Assert.InRange(power.First, power.Second * 0.97f, power.Second * 1.03f));

        int[] Skills() => Club.GeneratePlayerDataByIndex(place) is { } player
            ? [player.Speed, player.Control, player.Passing, player.Shooting, player.Checking, player.SavingHigh, player.Agility]
            : [];
    }

    [Theory]
    [InlineData(PlayerPosition.Goalie), InlineData(PlayerPosition.LeftWing)]
    public void ACardWhosePlayerHasLeftTheGameStaysAsGoodAsItsRarityAlsoOnTheIce(PlayerPosition position)
    {
        int place = Club.Squad.FindIndex(card => card.Position == position);
        var card = Club.Squad[place] = Sign(position, Rarity.Gold);
        card.OriginalPlayerId = int.MaxValue;
        Assert.InRange(card.Overall, Manager.GetEconomyPackSettings().GetMinimumOverall(Rarity.Gold), 100);
        Assert.InRange(Club.GeneratePlayerDataByIndex(place)!.GetCardRating(), card.Overall, card.Overall + 1);
    }

    [Fact]
    public void EveryPackIsFullAndItsPlayersAreAsGoodAsTheirRarity()
    {
        var settings = Manager.GetEconomyPackSettings();
        foreach (var row in Manager.PackDefinitions!.Specifications)
        {
            var pack = Manager.GenerateCardPack(row.Type, row.Tier)!;
            Assert.Equal(settings.PackSize, pack.Cards.Count);
            Assert.All(pack.Cards.OfType<PlayerCard>(), card => Assert.InRange(
                card.Overall, settings.GetMinimumOverall(card.RarityType), settings.GetMaximumOverall(card.RarityType)));
        }
    }

    [Theory]
    [InlineData(Pack.PackType.Free)]
    [InlineData(Pack.PackType.Club)]
    [InlineData(Pack.PackType.Bronze)]
    [InlineData(Pack.PackType.Gold)]
    public void AClubOfAHigherTierFindsBetterPlayersButNoMoreOfThem(Pack.PackType type)
    {
        PackRow[] tiers = [.. Enumerable.Range(0, kNumberOfTiers).Select(tier => Manager.PackDefinitions!.FindRow(type, tier)!)];
        Assert.All(tiers, row => Assert.Equal(tiers[0].PlayerChance, row.PlayerChance, tolerance: 0.01f));
        Assert.All(tiers.Zip(tiers[1..]), pair => Assert.True(MeanRarity(pair.First) < MeanRarity(pair.Second)));

        static float MeanRarity(PackRow row) => Enumerable.Range(0, Card.kRarityLevels - 1)
            .Sum(rarity => rarity * row.WeightOf(Pack.PackCard.CommonPlayer + rarity)) / row.PlayerChance;
    }

    [Fact]
    public void WhatTheClubCantUseTurnsIntoBlueprintsThenIntoTrainingAndAtLastIntoPlayers()
    {
        var table = Manager.PackDefinitions!.FindRow(Pack.PackType.Club, tier: 0)!;
        Assert.Equal(table, FindRow());

        Club.Squad.Clear();
        Club.Squad.AddRange(Enumerable.Repeat(new PlayerCard(Rarity.Legendary), kTeamPlayerCount));
        Economy.GetMedicalCurrency()!.AwardCurrency(12, applyMultiplier: false);
        Economy.GetContractsCurrency()!.AwardCurrency(3 * kTeamPlayerCount, applyMultiplier: false);
        Club.Strategy.Line1.Unlocked = Club.Strategy.PowerPlay.Unlocked = Club.Strategy.PenaltyKill.Unlocked =
            [.. Enum.GetValues<FormationConstants.Formation>()];
        var row = FindRow();
        Assert.Equal((0, 0, 0, 0), (row.TrainingChance, row.MedicalChance, row.ContractsChance, row.StrategyChance));
        Assert.Equal((table.TotalChance, table.PlayerChance), (row.TotalChance, row.PlayerChance));

        foreach (string group in Economy.ArenaGroups)
            foreach (var building in VirtualItemInfoCollection.GetVirtualItemInfoGroup(group))
                building!.Gift(InventoryCollection.Root!, overwrite: false, autoEquip: false, overrideDependency: true);
        Assert.Equal(table.PlayerChance, FindRow().TotalChance);
        Club.Squad[0] = new(Rarity.Gold);
        Assert.Equal((0, row.ArenaChance, 0), (FindRow().ArenaChance, FindRow().TrainingChance, FindRow().ContractsChance));

        PackRow FindRow() => Manager.FindPackRow(Pack.PackType.Club, tier: 0)!;
    }

    [Fact]
    public void APackPaysOnce()
    {
        var pack = Generate(
            new() { BronzeLower = 1, CashLower = 200, CashUpper = 200, StrategyChance = 1 }, 3, Manager.SearchData);
        long cash = Economy.GetCashCurrency()!.Balance, strategy = Economy.GetStrategyCurrency()!.Balance;
        pack.Apply();
        pack.Apply();
        Assert.Equal((cash + 200, strategy + 1), (Economy.GetCashCurrency()!.Balance, Economy.GetStrategyCurrency()!.Balance));
        Assert.False(Manager.LoadOrCreateFranchise().Cards.Single().Provisional);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(5, 0, 1)]
    [InlineData(5, 0.001f, 4)]
    public void APackWhosePlayersCantBeFoundIsSmallerOrFilledWithWhatCan(float gold, float strategy, int cards) =>
        Assert.Equal(cards,
            Generate(new() { CashLower = 9, CashUpper = 9, GoldChance = gold, StrategyChance = strategy }, 4, new()).Cards.Count);

    [Theory]
    [InlineData(1500, 3000, 100)]
    [InlineData(1550, 3000, 10)]
    [InlineData(5, 25, 5)]
    [InlineData(7, 13, 1)]
    public void AmountsComeInRoundSteps(int least, int most, int step) =>
        Assert.Equal(Enumerable.Range(0, (most - least) / step + 1).Select(place => least + place * step),
            Enumerable.Range(0, 3000).Select(_ => Pack.SmartRandom(least, most)).Distinct().Order());
}
