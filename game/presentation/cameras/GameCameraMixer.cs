namespace ZazovaZido;

/// <summary>Blends the game cameras into the one camera through which the match is drawn.</summary>
public sealed class GameCameraMixer : Component
{
    /// <summary>A camera that has a say in the view; a function, if there is one, gives its weight anew in every frame.</summary>
    public sealed class GameCameraMix(GameCamera camera, float amount, Func<float>? function)
    {
        public readonly GameCamera Camera = camera;
        public readonly Func<float>? MixFunction = function;

        internal readonly CameraWay Way = new();

        public float MixAmount { get => MixFunction?.Invoke() ?? field; } = amount;
    }

    public Camera? Camera;
    public GameCameraShaker? GameCameraShaker;

    /// <summary>The first with any weight is the base of the view; each later one pulls it towards itself.</summary>
    public readonly List<GameCameraMix> GameCameraMixes = [];
    public readonly Event OnCutToCamera = new();

    DepthOfField? depthOfField;

    /// <summary>Where the view goes on from when one of its cameras has begun anew.</summary>
    CameraPose? held;

    protected override StepOrder Order => StepOrder.CameraMixer;

    public void CutToCamera(GameCamera gameCamera)
    {
        OnCutToCamera.Raise();
        if (ShowsOnly(gameCamera)) return;
        held = null;
        foreach (var mix in GameCameraMixes) mix.Camera.Owner.SetActive(false);
        GameCameraMixes.Clear();
        GameCameraMixes.Add(new(gameCamera, 1, null));

        // A cut always starts its camera afresh.
        gameCamera.Owner.SetActive(false);
        gameCamera.Owner.SetActive(true);
    }

    public void LinearBlendToCamera(GameCamera gameCamera, float duration, bool useRealtime) =>
        BlendToCamera(gameCamera, Curve.Linear((0, 0), (duration, 1)), useRealtime);

    public void EaseInOutBlendToCamera(GameCamera gameCamera, float duration, bool useRealtime) =>
        BlendToCamera(gameCamera, Curve.Smooth((0, 0), (duration, 1)), useRealtime);

    public void BlendToCamera(GameCamera gameCamera, Curve blendCurve, bool useRealtime)
    {
        float start = Now();
        MixCamera(gameCamera, () => blendCurve.Evaluate(Now() - start));

        float Now() => useRealtime ? Time.RealNow : Time.Now;
    }

    public void MixCamera(GameCamera gameCamera, Func<float> mixFunction)
    {
        // The view is there already, unless the camera has been switched off to begin anew.
        if (ShowsOnly(gameCamera) && gameCamera.Owner.ActiveSelf) return;

        // Taken out from among others, it would leave the view to them at once.
        if (GameCameraMixes.Exists(mix => mix.Camera == gameCamera))
        {
            if (Camera.Exists()) held = new(Camera.Owner.Position, Camera.Owner.Rotation, Camera.FieldOfView);
            GameCameraMixes.Clear();
        }
        GameCameraMixes.Add(new(gameCamera, 0, mixFunction));
        gameCamera.Owner.SetActive(true);
    }

    public void RemoveCamera(GameCamera gameCamera)
    {
        GameCameraMixes.RemoveAll(mix => mix.Camera == gameCamera);
        gameCamera.Owner.SetActive(false);
    }

    public void SetAlwaysFollowPlayer(bool alwaysFollow) =>
        Owner.AllBelow<FollowCameraBase>(includeInactive: true).ForEach(camera => camera.alwaysFollowPlayer = alwaysFollow);

    public void SetAlwaysFollowHumanPlayer(bool alwaysFollow) =>
        Owner.AllBelow<FollowCameraBase>(includeInactive: true).ForEach(camera => camera.alwaysFollowHumanPlayer = alwaysFollow);

    /// <summary>Composes the view. A cut-scene moves its camera later in the frame, and calls this again.</summary>
    public void DoUpdate(float delta)
    {
        var view = held;
        Vector3? focus = null;
        var blurs = false;
        foreach (var mix in GameCameraMixes)
        {
            float weight = mix.MixAmount;
            if (weight <= 0) continue;
            mix.Camera.UpdateCamera(delta);
            focus = mix.Camera.Focus ?? focus;
            CameraPose next = new(mix.Camera.Position, mix.Camera.Rotation, mix.Camera.FOV);
            view = view is { } last ? mix.Way.Between(last, next, focus, weight) : next;
            blurs = mix.Camera.DOF;
        }
        if (view is not { } pose || !Camera.Exists()) return;
        Camera.Owner.Position = pose.Eye;
        Camera.Owner.Rotation = pose.Rotation;
        Camera.FieldOfView = pose.FieldOfView;
        depthOfField?.Enabled = blurs;
        GameCameraShaker?.DoUpdate(Camera, delta);
    }

    protected override void Created()
    {
        if (Camera is null)
        {
            Log.Warning("Using main camera.");
            Camera = Camera.Main;
        }
        depthOfField = Camera?.Owner.Get<DepthOfField>();
        var match = Owner.Above<Match>();
        foreach (var camera in Owner.AllBelow<GameCamera>(includeInactive: true)) camera.Match = match;
    }

    protected override void Step()
    {
        ClearCompleteCameras();

        // The very time by which the skaters have moved: with an evened-out one they would tremble in the picture.
        DoUpdate(Time.Delta);
    }

    void ClearCompleteCameras()
    {
        if (GameCameraMixes is not [.., { MixAmount: >= 1 }]) return;
        GameCameraMixes.RemoveRange(0, GameCameraMixes.Count - 1);
        held = null;
    }

    bool ShowsOnly(GameCamera gameCamera) => held is null && GameCameraMixes is [var only] && only.Camera == gameCamera;
}
