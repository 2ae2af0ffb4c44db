namespace ZazovaZido;

// The finished match is woken, introduced to its stadium and set going.
public sealed partial class MatchGenerator
{
    IEnumerator<Wait> Finalise(Match match)
    {
        var stadium = match.Stadium;
        match.Owner.Name = $"Match {match.AwayTeam.teamData.TeamName} @ {match.HomeTeam.teamData.TeamName}";
        stadium.crowd?.Match = match;
        stadium.glassWobble.Match = match;
        SetUpCamera(stadium, match);

        match.Owner.SetActive(true);
        foreach (var team in match.Teams)
        {
            team.Owner.SetActive(true);
            foreach (var player in team.players) player.Owner.SetActive(true);
            match.RecorderManager.AdditionalBehaviours.AddRange(team, team.teamAI);
            team.Finalise();
        }
        foreach (var observer in match.Observers)
        {
            observer.Match = match;
            observer.Owner.SetActive(true);
        }
        foreach (var volume in stadium.rinkOutOfBoundsObjects) volume.matchStateManager = match.StateManager;

        DressStadium(stadium, match);
        SetUpCutScenes(stadium.matchTimelines, match);
        stadium.ice?.Match = match;
        SetUpRecorder(match);
        if (!ReplayEnabled) LeaveOutReplays(match.StateManager.StateMachine);

        match.StateManager.Begin(InitialMatchState);
        GeneratedMatch = match;
        underConstruction = null;
        yield return Wait.NextFrame;
        World.Rehearse();
        yield return Wait.For(ReleaseUnused());
        yield return Wait.NextFrame;
        if (World.IsRehearsing)
        {
            while (World.IsRehearsing) yield return Wait.NextFrame;
            yield return Wait.For(ReleaseUnused());
        }
        match.StateManager.StateMachine.Skip();
    }

    static void DressStadium(Stadium stadium, Match match)
    {
        var hosts = match.HomeTeam.teamData;
        stadium.stadiumRetexturing?.PerformRetexture(match);
        if (hosts.HomeKit is { } kit)
        {
            stadium.stadiumRecoloring?.SetColorsOnRecolorRenderers(kit.BaseColour.GetSaturatedColor(2),
                kit.SecondColour.GetSaturatedColor(2));
            stadium.stadiumAnimatedBoards?.PrimaryColour = kit.PrimaryVividColour;
        }
        if (stadium.stadiumAnimatedBoards is { } boards)
        {
            boards.ShowVertical = hosts.Flag != TeamData.FlagType.None;
            boards.VerticalIsUsa = hosts.Flag == TeamData.FlagType.USA;
        }
        foreach (var extra in stadium.stadiumAdditionalObjects?.GetValue() ?? []) extra.Copy(stadium.Owner).SetActive(true);
    }

    static void SetUpCamera(Stadium stadium, Match match)
    {
        var camera = stadium.camera ?? Camera.Main;
        match.Presenter.Mixer.Camera = camera;
        camera?.Owner.SetActive(true);
        foreach (var flares in stadium.lightFlareCollections) flares.camera = camera;
    }

    void SetUpCutScenes(MatchTimelines cutScenes, Match match)
    {
        cutScenes.Intro = UseBossIntro ? cutScenes.BossIntro : UseTutorialIntro ? cutScenes.TutorialIntro : cutScenes.NormalIntro;
        cutScenes.Intro.Setup(match);
        foreach (var celebration in cutScenes.PostGoalCelebrations.Concat(cutScenes.PostMatchCelebrations))
            celebration.Setup(match);
    }

    void SetUpRecorder(Match match)
    {
        GraphicsDevice.Current.TargetFrameRate = ExpectedFramerate;
        World.Current.StepsEvenly = true;
        var recorder = match.RecorderManager;

        // First, since it notes how all was before a playback, and some of it the others move too.
        recorder.Recorders.AddRange(match.Owner.Get<PropRecorder>()!, match.Owner.Get<SpawnRecorder>()!);
        PropRecorder.FollowPose(match.Puck.Owner, match);
        foreach (var team in match.Teams)
            foreach (var (player, presence) in team.players.Zip(team.playerEnabledStateRecorders))
            {
                recorder.Recorders.AddRange(player.recorder, presence);
                if (player.Stick is { } stick)
                    recorder.Recorders.Add(player.Owner.Add(new GameObjectActiveStateRecorder { Recorded = stick }));
                if (player.energy.DazedStarsEffect is { } stars) PropRecorder.Follow(stars.Owner, match);
            }
        if (match.Puck.recorder is { } puck) recorder.Recorders.Add(puck);
        recorder.Recorders.AddRange(match.Puck.Owner.AllBelow<GameObjectActiveStateRecorder>());
        foreach (var end in match.Stadium.teamObjects)
            recorder.Recorders.AddRange(end.goal.Owner.AllBelow<GameObjectActiveStateRecorder>());

        if (match.Owner.Get<SoundRecorder>() is { } sounds) AddSounds(sounds, match);

        recorder.Enabled = RecordingEnabled;
        if (!RecordingEnabled) return;
        recorder.BufferFrameCount = ReplayDuration * ExpectedFramerate;
        recorder.SetRecordMode(Mode.Record, 0, 0);
        recorder.ResetRecording();
    }

    /// <summary>Not the scrapes of the skates, which a playback makes anew.</summary>
    static void AddSounds(SoundRecorder recorder, Match match)
    {
        foreach (var player in match.StateManager.AllPlayers)
            recorder.Sources.AddRange(player.Owner.AllBelow<AudioSource>(includeInactive: true)
                .Where(source => source != player.Owner.Get<PlayerAudio>()?.AudioSourceIceScrapes));
        recorder.Sources.AddRange(match.Puck.Owner.AllBelow<AudioSource>(includeInactive: true));
        match.RecorderManager.Recorders.Add(recorder);
    }

    static void LeaveOutReplays(MatchStateMachine flow)
    {
        foreach (string path in (ReadOnlySpan<string>)[StatePaths.StopPlayGoal, StatePaths.PostGoalTimelineCelebration])
        {
            var timeout = flow.GetState<MatchStateComposite>(path)?.GetCompositeState<MatchStateTimeout>();
            if (timeout?.ExitStateName != StateNames.Replay) continue;
            timeout.TransitionOnTimeout = true;
            timeout.SkipTargetStateName = timeout.ExitStateName = StateNames.PrepareFaceoff;
        }
        // After a skipped celebration it is the replay that puts the red light out.
        flow.GetState<MatchStateComposite>(StatePaths.PrepareFaceoff)!
            .GetCompositeState<MatchStateResetRink>()!.TriggerOnEnter = true;
    }
}
