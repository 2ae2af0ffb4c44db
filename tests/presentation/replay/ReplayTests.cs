using Blueline.Tools;

namespace Blueline.Tests;

public class ReplayTests
{
    [Fact]
    public void EveryRecordedMomentIsShownAgainBoneForBoneInAnyOrder()
    {
        var match = Replays.After(11);
        List<(float Time, Vector3[] Scene)> seen = [];
        for (int i = 0; i < 12; i++)
        {
            match.For(0.05f);
            seen.Add((Time.Now, match.Scene()));
        }
        var recorder = match.ToTheReplay().RecorderManager;

        foreach (var (time, scene) in seen.Concat(seen.AsEnumerable().Reverse()))
        {
            recorder.PlaybackTime = time - recorder.MasterPlaybackStartTime;
            Assert.InRange(scene.Zip(match.Scene(), Vector3.Distance).Max(), 0, 0.003f);
        }
    }

    [Fact]
    public void TheTimeInWhichAPowerHoldsEverybodyStillIsNotShownAgain()
    {
        var match = Replays.After(2);
        float recorded = match.RecorderManager.Duration;
        match.SpecialAbilityManager.FreezeTimeAround(match.HomeTeam.players[1]);
        match.For(2).SpecialAbilityManager.UnfreezeTime();
        match.For(0.5f);
        Assert.Equal(recorded + 0.5f, match.RecorderManager.Duration, tolerance: 0.05f);
    }

    [Fact]
    public void AnAttackIsShownAgainAndAgainWithTheNextCameraAtTheGoalsEnd()
    {
        var match = Replays.After(11).ToTheReplay();
        List<GameCamera> cameras = [match.ShownCamera];
        List<float> starts = [Time.Now];
        match.Replay.OnEnterState.Add(this, () =>
        {
            cameras.Add(match.ShownCamera);
            starts.Add(Time.Now);
        });

        match.Until(() => starts.Count == 5);

        Assert.Equal(6.67f, starts[2] - starts[1], tolerance: 0.1f);
        Assert.Equal(4, cameras.Distinct().Count());
        Assert.Same(cameras[0], cameras[4]);
        Assert.All(cameras.OfType<CameraLookAt>(), camera => Assert.True(camera.Position.Z > 0));
    }

    [Fact]
    public void AChosenCameraRestartsTheReplayAndStaysUntilItIsSkipped()
    {
        var match = Replays.After(2).ToTheReplay().For(1);
        var first = match.ShownCamera;

        Hands.Tap(Key.K);
        var chosen = match.ShownCamera;
        Assert.NotSame(first, chosen);
        Assert.InRange(match.RecorderManager.PlaybackTime, 0, 0.05f);
        Assert.Same(chosen, match.For(7).ShownCamera);

        Hands.Click(Localisation.Get("Controls/Camera"));
        Assert.NotSame(chosen, match.For(1).ShownCamera);

        Hands.Tap(Key.Space);
        match.UntilState(StatePaths.InPlay).For(1).ToTheReplay();
        Assert.Same(first, match.ShownCamera);
    }

