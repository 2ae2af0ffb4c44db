using Blueline.Platform;
using Nimbar.Cloud.LiveEvents;
using Nimbar.Cloud.Scores;
using CloudTable = Blueline.Platform.Cloud.CloudTable;

namespace Blueline.Tests;

public sealed class CompetitionTests : CloudTest
{
    static LiveEventType Challenges => LiveEventManager.GetLiveEventType("challenges");

    static int[] IDs(LiveEventType.LiveEventCollection events) => [.. events.Select(each => each!.ID)];

    [Fact]
    public void ABoardShowsItsTopAndThePlayerWithNeighbours()
    {
        RestartOnDisk();
        var board = ScoresManager.GetCollectionLeaderboard("challenge", "hits");
        var guest = Machine.Users.Current;
        Assert.Null(board.MyGlobalScore);
        board.SetScore(20, context: 1);
        board.IncrementScore(5, context: long.MaxValue);
        board.SetScore(double.NaN, context: 0);
        foreach (int score in new[] { 10, 20, 30, 40, 50, 60, 60 })
        {
            Become(Machine.Users.Add($"Rival {score}"));
            board.SetScore(score, context: 0);
        }
        Become(guest);

        RestartOnDisk();
        board = ScoresManager.GetCollectionLeaderboard("challenge", "hits");
        Assert.Equal([(1, 60), (1, 60), (3, 50), (5, 30), (6, 25), (7, 20)],
            board.GlobalScores.Select(entry => (entry!.Rank, entry.Score)));
        var mine = board.MyGlobalScore!;
        Assert.Equal((long.MaxValue, "Guest", true), (mine.Context, mine.UserName, mine.IsCurrentUserScore));
        Assert.Equal(1, Assert.Single(board.FriendsScores)!.Rank);

        Leaderboard.Events.OnUpdated.Add(this, updated => Heard.Add($"{updated!.Name}.{updated.SubName}"));
        board.OnUpdated.Add(this, () => Heard.Add($"rank {mine.Rank}"));
        board.SetScore(55, context: 0);
        AssertHeard("rank 3", "challenge.hits");
    }

    [Fact]
    public void AnUnknownNameIsAnError()
    {
        var fault = Assert.Throws<ArgumentException>(() => ScoresManager.GetCollectionLeaderboard("weekly", "A"));
        Assert.Equal("leaderboardName.subName", fault.ParamName);
        Assert.StartsWith("Object with ID weekly.A was not found.", fault.Message);
        Assert.Throws<ArgumentException>(() => ScoresManager.GetSingleLeaderboard("challenge"));
        Assert.Throws<ArgumentException>(() => LiveEventManager.GetLiveEventType("cups"));
        Assert.Null(Challenges.GetLiveEvent(99));
    }

    [Fact]
    public void LiveEventsStartAndEndByTheClockAndTheirListsMoveUp()
    {
        LiveEvent.Events.OnStart.Add(this, started => Heard.Add($"{started!.ID} starts"));
        LiveEvent.Events.OnEnd.Add(this, ended => Heard.Add($"{ended!.ID} ends"));
        var (first, second) = (Challenges.ActiveEvents[0]!, Challenges.FutureEvents[0]!);
        first.OnEnd.Add(this, () => Heard.Add("over"));
        Assert.Equal(TimeSpan.FromDays(1), first.RemainingTime - second.TimeUntilStart);
        Assert.Null(Challenges.PastEvents[0]);
        Assert.Throws<ArgumentOutOfRangeException>(() => Challenges.PastEvents[1]);

        PassDays(2);
        AssertHeard("2 starts");
        Assert.Equal([[1, 2], []], [IDs(Challenges.ActiveEvents), IDs(Challenges.FutureEvents)]);
        PassDays(1);
        AssertHeard("over", "1 ends");
        Assert.Equal([[2], [1], [1, 2]], [IDs(Challenges.ActiveEvents), IDs(Challenges.PastEvents), IDs(Challenges.AllEvents)]);
        Assert.Same(second, Challenges.ActiveEvents[0]);
    }

    [Fact]
    public void AListMovesUpAlsoForAnEventThatNobodyLookedAt()
    {
        List<nint> listed = [1, 2, 3];
        var events = new LiveEventType.LiveEventCollection(
            0, _ => listed.Count, (_, index) => listed[index], each => listed.Contains(each.Ptr));
        Assert.Equal(2, events[1]!.Ptr);
        listed.Remove(1);
        Frames();
        Assert.Equal(3, events[1]!.Ptr);
    }

    [Fact]
    public void AnEventHasItsSettingsAndBoardsAndCountsResultsWhileItRuns()
    {
        RestartOnDisk();
        var rush = Challenges.GetLiveEvent(1)!;
        Assert.Equal((20, 1.5f, "Goal rush", 7), (rush.GetConfigAttribute("target", 0), rush.GetConfigAttribute("bonus", 0f),
            rush.GetConfigAttribute("title", ""), rush.GetConfigAttribute("missing", 7)));
        Assert.Equal([5, 10, 20], rush.GetConfigAttribute("milestones")!);
        Assert.Null(rush.GetConfigAttribute("target"));
        Assert.Same(ScoresManager.GetCollectionLeaderboard("challenge", "goals"), Assert.Single(rush.Leaderboards));
        Assert.Same(ScoresManager.GetSingleLeaderboard("openingWeek"), rush.LiveEventGroup!.Leaderboard);

        Assert.Equal((true, false, false), (rush.IncrementResultAttribute("goals", 3), rush.IncrementResultAttribute("hits", 1),
            Challenges.GetLiveEvent(2)!.IncrementResultAttribute("hits", 1)));
        rush.LiveEventGroup.IncrementResultAttribute("matches", 2);
        Challenges.IncrementResultAttribute("matches", 1);
        RestartOnDisk();
        Assert.Equal((3, 2, 1), (Challenges.GetLiveEvent(1)!.GetResultAttributeValue("goals"),
            Challenges.GetLiveEventGroup(1)!.GetResultAttributeValue("matches"), Challenges.GetResultAttributeValue("matches")));
    }

    [Theory]
    [InlineData("\"challenge.hits\"", "\"challenge.saves\"", "LiveEventTypes.challenges, event 2, Leaderboards")]
    [InlineData("\"ID\": 2, \"Group\": 1", "\"ID\": 2, \"Group\": 3", "LiveEventTypes.challenges, event 2, Group")]
    [InlineData("\"ID\": 2,", "\"ID\": 1,", "LiveEventTypes.challenges.Events")]
    [InlineData("[5, 10, 20]", "[5, 1.5]", "event 1, Config.milestones")]
    [InlineData("\"TopScores\": 10", "\"TopScore\": 10", "$.Leaderboards.goals.TopScore")]
    public void AMistakeInTheTableNamesFileEntryAndField(string right, string wrong, string place)
    {
        string json = File.ReadAllText(Path.Combine(Assets.ContentFolder, "tables", "Cloud.json")).Replace(right, wrong);
        string message = Assert.Throws<PlatformException>(() => CloudTable.Parse(json)).Message;
        Assert.StartsWith("content/tables/Cloud.json", message);
        Assert.Contains(place, message);
    }
}
