namespace ZazovaZido;

/// <summary>The show before the match, in which the teams come on; a skip jumps to its next section or ends it.</summary>
public sealed class MatchStateIntro : MatchStateBase
{
    const float MusicFade = 3;

    public bool TransitionAtEnd = true, DebugLoopIntroSequence;

    bool wipeStarted;

    public override bool CanSkip => true;

    TimelineControlBase CutScene => Stadium.matchTimelines.Intro;

    public override void OnEnter()
    {
        base.OnEnter();

        // The objectives are shown while the first faceoff is prepared, and a boss match has none.
        TransitionAtEnd = Match.BossShootout || !ObjectiveManager.TracksDailyObjectives;
        wipeStarted = false;
        Stadium.introAudio?.Play();
        if (Stadium.realtimeLighting is { } lighting) lighting.CurrentLighting = lighting.IntroLighting;
        Stadium.stadiumLightManager?.Setup(Match);
        Stadium.stadiumLightManager?.PlayIntroLights();
        Stadium.bigScreenCamera?.Setup(Match);
        Stadium.bigScreenCamera?.TrackMainCamera();
        Stadium.SetGateOpen(true);
        CutScene.Play();
    }

    public override void OnUpdate()
    {
        if (!CutScene.Playing)
        {
            if (DebugLoopIntroSequence) CutScene.Play();
            else if (!TransitionAtEnd) Leave();
            else if (!wipeStarted) wipeStarted = LeaveBehindWipe();
        }
        if (Stadium is { bigScreenCamera: { TrackingMode: not BigScreenCamera.TrackingModeType.CloseUp } screen,
            camera: { } camera }
            && camera.Owner.Position.Z > RinkConstants.kHalfRinkLength)
            screen.CloseUpCamera();
    }

    public override bool OnSkip()
    {
        if (!CutScene.SkipNext() && !wipeStarted) wipeStarted = LeaveBehindWipe(CutScene.Stop);
        return true;
    }

    public override void OnExit()
    {
        base.OnExit();
        Stadium.SetGateOpen(false);
        if (Stadium.realtimeLighting is { } lighting) lighting.CurrentLighting = lighting.FullLighting;
        Stadium.RestartMatchLights();
        Stadium.introAudio?.FadeOut(MusicFade);
        foreach (var player in StateManager.ActiveRinkPlayers) player.movementAI.WarpToTarget(Staging.RinkEdge, 0);
    }
}