    [Fact]
    public void WithoutASuitableCameraTheGoalCameraStays()
    {
        var match = Replays.After(1);
        match.Presenter.ReplayCameras = [match.Presenter.FaceoffCamera];
        Assert.Same(match.Presenter.GoalCamera, match.ToTheReplay().ShownCamera);
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.PadSouth)]
    [InlineData(null)]
    public void AReplayIsMarkedAndSkippedByKeyPadOrMouse(Key? key)
    {
        var match = Replays.After(3).ToTheReplay().For(1);
        Assert.Contains("REPLAY", Hands.Shown);

        if (key is { } pressed) Hands.Tap(pressed);
        else Hands.Click(Localisation.Get("Controls/Skip"));

        match.UntilState(StatePaths.PrepareFaceoff, within: 1);
        Assert.DoesNotContain("REPLAY", Hands.Shown);
    }

    [Fact]
    public void WatchedOrSkippedPlayGoesOnTheSame()
    {
        Assert.Equal(Aftermath(watchedSeconds: 0.5f), Aftermath(watchedSeconds: 9));

        static string[] Aftermath(float watchedSeconds)
        {
            var match = Replays.After(5);
            match.AwayTeam.players[1].energy.AddEnergy(-30, null, true);
            match.ToTheReplay().For(watchedSeconds).StateManager.Skip(canTransition: false);
            return
            [
                $"{match.HomeTeam.score}:{match.AwayTeam.score} {match.Clock.remainingTime} {match.Puck.Position} {Rng.Value}",
                .. match.Players.Select(player => $"{player.Owner.Path} {player.Owner.Position} {player.Energy}"),
                .. match.For(2).Players.Select(player => $"{player.Position.X:0.00} {player.Position.Z:0.00}"),
            ];
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoCameOnOrWentOffIsShownOnlyForHisTimeAndIsAfterwardsAsHeWas(bool cameOn)
    {
        var match = Replays.After(0.1f);
        var player = match.AwayTeam.players[2];
        player.SetVisible(!cameOn);
        match.For(1.5f);
        player.SetVisible(cameOn);
        var placeThen = player.Owner.Position;
        match.For(0.5f).ToTheReplay();

        match.For(0.5f);
        Assert.Equal(!cameOn, player.IsVisible);
        match.Until(() => player.IsVisible == cameOn);
        Assert.InRange(Vector3.Distance(placeThen, player.Owner.Position), 0, 0.3f);

        match.Until(() => player.IsVisible != cameOn).StateManager.Skip(canTransition: false);
        Assert.Same(player.team.Owner, player.Owner.Parent);
        Assert.Equal(player.IsVisible, player.Motion.Enabled);
        Assert.Equal(player.IsVisible, player.Motion.Model.Enabled);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APowerPlayGoalIsShownWithoutTheOffenderWhoIsBackAfterItUnlessHeServesAMajor(bool major)
    {
        var match = Replays.After(1);
        var offender = match.AwayTeam.players[1];
        match.PossessionPlayer = match.HomeTeam.players[1];
        MatchScripts.Foul(offender, major);
        match.PossessionPlayer = offender;

        match.UntilState(StatePaths.InPlay).For(1.5f).ToTheReplay().For(0.5f);
        Assert.False(offender.IsVisible);

        match.StateManager.Skip(canTransition: false);
        match.UntilState(StatePaths.InPlay);
        Assert.Equal((!major, !major), (offender.IsVisible, offender.Motion.Enabled));
    }

    [Fact]
    public void TheReplayOfAGoalInOvertimeLeadsToTheEnding()
    {
        var match = Replays.After(1).SoundHorn().SoundHorn().SoundHorn();
        match.UntilState(StatePaths.InPlay).For(1).ToTheReplay().For(1);

        Hands.Tap(Key.Space);

        match.UntilState(StatePaths.EndPeriod, within: 1);
        Assert.True(Physics.IsSimulating);
        Assert.IsType<PlayableGameCamera>(match.ShownCamera);
        match.UntilState(StatePaths.MatchResults);
    }

    [Fact]
    public void TheRedLightComesOnWhenThePuckGoesIn()
    {
        var match = Replays.After(2).ToTheReplay().For(1);
        var lit = match.AwayTeamObjects.goal.redLight!.onLight!;
        Assert.False(lit.ActiveSelf);
        match.Until(() => lit.ActiveSelf, within: 2);
        Assert.Equal(1.4f, match.RecorderManager.Duration - match.RecorderManager.PlaybackTime, tolerance: 0.06f);
    }

    [Fact]
    public void ThePuckIsShownInTheNetThoughTheCheersWereCutShort()
    {
        var match = Replays.After(2);
        match.Score(match.HomeTeam.players[1]).For(0.4f).StateManager.Skip(canTransition: false);
        match.UntilState(StatePaths.Replay).Until(() => match.AwayTeamObjects.goal.redLight!.onLight!.ActiveSelf).For(0.25f);
        var camera = Assert.IsType<CameraLookAt>(match.ShownCamera);
        var toPuck = (match.Puck.Position - camera.Position).Normalized();
        Assert.InRange(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, camera.Rotation), toPuck), 0.95f, 1);
    }

    [Fact]
    public void TheGoalsLightShowDoesNotColourTheReplay()
    {
        var match = Replays.After(2);
        var ice = match.Stadium.ice!.IceRenderers[0].Overrides();
        match.Score(match.HomeTeam.players[1]).For(1);
        Assert.NotEqual(Color.White, ice.GetColor("_Wash"));

        match.UntilState(StatePaths.Replay).For(0.1f);

        Assert.Equal(Color.White, ice.GetColor("_Wash"));
        Assert.Empty(World.FindAll<StadiumLightBeam>());
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(2)]
    public void SkippedCheersDoNotLightTheReplay(float afterGoal)
    {
        var match = Replays.After(2);
        var hero = match.HomeTeam.players[1];
        match.Score(hero).For(afterGoal);
        var spotlight = match.AwayTeamObjects.goal.playerSpotlight!.Owner;
        Assert.True(spotlight.ActiveSelf);

        Hands.Tap(Key.Space);

        match.UntilState(StatePaths.Replay, within: 1).For(0.1f);
        Assert.False(spotlight.ActiveSelf);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(1)]
    [InlineData(4)]
    public void ALongPauseDuringTheCheersLeavesTheWholePlayForTheReplay(float afterGoal)
    {
        var match = Replays.After(2);
        match.Score(match.HomeTeam.players[1]).For(afterGoal).OnPauseRequest.Raise();
        match.For(11).OnResumeRequest.Raise();

        Assert.Equal(3.4f, match.UntilState(StatePaths.Replay).RecorderManager.Duration, tolerance: 0.1f);
    }

    [Fact]
    public void AHitBeforeTheRecordingDoesNotBurstAgainAsTheReplayBegins()
    {
        var match = Replays.After(0.5f).Launch(new(12, 0.3f, 0), new(30, 0, 0)).For(0.1f);
        var sparks = World.FindAll<ParticleSystem>().Where(system => system.Owner.Path.Contains("Boards hit")).ToList();
        Assert.Contains(sparks, system => system.Count > 0);
        match.For(1.5f).RecorderManager.ResetRecording();

        match.For(1).ToTheReplay().For(0.1f);

        Assert.All(sparks, system => Assert.Equal(0, system.Count));
    }

    [Fact]
    public void AnEmptyRecordingIsHeldInPlainSight()
    {
        var match = Replays.After(2);
        match.Score(match.HomeTeam.players[1]).For(1.5f).RecorderManager.ResetRecording();
        var camera = match.UntilState(StatePaths.Replay).ShownCamera;
        var scene = match.Scene();

        Assert.Same(camera, match.For(0.52f).ShownCamera);
        Assert.InRange(scene.Zip(match.Scene(), Vector3.Distance).Max(), 0, 0.001f);
        Assert.False(Hands.Hud.Replay.FadeTransition.ActiveSelf);
    }

    [Fact]
    public void BetweenTwoComputersAReplayEndsByItself()
    {
        var match = Play.InPlay(prepare: generator => generator.ReplayEnabled = true).For(1).ToTheReplay();
        match.UntilState(StatePaths.PrepareFaceoff, within: 4);
    }

    [Fact]
    public void QuittingInAReplayLeavesNobodyBehindAndTheNextMatchPlays()
    {
        var match = Replays.After(2).ToTheReplay().For(0.5f);
        Component[] played = [match.Puck, .. match.Players];

        match.OnExitRequest.Raise();

        Assert.All(played, part => Assert.True(part.IsDestroyed));
        Play.Loader().Start().UntilState(StatePaths.InPlay);
    }

    [Fact]
    public void SeededPausingSkippingAndSwitchingNeverStallsAMatch()
    {
        var dice = new Dice(5);
        Key[] keys = [Key.Escape, Key.K, Key.K, Key.Space];
        var match = Replays.After(1);
        for (int round = 0; round < 6; round++)
        {
            match.For(dice.Range(0f, 1f));
            if (round % 2 == 0) match.Score(match.Teams[round / 2 % 2].players[1]);
            else match.StateManager.StopPlayRewind();
            match.Until(() =>
            {
                Hands.Tap(keys[dice.Range(0, keys.Length)]);
                match.For(dice.Range(0f, 0.6f)).OnResumeRequest.Raise();
                return match.Clock.inPlay;
            }, within: 2);
        }
        Assert.True(Physics.IsSimulating);
    }
}
