namespace Blueline.Content;

/// <summary>The director of a match and his cameras. Curves along the rink run from the own end to the attacked one.</summary>
static class CameraRig
{
    public static MatchPresenter Build(SceneObject wipe)
    {
        var mixer = new GameCameraMixer { GameCameraShaker = Shaker() };
        var cameras = New("Cameras", mixer, mixer.GameCameraShaker);
        return New("Presenter", cameras, wipe).Add(new MatchPresenter
        {
            Mixer = mixer,
            TransitionCanvas = wipe.Get<TransitionCanvas>()!,
            MainFollowCamera = Mount("Medium", Medium()),
            ExtraFollowCamera1 = Mount("Low", Low()),
            ExtraFollowCamera2 = Mount("High", High()),
            FaceoffCamera = Mount("Faceoff", Faceoff(distance: 11, height: 5.5f, lookAt: 0.8f, fieldOfView: 46)),
            FaceoffCloseupStartCamera = Mount("Close-up start", Faceoff(7, 3.6f, 1, 46)),
            FaceoffCloseupEndCamera = Mount("Close-up end", Faceoff(4.2f, 1.9f, 1.15f, 46)),
            FaceoffCloseupCurve = new(new(0, 0, OutTangent: 5), new(0.4f, 1)),
            GoalCamera = Mount("Goal", GoalCamera(), new(8, 4.5f, 0)),
            PostMatchCamera = Mount("Post match", new CameraLookAt(), new(0, 6, -14)),
        });

        T Mount<T>(string name, T camera, Vector3 place = default) where T : GameCamera
        {
            cameras.Add(New(name, camera).At(place).Inactive());
            return camera;
        }
    }

    // At the own end all three climb and steepen, so that neither boards nor glass come between them and the puck.
    static ArcadeCameraFollow Medium() => new()
    {
        rigidity = 5,
        Anticipation = new() { Lead = new(0.25f, 0.45f), Lean = 0.3f, LongestLean = 3 },
        backingCurve = Curve.Smooth((-30, 4.5f), (-22, 9), (-10, 12.5f), (8, 13), (20, 12.5f), (30, 14)),
        heightCurve = Curve.Smooth((-30, 13.5f), (-22, 12.5f), (-10, 10.5f), (8, 9.5f), (20, 9.5f), (30, 9.5f)),
        lookForwardCurve = Curve.Smooth((-30, 5), (-22, 2), (-10, 1), (8, 1.5f), (18, 0.5f), (30, -4.5f)),
        fovCurve = Curve.Smooth((-30, 52), (-20, 50), (0, 44), (12, 43), (30, 42)),
        backingPanCurve = Curve.Linear((-13, 4.5f), (13, -4.5f)),
        twistCurveX = Curve.Linear((-13, 12), (13, -12)),
        twistCurveY = Curve.Smooth((-30, -1.6f), (-10, -1.4f), (10, -1), (26, -0.6f)),
        Shift = new() { possessionOffsetCurve = Curve.Smooth((-30, 0), (-24, 1.5f), (-14, 5), (0, 3), (20, 1.5f), (30, 0)) },
    };

    static CameraExtraFollow1 Low() => new()
    {
        rigidity = 6,
        Anticipation = new() { Lead = new(0.25f, 0.4f), Lean = 0.25f, LongestLean = 2 },
        DefaultFOV = 46,
        MaximumBackingZ = 34,
        backingCurve = Curve.Smooth((-30, 4.5f), (-22, 9.5f), (-10, 12), (10, 11), (30, 11.5f)),
        heightCurve = Curve.Smooth((-30, 11), (-22, 9), (-10, 6.5f), (10, 5.6f), (30, 6)),
        lookForwardCurve = Curve.Smooth((-30, 3.5f), (-22, 1), (-10, 1.5f), (12, 2.5f), (30, -3)),
        backingPanCurve = Curve.Linear((-13, 3.5f), (13, -3.5f)),
        twistCurveX = Curve.Linear((-13, -12), (13, 12)),
        twistCurveY = Curve.Smooth((-30, 1.4f), (0, 1), (26, 0.3f)),
    };

    static CameraExtraFollow2 High() => new()
    {
        rigidity = 4,
        Anticipation = new() { Lead = new(0.1f, 0.5f), Lean = 0.3f, LongestLean = 3 },
        DefaultFOV = 44,
        clampXFraction = 0.14f,
        backingCurve = Curve.Smooth((-30, 5), (-20, 12), (-5, 16), (30, 19)),
        heightCurve = Curve.Smooth((-30, 18), (-20, 16), (-5, 13), (30, 13)),
        lookForwardCurve = Curve.Smooth((-30, 6), (-20, 1), (0, 0.5f), (16, 0), (30, -7)),
        Shift = new() { possessionOffsetCurve = Curve.Smooth((-30, 0), (-24, 1.5f), (-14, 5), (0, 3), (20, 1.5f), (30, 0)) },
    };

    static CameraFaceoff Faceoff(float distance, float height, float lookAt, float fieldOfView) => new()
    {
        CameraDistance = distance, CameraHeight = height, LookAtHeight = lookAt, CameraFOV = fieldOfView, RandomiseAngle = false,
    };

    static CameraLookAt GoalCamera() => new() { LookAtHeight = 1, fovCurve = Curve.Linear((5, 60), (30, 18)) };

    static GameCameraShaker Shaker() => new()
    {
        DecayCurve = new(new(0, 1, OutTangent: -1.5f), new(1, 0)),
        SpeedScale = 48,
        Duration = 0.36f,
        MaximumDeltaAngle = 0.55f,
        BodyCheckSuccessIntensity = 0.7f,
        BodyCheckFailedIntensity = 0.3f,
        SmashCheckedIntensity = 1.3f,
        SlapShotIntensity = 0.55f,
        GoalIntensity = 1.3f,
        LightestPuckImpulse = 1,
    };
}
