/*
 * Drives whole matches through their states, from loading to the result, under various rules,
 * lengths and scores. SoundHorn ends a period at once, so most tests reach a late stage without
 * playing up to it; Tied does so for the whole of regulation. EndReasonOf listens for the end and
 * is asked afterwards why the match ended. The last tests skip as a human would, at moments when
 * that could upset the flow of states.
 */
namespace Blueline.Tests;

public class FlowTests
{
    /// <summary>
    /// Must be called before the match ends, since it learns the reason from the event. The
    /// returned function reads the captured variable when invoked, and gives Unknown as long as no
    /// end was heard.
    /// </summary>
    static Func<Match.MatchEndReason> EndReasonOf(Match match)
    {
        var heard = Match.MatchEndReason.Unknown;
        match.Generator.OnMatchEnded.Add(match, (_, reason) => heard = reason);
        return () => heard;
    }

    /// <summary>
    /// Sounds the horn for the three regulation periods and leaves the score alone, so the match is
    /// tied only if it was level before.
    /// </summary>
    static Match Tied(Match match)
    {
        for (int period = 1; period <= 3; period++) match.SoundHorn();
        return match;
    }

    [Fact]
    public void AMatchGoesFromLoadThroughIntroAndFaceoffIntoPlay()
    {
        var loader = Play.NewLoader();
        List<string> seen = [];
        loader.Generator.OnMatchGenerated.Add(this, () => seen.Add($"generated in {loader.Generator.GeneratedMatch!.Path}"));
        loader.Play(Play.Even);
        Play.Until(() =>
        {
            // Notes each path at its first sighting, so the list gives the order in which states
            // were first reached. The Contains check keeps a state that lasts many steps from
            // filling it.
            if (loader.Generator.GeneratedMatch?.Path is { } path && !seen.Contains(path)) seen.Add(path);
            return seen.Contains(StatePaths.InPlay);
        }, within: 30);

        // The event entry precedes Intro because its handler runs when the path has already
        // changed, before the next poll sees it.
        Assert.Equal(["Load", "generated in Intro", "Intro", "Period.StartPeriod", "Period.OutOfPlay.Faceoff", "Period.InPlay"],
            seen);
        var match = loader.Generator.GeneratedMatch!;
        // Period 2 has not been played yet, and without any possession the share is an even 50.
        Assert.Equal(50, match.MatchStats.GetPeriodPossessionPercentage(match.AwayTeam, 2, Rulebook.PeriodType.Regulation));
        Assert.True(match.For(0.05f).StateManager.possessionKeeping.PossessionTeamRealtime > 0);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void TheTeamsChangeEndsEachPeriodAndALeadWinsInRegulation(int lead)
    {
        // The lead is set as soon as the match exists, so it stands before the first faceoff.
        var match = Play.Match(
            prepare: generator => generator.OnMatchGenerated.Add(this, () => generator.GeneratedMatch!.HomeTeam.score = lead));
        var reason = EndReasonOf(match);
        foreach (float forward in (float[])[1, -1, 1])
        {
            match.UntilState(StatePaths.InPlay);
            Assert.Equal((forward, -forward), (match.HomeTeam.forwardZValue, match.AwayTeam.forwardZValue));
            // CurrentTeamZ is seen from the player's own team, so below zero is his own half
            // whichever end he defends.
            Assert.All(match.Players, player => Assert.True(player.CurrentTeamZ < 0));
            Assert.True(match.SoundHorn().HomeTeamObjects.goal.greenLight!.IsOn);
        }
        match.ToTheEnd(within: 20);
        Assert.Equal(Match.MatchEndReason.RegulationTimeEnd, reason());
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void ATiedMatchOfAnyLengthGoesThroughOneOvertimeToTheShootout(int length)
    {
        var match = Tied(Play.Match(options: Play.Even with { TimeProfile = length }));
        Assert.Same(MatchContent.TimeProfiles[length], match.Clock.timeProfile);
        // The three horns in Tied end regulation and this fourth one ends overtime; the shootout
        // must follow without a second overtime.
        match.SoundHorn().UntilState(StatePaths.ShootoutInPlay);
    }

    [Fact]
    public void WhoBeatsATeamOfFarHigherLevelsIsTheUnderdog()
    {
        var match = Play.InPlay();
        match.HomeTeam.score = 1;
        var celebration = (MatchStateComposite)match.StateManager.State(StatePaths.EndPeriod);
        // The one object is asked three times while scores and levels change, so UnderdogWin has
        // to be worked out anew at each reading.
        var ending = celebration.CompositeStates.OfType<MatchStateCelebration>().Single();
        Assert.False(ending.UnderdogWin);

        foreach (var skater in match.AwayTeam.teamData.PlayerData.Skip(1).Cast<HockeyPlayerData>())
        {
            skater.ArcadeAttributes.Level += 3;
            // Raising the level alone is not enough here; the attributes are generated again from
            // it.
            skater.GeneratePlayerAttributesFromLevel();
        }
        Assert.True(ending.UnderdogWin);
        match.HomeTeam.score = 0;
        match.AwayTeam.score = 1;
        Assert.False(ending.UnderdogWin);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AfterTheHornNobodyRunsForThePuck(bool ofALevelOvertime)
    {
        var match = Play.InPlay();
        if (ofALevelOvertime) Tied(match).UntilState(StatePaths.InPlay);
        // The left side is evaluated first, so the horn sounds before the score is levelled, and a
        // goal from the two seconds of play leaves no winner.
        match.For(2).SoundHorn().HomeTeam.score = match.AwayTeam.score;
        match.For(0.5f);
        Assert.Null(match.PossessionPlayer);
        Assert.All(match.Players, player => Assert.Equal("Idle", Drill.StateOf(player)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SuddenDeathGoesOnUntilTheFirstGoal(bool replays)
    {
        var match = Tied(Play.Match(prepare: generator =>
        {
            generator.Rules = Rulebooks.Arcade;
            generator.ReplayEnabled = replays;
        }));
        var reason = EndReasonOf(match);
        // This horn ends the first overtime without a goal, so play resumes in overtime period 2
        // instead of a shootout.
        match.SoundHorn().UntilState(StatePaths.InPlay);
        Assert.Equal((Rulebook.PeriodType.Overtime, 2), (match.Clock.currentPeriodType, match.Clock.currentPeriodNumber));

        // The callback checks along the way that the clock never runs again once the deciding goal
        // is in.
        match.Score(match.AwayTeam.players[1]).ToTheEnd(() => Assert.False(match.Clock.inPlay), within: 20);
        Assert.Equal(Match.MatchEndReason.OvertimeEnd, reason());
    }

    [Theory]
    [InlineData(true, false, Match.MatchEndReason.RegulationTimeEnd)]
    [InlineData(false, true, Match.MatchEndReason.ShootoutEnd)]
    public void OtherRulesEndATiedMatchOtherwise(bool mayTie, bool shootout, Match.MatchEndReason expected)
    {
        var match = Tied(Play.Match(
            prepare: generator => generator.Rules = new() { canTieMatchInRegulation = mayTie, hasPenaltyShootout = shootout }));
        var reason = EndReasonOf(match);
        // Where a tie may stand, the third horn has already settled the match. With a shootout, a
        // fourth is needed to get past overtime, and the long limit leaves time for the shots.
        if (shootout) match.SoundHorn();
        match.ToTheEnd(within: shootout ? 300 : 10);
        Assert.Equal(expected, reason());
    }

    [Fact]
    public void PeriodsThatRunOnWithoutStoppingCountOnlyTheirOwnTime()
    {
        var match = Play.InPlay(prepare: generator =>
            generator.Rules = new() { advancePeriodWithoutStopping = true, regulationPeriodDuration = 0.375f });
        float counted = 0;
        match.Clock.onTimeElapsed.Add(this, seconds => counted += seconds);
        // Less time is left than the step below takes, so the period changes within that step. The
        // elapsed time reported must be the 0.001 that remained, and not the length of the step.
        match.Clock.remainingTime = 0.001f;
        match.For(1 / 60f);
        Assert.Equal((StatePaths.InPlay, 2, 22, 0.001f),
            (match.Path, match.Clock.currentPeriodNumber, match.Clock.remainingTime, counted));
    }

    [Fact]
    public void AHumanWhoSkipsInEveryFrameNeverFreezesTheMatch()
    {
        var match = Play.Match(options: Play.Even with { HomeTeamHuman = true });
        match.Clock.timeProfile = new(RegulationPeriodRealtimeDuration: 0.05f);
        match.HomeTeam.score = 5;
        match.ToTheEnd(() =>
        {
            match.StateManager.Skip(canTransition: true);
            // A skip can destroy the match, so that is checked before its clock is read. The score
            // check limits this to one goal, which puts a celebration among the states being
            // skipped.
            if (!match.IsDestroyed && match.Clock is { inPlay: true, currentPeriodNumber: 2 } && match.AwayTeam.score == 0)
                match.Score(match.AwayTeam.players[1]);
        }, within: 90);
    }

    [Fact]
    public void ASkipDuringAWipeThatChangesNoStateIsIgnored()
    {
        var match = Play.InPlay();
        // The empty action makes a wipe that leads to no other state. A skip during it must
        // neither change the state nor keep the match from going on later.
        match.Score(match.HomeTeam.players[1]).Presenter.TransitionCanvas.DoTransition(() => { });
        match.StateManager.Skip(canTransition: true);
        Assert.Equal(StatePaths.StopPlayGoal, match.For(2).Path);
        match.UntilState(StatePaths.InPlay);
    }

    [Fact]
    public void AHumanIsShownTheResultUntilHeGoesOn()
    {
        var match = Play.Match(options: Play.Even with { HomeTeamHuman = true });
        match.HomeTeam.score = 1;
        // Fifteen seconds is meant to outlast any automatic ending: with a human in the match the
        // results stay until he skips.
        match.SoundHorn().SoundHorn().SoundHorn().UntilState(StatePaths.MatchResults).For(15);
        Assert.Equal(StatePaths.MatchResults, match.Path);
        Assert.All(match.AwayTeam.players, player =>
            Assert.True(player.RinkPosition.X > 0, $"{player} did not make for the gate"));
        match.StateManager.Skip(canTransition: true);
        Assert.True(match.IsDestroyed);
    }
}
