using Blueline.Tools;
using static ZazovaZido.Rulebook;

namespace Blueline.Tests;

public class PenaltyTests
{
    readonly Match match = Play.InPlay(prepare: Play.WithoutCalls).For(1);

    SinBinKeeping SinBin => match.StateManager.sinBinKeeping;
    Team Offenders => match.AwayTeam;
    Team Offended => match.HomeTeam;
    Player Centre => Offenders.players[1];

    [Fact]
    public void AMinorIsWhistledWhenTheOffendersGetThePuckAndCostsThemAManForSixSeconds()
    {
        Signal(Centre);
        Assert.True(match.For(0.2f).Clock.inPlay);
        Offenders.teamAI.AppointChaser(Centre);
        match.PossessionPlayer = Centre;
        Assert.Equal(StatePaths.StopPlayNormal, match.Path);
        Assert.Contains("TRIPPING", Hands.Shown);

        match.UntilState(StatePaths.InPlay);
        Assert.Equal((2, 3), (Offenders.teamAI.ForwardPlayerCount, Offended.teamAI.ForwardPlayerCount));
        Assert.Equal(AdvantageType.PowerPlay, Offended.currentAdvantage);
        Assert.Contains(Centre, Offenders.PermanentTeamObjects.sinBinBench!.players);
        Assert.False(Centre.IsVisible);
        Assert.True(match.Puck.RinkPosition.Y * Offenders.forwardZValue < -20, "The faceoff is in the offenders' end.");

        match.StateManager.goalKeeping.Enabled = false;
        float start = match.Clock.ElapsedPeriodRealtime;
        match.Until(() => !Centre.sinBinned, within: 30);
        Assert.Equal(6, match.Clock.ElapsedPeriodRealtime - start, 0.05f);
        Assert.InRange(Offenders.ActiveRinkPlayers.Count(player => player.stateManager.GetPlayerChaser()), 0, 1);

        var door = Centre.RinkPosition;
        match.Until(() => Vector2.Distance(door, Centre.RinkPosition) > 3, within: 3);
        Assert.True(Centre.IsVisible);
        Assert.Equal(Team.Lineup.Order(), Offenders.ActiveRinkPlayers.Select(player => player.FormationPosition).Order());
        Assert.DoesNotContain(Centre, Offenders.PermanentTeamObjects.sinBinBench.players);
    }

    [Fact]
    public void TwoPenaltiesLeaveOneSkaterWhoPlaysOnAndCannotFoul()
    {
        Signal(Offenders.players[2]);
        Serve(Centre);
        Assert.Equal((1, AdvantageType.PenaltyKillTwo), (Offenders.teamAI.ForwardPlayerCount, Offenders.currentAdvantage));
        Assert.Equal((false, true), (SinBin.IsFoulPossible(Offenders), SinBin.IsFoulPossible(Offended)));
        match.Until(() => Offenders.teamAI.ForwardPlayerCount == 3);
    }

