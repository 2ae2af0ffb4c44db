namespace ZazovaZido;

/// <summary>
/// The director of what is seen of a match: he chooses the camera, and holds the screen wipe and the events that cut-scenes raise
/// for the HUD.
/// </summary>
public sealed partial class MatchPresenter : Component
{
    public enum FollowType { Medium, Low, High }

    public const float kBlendDurationNormal = 0.5f, kBlendDurationFast = 0.33f, kSlowMotionSpeedScale = 0.33f;
    const float GoalCameraDelay = 1, ShotAftermath = 0.2f;
    const string SlowMotionScale = "SlowMotionTimescale";

    public required GameCameraMixer Mixer;
    public required TransitionCanvas TransitionCanvas;
    public required GameCamera MainFollowCamera, ExtraFollowCamera1, ExtraFollowCamera2, GoalCamera, PostMatchCamera;
    public required CameraFaceoff FaceoffCamera, FaceoffCloseupStartCamera, FaceoffCloseupEndCamera;
    public required CameraSinBin SinBinCamera;

    /// <summary>Tried in turn; at least one should suit a goal at either end.</summary>
    public required GameCamera[] ReplayCameras;
    public Curve FaceoffCloseupCurve = Curve.Linear((0, 0), (0.4f, 1));
    public float CameraFollowSwitchTime = 0.35f;
    public FollowType CameraFollowType;

    readonly Dictionary<string, MatchUIEvent> showEvents = [], hideEvents = [];
    readonly List<Routine> pending = [];
    Vector3 replayInterestPoint;
    Bench? sinBinToShow;
    int replayIndex = -1;
    bool followCamActive, slowMotionActive, goalScored, replayCycleCameras = true;

    public Match Match { get; private set; } = null!;

    public GameCamera CurrentFollowCamera
    {
        get
        {
            if (!Enum.IsDefined(CameraFollowType)) Log.Info("CameraFollowType not found!");
            return CameraFollowType switch
            {
                FollowType.Low => ExtraFollowCamera1,
                FollowType.High => ExtraFollowCamera2,
                _ => MainFollowCamera,
            };
        }
    }

    protected override StepOrder Order => StepOrder.CameraDirector;

    public MatchUIEvent GetShowEvent(string eventName) => Registered(showEvents, eventName);
    public MatchUIEvent GetHideEvent(string eventName) => Registered(hideEvents, eventName);

    public void NextFollowCamera() => StepFollowCamera(1);
    public void PreviousFollowCamera() => StepFollowCamera(2);

    public void SetFollowCamera(FollowType type)
    {
        if (type == CameraFollowType) return;
        CameraFollowType = type;
        if (followCamActive) Mixer.LinearBlendToCamera(CaughtUpFollowCamera(), CameraFollowSwitchTime, useRealtime: true);
    }

    /// <summary>A cut before the delay is over cancels it.</summary>
    public void BlendToStandardFollowCamera(bool blendSpeedNormal, float delayDuration) =>
        pending.Add(Run(ReturnToFollow(blendSpeedNormal ? kBlendDurationNormal : kBlendDurationFast, delayDuration)));

    public void SetSlowMotionActive(bool active, float timeScale = kSlowMotionSpeedScale)
    {
        if (active == slowMotionActive) return;
        slowMotionActive = active;
        if (active) TimescaleStack.SetTimescale(SlowMotionScale, timeScale);
        else TimescaleStack.UnsetTimescale(SlowMotionScale);
    }

    protected override void Created() => Match = Owner.Above<Match>()!;
    protected override void Destroyed() => SetSlowMotionActive(false);

    protected override void Started()
    {
        var flow = Match.StateManager;
        Listen(flow.State(StatePaths.InPlay).OnEnterState, OnInPlay);
        Listen(flow.State(StatePaths.PrepareFaceoff).OnEnterState, OnPrepareFaceoff);
        Listen(flow.State(StatePaths.Faceoff).OnEnterState, OnFaceoff);
        Listen(flow.State(StatePaths.StopPlayGoal).OnEnterState, OnGoalScored);
        // Everybody is somewhere else at once: that's a new picture, and no camera's way.
        Listen(flow.State(StatePaths.Interval).OnExitState, () => Mixer.CutToCamera(FaceoffCamera));
        Listen(flow.State(StatePaths.Shootout).OnEnterState, FollowAfresh);
        Listen(flow.State(StatePaths.ShootoutSkateOn).OnEnterState, FollowAfresh);
        Listen(flow.State(StatePaths.Replay).OnEnterState, OnReplayEnterState);
        Listen(flow.State(StatePaths.Replay).OnExitState, OnReplayExitState);
        if (flow.State(StatePaths.Replay) is MatchStateReplay replay)
            Listen(replay.OnSwitchCameraRequested, OnReplaySwitchCameraRequested);
        Listen(flow.State(StatePaths.PostMatch).OnEnterState, OnPostMatch);
        Listen(flow.sinBinKeeping.onPlayerStartPenalty,
            timer => sinBinToShow ??= timer.player.team.PermanentTeamObjects.sinBinBench);
        Listen(Match.Puck.OnShot, OnPuckShot);
        Listen(Match.Puck.Shot.OnInProgressStateChange, OnPuckShotInProgressStateChange);
        Listen(Match.Puck.Shot.OnUnstoppableStateChange, OnUnstoppableStateChange);
        Listen(Mixer.OnCutToCamera, OnCutToCamera);
        ListenToAbilities();
    }

