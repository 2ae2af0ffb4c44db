/*
 * Checks how a season pass is turned into reward levels and whether the seasons in the content
 * table hold together. The first tests build a small track and pass it through Generate, so
 * amounts and positions can be worked out by hand; the later ones read ArcadeContent.Seasons and
 * expand its seasons with SeasonTracks.Of. The constructor makes a new world before each test,
 * because the player's collection is reached through a shared instance and decides what a
 * milestone pays.
 */
using Nimbar.Economy;
using static ZazovaZido.PlayerCollectionController;
using static ZazovaZido.SeasonRewardExchange;

namespace Blueline.Tests;

public sealed class SeasonTrackTests
{
    public SeasonTrackTests() => Play.NewWorld();

    /// <summary>
    /// The result has one entry more than there are stars, so the default of 11 gives 12 levels,
    /// indexed 0 to 11. An entry is null where nothing is paid.
    /// </summary>
    static SeasonReward?[] Generate(SeasonRewardTrack track, int perValue, int stars = 11)
    {
        var season = new SeasonPassData { Name = "Test", NormalRewardExchanges = [new() { RewardPerUnitValue = perValue }] };
        return season.GenerateRewardData(track, isEliteTrack: false, new() { SeasonPass = season }, stars);
    }

    [Fact]
    public void MilestonesStandBetweenNormalRewardsThatShareTheValueAndALateSkinTakesTheLastLevel()
    {
        // The first number counts the normal rewards that stand before the milestone: 5 gives
        // index 5, but 10 gives index 11, since the first character has used up a level of its
        // own.
        var track = new SeasonRewardTrack { MilestonePlayers = [new(5, 1, 1), new(10, 2, 1)] };
        var levels = Generate(track, perValue: 1000);
        Assert.Equal("$$$$$C$$$$$C", string.Concat(levels.Select(level => level!.Exchange.Type == RewardTypes.Cash ? '$' : 'C')));
        Assert.Equal(1000, levels.Where(level => level!.Exchange.Type == RewardTypes.Cash).Sum(level => level!.RewardAmount));

        // Position 40 lies beyond the 12 levels, so the skin is pulled back to the last one, where
        // a character stood before.
        track.MilestoneSkins = [new(40, 3, SkinType.Gold)];
        Assert.Equal(RewardTypes.Skin, Generate(track, perValue: 1000)[^1]!.Exchange.Type);
        Assert.All(Generate(new(), perValue: 1), Assert.Null);
    }

    [Fact]
    public void AMilestoneThatThePlayerCannotUseIsPaidInCash()
    {
        const int Viking = 1, Ninja = 3;
        var track = new SeasonRewardTrack
        {
            MilestonePlayers = [new(0, Viking, 2), new(1, Ninja, 2)],
            MilestoneSkins = [new(3, Viking, SkinType.Gold), new(4, Ninja, SkinType.Gold)],
        };
        var collection = PlayerCollectionController.Instance!;
        // Viking is filled up and Ninja left untouched, so the same kinds of milestone turn to
        // cash for the one and stay a character or a skin for the other.
        collection.AwardPlayerTokens(Viking, 1000);
        Assert.True(collection.AwardPlayerSkin(Viking, SkinType.Gold));
        Assert.Equal([RewardTypes.Cash, RewardTypes.Character, RewardTypes.Cash, RewardTypes.Skin],
            new[] { 0, 2, 3, 5 }.Select(level => Generate(track, perValue: 1000)[level]!.Exchange.Type));
    }

    /// <summary>
    /// The product is rounded in steps of 5: 12.5 is 2.5 steps and goes to 2, giving 10; 17.5 is
    /// 3.5 steps and goes to 4, giving 20; 2 is 0.4 steps and gives 0.
    /// </summary>
    [Theory]
    [InlineData(1.25f, 10)]
    [InlineData(1.75f, 20)]
    [InlineData(0.2f, 0)]
    public void AnAmountIsRoundedToAMultipleAndAHalfToTheEvenOne(float value, int amount) => Assert.Equal(amount,
        new SeasonRewardExchange { RewardPerUnitValue = 10, RewardRounding = 5 }.GetCalculatedRewardAmount(value));

    [Fact]
    public void SeasonsFollowEachOtherForThirtyYearsAndEveryLevelOfThemPays()
    {
        var seasons = ArcadeContent.Seasons.SeasonPasses;
        Assert.True(seasons[0].StartDateTime.Year < 2026 && seasons[^1].EndDateTime.Year > 2057);
        Assert.All(seasons.Zip(seasons.Skip(1)), pair => Assert.Equal(pair.First.EndTime, pair.Second.StartTime));
        foreach (var season in seasons.Take(8))
        {
            var tracks = SeasonTracks.Of(season);
            Assert.All(tracks.Basic.Concat(tracks.Elite), reward => Assert.True(SeasonCompositeReward.CanAward(reward!)));
            // Expanding the same season twice must give the same amounts, so a track can be
            // rebuilt at any time without changing what it pays.
            Assert.Equal(tracks.Basic.Select(reward => reward!.RewardAmount),
                SeasonTracks.Of(season).Basic.Select(reward => reward!.RewardAmount));
            Assert.InRange(tracks.Basic[^1]!.RewardStars, 1, season.TotalRewardStars);
        }
    }

    [Fact]
    public void TheElitePassNeverReturnsThePucksThatItCosts()
    {
        long price = VirtualItemInfoCollection.GetVirtualItemInfo(SeasonPassController.kSeasonPassVItemName)
            .PurchaseCurrency.Amount;
        // InRange includes both ends, so price - 1 makes a sum equal to the price fail too.
        Assert.All(ArcadeContent.Seasons.SeasonPasses, season => Assert.InRange(
            SeasonTracks.Of(season).Elite.Where(reward => reward!.Exchange.Type == RewardTypes.Pucks)
                .Sum(reward => reward!.RewardAmount), 0, price - 1));
    }

    [Theory]
    [InlineData("1, 3, 5,", "1, 3, 3,", "stars")]
    [InlineData("\"modes\": [\"PondCup\"]", "\"modes\": []", "modes")]
    [InlineData("\"Caveman\"", "\"Nobody\"", "characters")]
    public void AFaultInTheTableNamesItsField(string good, string bad, string field)
    {
        // Replace returns the text unchanged if the good fragment is absent, and then nothing is
        // broken for Parse to reject. These fragments must therefore be kept in step with
        // Seasons.json.
        string json = File.ReadAllText(Path.Combine(Assets.ContentFolder, "tables", "Seasons.json")).Replace(good, bad);
        Assert.Contains($"\"{field}\"", Assert.Throws<ContentException>(() => SeasonTable.Parse(json)).Message);
    }
}