    [Fact]
    public void WhoIsAloneWithHisGoalieKeepsThePuckThatHeWins()
    {
        Signal(Offenders.players[2]);
        Signal(Centre);
        match.PossessionPlayer = Centre;
        var faceoff = (MatchStateFaceoff)match.UntilState(StatePaths.Faceoff).StateManager.State(StatePaths.Faceoff);
        faceoff.FaceoffWinningTeam = Offenders;
        match.UntilState(StatePaths.InPlay).For(0.4f);
        Assert.Same(Offenders.players[3], match.PossessionPlayer);
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 1)]
    public void AGoalAgainstEndsARunningMinorButNoMajor(bool major, bool ownGoal, int stillServing)
    {
        Serve(Centre, major);
        match.PossessionPlayer = (ownGoal ? Offenders : Offended).players[2];
        match.PutInNet(Offenders).UntilState(StatePaths.InPlay);
        Assert.Equal(stillServing, SinBin.GetPenalisedPlayerCount(Offenders));
        Assert.Equal(3 - stillServing, Offenders.teamAI.ForwardPlayerCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGoalWipesASignalledMinorButAMajorIsServedAfterIt(bool major)
    {
        Signal(Centre, major);
        match.Score(Offended.players[1]).UntilState(StatePaths.InPlay);
        Assert.Equal((1, major), (Offended.score, Centre.sinBinned));
    }

    [Fact]
    public void AGoaliesPenaltyIsServedByASkaterWhoHasNoneOfHisOwn()
    {
        var goalie = Offenders.players[0];
        Signal(Offenders.players[3]);
        Serve(goalie);

        Assert.Same(goalie, Offenders.GetActivePlayer(PlayerPosition.GoalieOrExtra));
        Assert.Equal([Offenders.players[3], Offenders.players[2]], Offenders.SinBinnedPlayers);
    }

    [Fact]
    public void NobodyIsSentOffAfterTheFinalHorn()
    {
        Offended.score = 1;
        match.Clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
        Signal(Centre);

        match.SoundHorn().PossessionPlayer = Centre;

        Assert.False(Centre.sinBinned);
        Assert.DoesNotContain("TRIPPING", Hands.Shown);
    }

    [Fact]
    public void TheOffendersCannotScoreWhileTheirPenaltyIsSignalled()
    {
        Signal(Centre);
        MatchScripts.DropPuckIntoNet(Offended);
        match.For(0.1f);
        Assert.Equal((StatePaths.StopPlayNormal, 0, true), (match.Path, Offenders.score, Centre.sinBinned));
    }

    [Fact]
    public void AnyOtherWhistleEnforcesASignalledPenaltyBeforeTheFaceoffAndSaysSo()
    {
        Signal(Centre);
        match.StateManager.StopPlayManual();
        match.UntilState(StatePaths.PrepareFaceoff);
        Assert.True(Centre.sinBinned);
        Assert.Contains("TRIPPING", Hands.Shown);
        Assert.True(match.Presenter.SinBinCamera.Owner.ActiveSelf);
    }

    [Fact]
    public void APenaltyRunsOnIntoTheNextPeriodAndOvertimeAndEndsWithThat()
    {
        match.Rulebook = match.Rulebook with { hasPenaltyShootout = true };
        Serve(Centre, major: true);
        match.SoundHorn().SoundHorn().UntilState(StatePaths.InPlay);
        Assert.Equal((true, 2), (Centre.sinBinned, Offenders.teamAI.ForwardPlayerCount));

        match.SoundHorn().UntilState(StatePaths.InPlay);
        Assert.Equal((true, 2), (Centre.sinBinned, Offenders.teamAI.ForwardPlayerCount));
        Assert.InRange(SinBin.GetRemainingPenaltyTime(Offenders) / match.Clock.realtimeMultiplier, 14.5f, 15);

        match.SoundHorn().For(0.1f);
        Assert.Equal((false, AdvantageType.NoAdvantage), (Centre.sinBinned, Offended.currentAdvantage));
    }

    [Fact]
    public void APenaltyInOvertimeCostsAManForAsLongAsInRegulation()
    {
        match.SoundHorn().SoundHorn().SoundHorn().UntilState(StatePaths.InPlay);
        Serve(Centre);
        Assert.Equal((2, 3), (Offenders.teamAI.ForwardPlayerCount, Offended.teamAI.ForwardPlayerCount));

        match.StateManager.goalKeeping.Enabled = false;
        Assert.Equal(6, SinBin.GetRemainingPenaltyTime(Offenders) / match.Clock.realtimeMultiplier, 0.15f);
        match.Until(() => !Centre.sinBinned, within: 30);
        Assert.Equal(3, Offenders.teamAI.ForwardPlayerCount);
    }

    [Fact]
    public void WhoComesBackWhileAPowerFreezesTimeStandsStillToo()
    {
        Serve(Centre);
        match.SpecialAbilityManager.FreezeTimeAround(Offended.players[1]);
        match.Until(() => !Centre.sinBinned, within: 8);
        Assert.True(Centre.Frozen);
        match.SpecialAbilityManager.UnfreezeTime();
        Assert.False(Centre.Frozen);
    }

    void Signal(Player offender, bool major = false)
    {
        match.PossessionPlayer = Offended.players[1];
        MatchScripts.Foul(offender, major);
    }

    void Serve(Player offender, bool major = false)
    {
        Signal(offender, major);
        match.PossessionPlayer = offender;
        match.UntilState(StatePaths.InPlay).For(0.1f);
    }
}