    public void OnInPlay()
    {
        Mixer.CutToCamera(CurrentFollowCamera);
        followCamActive = true;
    }

    void FollowAfresh()
    {
        CutAfresh(CurrentFollowCamera);
        followCamActive = true;
    }

    /// <summary>After a penalty the offender taking his seat is more worth seeing than the others lining up.</summary>
    public void OnPrepareFaceoff()
    {
        if (sinBinToShow is not null) SinBinCamera.Watch(sinBinToShow);
        Mixer.CutToCamera(sinBinToShow is null ? FaceoffCamera : SinBinCamera);
        sinBinToShow = null;
    }

    public void OnFaceoff()
    {
        Mixer.CutToCamera(FaceoffCloseupStartCamera);

        // Left switched on by the last blend, it would stay at the last faceoff's spot.
        Mixer.RemoveCamera(FaceoffCloseupEndCamera);
        Mixer.BlendToCamera(FaceoffCloseupEndCamera, FaceoffCloseupCurve, useRealtime: false);
    }

    public void OnGoalScored()
    {
        goalScored = true;

        // Not only when the goal camera comes: the goal may be skipped before that.
        replayInterestPoint = Match.Puck.Position;
        replayIndex = -1;
        pending.Add(Run(ShowGoal()));
    }

    /// <summary>Comes again at the start of every loop.</summary>
    public void OnReplayEnterState()
    {
        if (replayCycleCameras) ReplayCycleToNextCamera();
    }

    /// <summary>The camera that the player has chosen stays for the rest of this replay.</summary>
    public void OnReplaySwitchCameraRequested()
    {
        ReplayCycleToNextCamera();
        replayCycleCameras = false;
    }

    public void OnReplayExitState() => replayCycleCameras = true;

    public void OnPostMatch() => Mixer.CutToCamera(PostMatchCamera);

    public void OnPuckShotInProgressStateChange(bool inProgress)
    {
        if (!inProgress) OnShotDecided();
    }

    /// <summary>A deflected shot stays in progress for seconds, far too long to watch it slide away in slow motion.</summary>
    void OnUnstoppableStateChange(bool unstoppable, bool fromAbility)
    {
        if (!unstoppable && Match.Puck.Shot.InProgress) OnShotDecided();
    }

    void OnShotDecided()
    {
        goalScored = false;
        if (slowMotionActive && star is null) pending.Add(Run(EndShot()));
    }

    /// <summary>Any cut, also a cut-scene's, ends slow motion and cancels whatever was to come next.</summary>
    public void OnCutToCamera() => DropPlans();

    void DropPlans()
    {
        star = null;
        followCamActive = false;
        SetSlowMotionActive(false);
        foreach (var routine in pending) routine.Stop();
        pending.Clear();
    }

    void ReplayCycleToNextCamera()
    {
        for (int tried = 0; tried < ReplayCameras.Length; tried++)
        {
            replayIndex = (replayIndex + 1) % ReplayCameras.Length;
            if (!ReplayCameras[replayIndex].IsSuitableReplayCamera(replayInterestPoint)) continue;
            CutAfresh(ReplayCameras[replayIndex]);
            return;
        }
        CutAfresh(GoalCamera);
    }

    /// <summary>The replay has jumped back, and a camera that is already shown must not swing after it.</summary>
    void CutAfresh(GameCamera camera)
    {
        camera.ForceReset();
        Mixer.CutToCamera(camera);
    }

    /// <summary>
    /// Out of the view it has stood still. It must not swing after the play as it comes back, and in a pause it never would.
    /// </summary>
    GameCamera CaughtUpFollowCamera()
    {
        var camera = CurrentFollowCamera;
        if (!Mixer.GameCameraMixes.Exists(mix => mix.Camera == camera)) camera.ForceReset();
        return camera;
    }

    void StepFollowCamera(int steps)
    {
        if (Enum.IsDefined(CameraFollowType)) SetFollowCamera((FollowType)(((int)CameraFollowType + steps) % 3));
    }

    /// <summary>Slow motion is for the shot; the joy over it would drag. Then the shot's own camera has no more to show.</summary>
    IEnumerator<Wait> ShowGoal()
    {
        bool wasSlow = slowMotionActive;
        yield return Wait.Seconds(ShotAftermath);
        SetSlowMotionActive(false);
        if (!wasSlow) yield return Wait.Seconds(GoalCameraDelay - ShotAftermath);
        if (!Match.StateManager.timeKeeping.inPlay) Mixer.CutToCamera(GoalCamera);
    }

    IEnumerator<Wait> EndShot()
    {
        yield return Wait.Seconds(ShotAftermath);
        if (!goalScored) BlendToStandardFollowCamera(blendSpeedNormal: false, 0);
    }

    IEnumerator<Wait> ReturnToFollow(float duration, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        Mixer.EaseInOutBlendToCamera(CaughtUpFollowCamera(), duration, useRealtime: true);
        followCamActive = true;
        SetSlowMotionActive(false);
    }

    static MatchUIEvent Registered(Dictionary<string, MatchUIEvent> events, string name)
    {
        if (!events.ContainsKey(name)) events[name] = new();
        return events[name];
    }
}
