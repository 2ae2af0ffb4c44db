namespace Blueline.Tests;

public class WholeMatchTests
{
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 10)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void AMatchPlaysToItsEndAndEverySkaterTouchesThePuck(int seed)
    {
        var teams = Play.Even with { HomeTeam = seed % 8, AwayTeam = (3 * seed + 1) % 8 };
        var match = Play.Match(seed, teams, generator => generator.ReplayEnabled = true);
        var untouched = match.Players.Where(player => player.IsOutfield).ToHashSet();
        var possession = match.StateManager.possessionKeeping;
        possession.onPlayerStartPossession.Add(this, player => untouched.Remove(player));
        float lastPlay = Time.Now;
        string shootoutState = "";

        match.ToTheEnd(() =>
        {
            // The clock stands still in a shootout, which goes on from state to state.
            if (match.Clock.inPlay || match.Clock.InShootout && match.Path != shootoutState)
            {
                lastPlay = Time.Now;
                shootoutState = match.Path;
            }
            Assert.True(Time.Now - lastPlay < 35, $"Stalled in {match.Path}");
            Assert.True(possession.OutOfPossessionRealtime < 15, $"Nobody fetches the puck at {match.Puck.Position}");
        });

        Assert.Empty(untouched);
        Assert.NotNull(match.WinningTeamAtMatchComplete);
        Assert.All(match.Teams, team => Assert.Equal(team.score, match.MatchStats.GetGoalCountTotal(team)));
    }

    /// <summary>
    /// What is left: a shot's line in the statistics (the most when a slap shot is the first of the match), a player's first
    /// line in a period, and the way out of slow motion.
    /// </summary>
    [Fact]
    public void RunningPlayAllocatesSeldomAndLittle()
    {
        // The first match also pays for what a program makes once.
        Play.InPlay().For(60);
        var match = Play.InPlay(seed: 2);
        int frames = 0, allocating = 0;
        for (int inPlay = 0; frames < 10000 && !match.IsDestroyed;)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            World.Current.Step();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            inPlay = !match.IsDestroyed && match.Clock.inPlay ? inPlay + 1 : 0;
            if (inPlay <= 60) continue;
            frames++;
            if (bytes > 0) allocating++;
            Assert.True(bytes < 6000, $"Frame {Time.Frame} allocates {bytes} bytes.");
        }
        Assert.InRange(100f * allocating / frames, 0, 1.2f);
    }

    [Fact]
    public void TheSameSeedGivesTheSameMatch()
    {
        var first = Events(seed: 7);
        Assert.Equal(first, Events(seed: 7));
        Assert.NotEqual(first, Events(seed: 8));
    }

    List<string> Events(int seed)
    {
        var match = Play.Match(seed);
        List<string> events = [];
        void Note(string what) => events.Add($"{Time.Frame} {what} {match.Puck.Position}");
        match.Puck.OnChangedPossession.Add(this, (_, carrier) => Note($"puck to {carrier}"));
        match.OnBodyCheckStarted.Add(this, checker => Note($"check by {checker}"));
        match.OnStopPlay.Add(this, () => Note("whistle"));
        match.ToTheEnd();
        return events;
    }
}
