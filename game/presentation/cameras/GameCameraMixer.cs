namespace ZazovaZido;

/// <summary>Blends the game cameras into the one camera through which the match is drawn.</summary>
public sealed class GameCameraMixer : Component
{
    /// <summary>A camera that has a say in the view; a function, if there is one, gives its weight anew in every frame.</summary>
    public sealed class GameCameraMix(GameCamera camera, float amount, Func<float>? function)
    {
        public readonly GameCamera Camera = camera;
        public readonly Func<float>? MixFunction = function;

        public float MixAmount { get => MixFunction?.Invoke() ?? field; } = amount;
    }

    public Camera? Camera;
    public GameCameraShaker? GameCameraShaker;

    /// <summary>The first with any weight is the base of the view; each later one pulls it towards itself.</summary>
    public readonly List<GameCameraMix> GameCameraMixes = [];
    public readonly Event OnCutToCamera = new();

    DepthOfField? depthOfField;

    protected override StepOrder Order => StepOrder.CameraMixer;

    public void CutToCamera(GameCamera gameCamera)
    {
        OnCutToCamera.Raise();
        if (ShowsOnly(gameCamera)) return;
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
        // Begun again from no weight, the only camera would stand still for a frame.
        if (ShowsOnly(gameCamera)) return;
        GameCameraMixes.RemoveAll(mix => mix.Camera == gameCamera);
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
        var position = Vector3.Zero;
        var rotation = Quaternion.Identity;
        var fieldOfView = 90f;
        var blurs = false;
        var first = true;
        var focus = Focus;
        foreach (var mix in GameCameraMixes)
        {
            float weight = mix.MixAmount;
            if (weight <= 0) continue;
            if (first)
            {
                weight = 1;
                first = false;
            }
            mix.Camera.UpdateCamera(delta);
            position = Maths.Lerp(position, mix.Camera.Position, weight);
            var turn = Towards(focus, mix.Camera.Position).Inverse() * mix.Camera.Rotation;
            rotation = Rotations.Slerp(rotation, turn, weight);
            fieldOfView = Maths.Lerp(fieldOfView, mix.Camera.FOV, weight);
            blurs = mix.Camera.DOF;
        }
        if (first || !Camera.Exists()) return;
        Camera.Owner.Position = position;
        Camera.Owner.Rotation = Towards(focus, position) * rotation;
        Camera.FieldOfView = fieldOfView;
        depthOfField?.Enabled = blurs;
        GameCameraShaker?.DoUpdate(Camera, delta);
    }

    /// <summary>The cameras' turns are blended as seen from it, so that the view flies round it and doesn't swing past.</summary>
    Vector3? Focus
    {
        get
        {
            Vector3? latest = null;
            foreach (var mix in GameCameraMixes) latest = mix.Camera.Focus ?? latest;
            return latest;
        }
    }

    static Quaternion Towards(Vector3? focus, Vector3 eye) =>
        focus is { } place ? Rotations.Look(place - eye, Vector3.UnitY) : Quaternion.Identity;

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
        if (GameCameraMixes is [_, .., { MixAmount: >= 1 }]) GameCameraMixes.RemoveRange(0, GameCameraMixes.Count - 1);
    }

    bool ShowsOnly(GameCamera gameCamera) => GameCameraMixes is [var only] && only.Camera == gameCamera;
}
