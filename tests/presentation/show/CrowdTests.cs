using static ZazovaZido.Crowd.ExcitementLevel;

namespace Blueline.Tests;

public sealed class CrowdTests
{
    [Theory]
    [InlineData(true, 2, 0.88f, Excited)]
    [InlineData(true, 52, 0, Idle)]
    [InlineData(false, 2, 0.44f, Restless)]
    public void ExcitementGrowsAsAnAttackNearsItsGoalAndVisitorsCountHalf(
        bool hosts, float metresFromGoal, float excitement, Crowd.ExcitementLevel level)
    {
        var match = Play.InPlay();
        var crowd = match.Stadium.crowd!;
        var carrier = (hosts ? match.HomeTeam : match.AwayTeam).players[1];
        var goal = carrier.team.OpposingTeam.CurrentTeamObjects.goal.Owner;
        match.PossessionPlayer = carrier;
        foreach (var player in match.Players) player.Owner.SetActive(false);
        carrier.RinkPosition = goal.TransformPoint(new(0, 0, metresFromGoal)).WorldToRinkVector();

        match.For(7);

        Assert.Equal(excitement, crowd.CurrentExcitement, 0.02f);
        Assert.Equal(excitement, crowd.BlockManager!.CrowdIntensity, 0.02f);
        Assert.Equal(level, crowd.Excitement);
    }

    [Fact]
    public void BehindAPendingChangeOnlyTheLastRequestWaits()
    {
        var crowd = Alone();
        crowd.SetSequence(Idle, force: true, 0);
        crowd.SetSequence(Restless, force: false, 1);
        crowd.SetSequence(Ecstatic, force: false, 1);
        crowd.SetSequence(Excited, force: false, 2);

        World.Current.Step(0.1f);
        Assert.Equal((0, 1, 0.1f), Shown(crowd));
        Play.Until(() => crowd.Excitement == Restless, 1);
        World.Current.Step(0.1f);
        Assert.Equal((1, 2, 0.05f), Shown(crowd));
        Play.Until(() => crowd.Excitement == Excited, 2);
    }

    [Theory]
    [InlineData(0.29f, Idle), InlineData(0.3f, Restless), InlineData(0.6f, Excited), InlineData(0.999f, Ecstatic)]
    public void ACutSceneSetsTheLevelWhileNoClockRuns(float excitement, Crowd.ExcitementLevel level)
    {
        var crowd = Alone();
        crowd.SetSequence(level == Idle ? Ecstatic : Idle, force: true, 0);
        crowd.SetExcitementFromPlayable(excitement);
        Play.Until(() => crowd.Excitement == level, 3.1f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void TheStandsShowAGoalBeforeTheClockRunsAgain(bool hostsScore)
    {
        var match = Play.InPlay();
        var crowd = match.Stadium.crowd!;
        crowd.SetSequence(Restless, force: true, 0);

        match.PutInNet(hostsScore ? match.AwayTeam : match.HomeTeam).For(0.1f);

        Assert.True((hostsScore ? crowd.AudioSystem.cheer : crowd.AudioSystem.boo)!.IsPlaying);
        match.Until(() => crowd.Excitement == (hostsScore ? Ecstatic : Idle) || match.Clock.inPlay, 7);
        Assert.False(match.Clock.inPlay);
    }

    [Fact]
    public void TheResultFindsTheStandsOnTheirFeetHoweverQuietThePlayWasBefore()
    {
        var match = Play.InPlay(options: Hands.HumanAtHome);
        var crowd = match.Stadium.crowd!;
        crowd.MatchSetNewCrowdExcitementLevel(0, forceChange: true);
        match.Clock.currentPeriodNumber = 3;
        match.HomeTeam.score = 1;
        match.SoundHorn().UntilState(StatePaths.MatchResults).For(3);
        Assert.Equal((Ecstatic, 1), (crowd.Excitement, crowd.BlockManager!.CrowdIntensity));
    }

    [Fact]
    public void CamerasFlashAtTheIntrosRateUntilItEnds()
    {
        var match = Play.Match().For(0.1f);
        var crowd = match.Stadium.crowd!;
        var flashes = crowd.CameraFlashParticleSystems[0];
        Assert.Equal(crowd.IntroEmissionRate.GetValue(), flashes.Rate);

        match.UntilState(StatePaths.Faceoff);
        crowd.SetSequence(Idle, force: true, 0);
        match.For(0.1f);
        Assert.Equal(crowd.IdleEmissionRate, flashes.Rate);
    }

    static (float From, float To, float Share) Shown(Crowd crowd)
    {
        var material = crowd.CrowdMaterial!;
        return (material.GetFloat("_StateFrom"), material.GetFloat("_StateTo"), material.GetFloat("_Timer"));
    }

    static Crowd Alone()
    {
        Play.NewLoader();
        var crowd = World.Spawn(StadiumScenery.Backdrop(StadiumLook.All[0])).Below<Crowd>()!;
        World.Current.Step();
        World.Current.Step();
        return crowd;
    }
}
