/*
 * Builds the presenter of a match with its mixer, its shaker and a camera for each situation, from
 * play and face-offs to special shots and replays. Build creates the object that holds the cameras
 * first, since Mount hangs each camera below it, inactive, and returns it for its slot in the
 * presenter. The other methods only make tuned cameras, or framings that several cameras use
 * alike. In the follow cameras' curves the first number of a key is a place in metres, along the
 * rink from -30 to 30 or across it from -13 to 13, and the second is the setting there.
 */
namespace Blueline.Content;

/// <summary>The director of a match and his cameras. Curves along the rink run from the own end to the attacked one.</summary>
static class CameraRig
{
    /// <summary>
    /// Shared by the special shot and the cameras that follow its flight, so that the zoom doesn't
    /// jump at the cut between them.
    /// </summary>
    const float ShotView = 56;

    /// <summary>
    /// The wipe must carry a TransitionCanvas, as the presenter takes it from there; the wipe
    /// itself becomes a child of the presenter.
    /// </summary>
    public static MatchPresenter Build(SceneObject wipe)
    {
        // The shaker is created inside the mixer's initializer and then placed on the same object,
        // so both refer to one instance.
        var mixer = new GameCameraMixer { GameCameraShaker = Shaker() };
        var cameras = New("Cameras", mixer, mixer.GameCameraShaker);
        return New("Presenter", cameras, wipe).Add(new MatchPresenter
        {
            Mixer = mixer,
            TransitionCanvas = wipe.Get<TransitionCanvas>()!,
            MainFollowCamera = Mount("Medium", Medium()),
            ExtraFollowCamera1 = Mount("Low", Low()),
            ExtraFollowCamera2 = Mount("High", High()),
            FaceoffCamera = Mount("Faceoff", Faceoff(distance: 14, height: 6.5f, lookAt: 0.3f, fieldOfView: 40)),
            FaceoffCloseupStartCamera = Mount("Close-up start", Faceoff(7.5f, 5, 0.8f, 46)),

            // So high that the falling puck is seen against the ice, not against the dark crowd.
            FaceoffCloseupEndCamera = Mount("Close-up end", Faceoff(4.4f, 3.2f, 1.05f, 46)),
            FaceoffCloseupCurve = new(new(0, 0, OutTangent: 5), new(0.4f, 1)),
            SinBinCamera = Mount("Sin bin",
                new CameraSinBin { Place = new(3.4f, 4, 7.4f), Subject = new(0, 1.5f, 0.8f), FOV = 36 }),
            GoalCamera = Mount("Goal", new CameraGoalHero { CameraFOV = 40 }),
            PostMatchCamera = Mount("Post match", new CameraLookAt(), new(0, 6, -14)),
            SpecialCameraShot = Mount("Special shot", new CameraSpecialShot { Framing = PastTheShooter(), CameraFOV = ShotView }),
            FollowPuckShotCamera = Mount("Special shot's flight", new CameraFollowPuckShot
            {
                Framing = PastTheShooter(), CameraFOV = ShotView, GoalCamHeight = 0.6f, FromPuckDistance = 6,
                LerpTime = 0.3f, PauseTime = 0.2f,
            }),
            FollowPuckShotUnstoppableCamera = Mount("Charged shot's flight", new CameraFollowPuckShotUnstoppable
            {
                CameraFOV = ShotView, GoalCamHeight = 0.6f, PlayerCamHeight = 2.6f, LeftRightOffset = 2, FromPlayerDistance = 6,
                FromPuckDistance = 7,
            }),
            SpecialCameraShotAI = Mount("Computer's special shot",
                new CameraSpecialShotAI { Framing = BehindTheGoal(), CameraFOV = 30 }),
            FollowPuckShotAICamera = Mount("Computer's shot's flight",
                new CameraFollowPuckShotAI { Framing = BehindTheGoal(), CameraFOV = 50 }),
            SpecialCameraDefault = Mount("Ability", Portrait(new CameraSpecialDefault())),
            SpecialCameraDefaultAI = Mount("Computer's ability", Portrait(new CameraSpecialDefaultAI())),
            SpecialCameraTargetPlayer = Mount("Ability's target", new CameraSpecialTargetPlayer
            {
                CameraFOV = 52, CameraDistance = 4.6f, LeftRightOffset = 2.4f, CameraHeight = 3, LookAtHeight = 1,
            }),
            SpecialCameraPrettyPollyStrikesAgain = Mount("Parrot",
                new CameraSpecialPrettyPollyStrikesAgain
                {
                    CameraFOV = 50, CameraDistance = 6, CameraHeight = 2.9f, LookAtHeight = 1,
                }),
            ReplayCameras =
            [
                .. AtBothEnds("Replay from the side", () => Operator(framedMetres: 8.5f), new(-12.4f, 4.6f, 19)),
                Mount("Replay chase", Chase()),
                .. AtBothEnds("Replay from behind the goal", () => Operator(framedMetres: 8), new(1.5f, 3.9f, 30.2f)),
                .. AtBothEnds("Replay from the corner", () => Operator(framedMetres: 6), new(7.5f, 1.9f, 28.8f)),
            ],
        });

        // Takes a function and not a camera, because each end needs an instance of its own. Only z
        // changes sign: (-12.4, 4.6, 19) is paired with (-12.4, 4.6, -19), so both stand on the
        // same side of the rink.
        GameCamera[] AtBothEnds(string name, Func<GameCamera> camera, Vector3 place) =>
            [Mount(name, camera(), place), Mount(name, camera(), place with { Z = -place.Z })];

        // Returns the camera in its own type, which lets a single expression both hang it in the
        // scene and fill a typed slot. Without a place it starts at the origin of the cameras'
        // object.
        T Mount<T>(string name, T camera, Vector3 place = default) where T : GameCamera
        {
            cameras.Add(New(name, camera).At(place).Inactive());
            return camera;
        }
    }

    // At the own end all three climb and steepen, so that neither boards nor glass come between them and the puck.
    // They turn only a little towards the goal, since the stick's directions stay those of the rink.
    static ArcadeCameraFollow Medium() => new()
    {
        rigidity = 5,
        Anticipation = new() { Lead = new(0.3f, 0.5f), Sway = 0.7f, Lean = 0.35f, LongestLean = 4 },
        TwoShot = new(),
        backingCurve = Curve.Smooth((-30, 4.5f), (-22, 9.5f), (-10, 13), (8, 13), (20, 13), (30, 16)),
        heightCurve = Curve.Smooth((-30, 13.5f), (-22, 13.2f), (-10, 11), (8, 8.6f), (20, 8.6f), (30, 8.6f)),
        lookForwardCurve = Curve.Smooth((-30, 4.5f), (-22, 0.5f), (-10, -0.5f), (8, 1.2f), (18, 1), (30, -3)),
        fovCurve = Curve.Smooth((-30, 52), (-18, 52), (0, 44), (12, 42), (30, 40)),
        backingPanCurve = Curve.Linear((-13, 0.6f), (13, -0.6f)),
        twistCurveX = Curve.Linear((-13, 10), (13, -10)),
        twistCurveY = Curve.Smooth((-30, -0.6f), (-5, 0), (22, 1)),
        Shift = GivingWay(),
    };

    /// <summary>
    /// The lowest of the three: with the puck at 10 it rides at 4.9, where the medium one is at
    /// about 8.6. The backing shrinks towards the own end, and at -30 the 4.5 behind the puck comes
    /// to 34.5 from centre ice, the same figure as MaximumBackingZ. Change the two together.
    /// </summary>
    static CameraExtraFollow1 Low() => new()
    {
        rigidity = 6,
        Anticipation = new() { Lead = new(0.3f, 0.5f), Sway = 0.8f, Lean = 0.35f, LongestLean = 3.5f },
        TwoShot = new(),
        DefaultFOV = 50,
        MaximumBackingZ = 34.5f,
        backingCurve = Curve.Smooth((-30, 4.5f), (-20, 13.5f), (-13, 16), (0, 12), (10, 10.8f), (30, 12.8f)),
        heightCurve = Curve.Smooth((-30, 11.5f), (-20, 10.5f), (-10, 7.5f), (10, 4.9f), (30, 5.3f)),
        lookForwardCurve = Curve.Smooth((-30, 3), (-20, -2.5f), (-13, -3.5f), (0, 0), (12, 1.2f), (30, -3)),
        backingPanCurve = Curve.Linear((-13, 0.6f), (13, -0.6f)),
        twistCurveX = Curve.Linear((-13, 10), (13, -10)),
        twistCurveY = Curve.Smooth((-30, -0.6f), (-5, 0), (22, 1)),
    };

    /// <summary>
    /// Looks down from the greatest height and furthest back at the attacked end, where the backing
    /// reaches 18. It has no curves for twist or pan, unlike the other two.
    /// </summary>
    static CameraExtraFollow2 High() => new()
    {
        rigidity = 4,
        Anticipation = new() { Lead = new(0.2f, 0.55f), Sway = 0.5f, Lean = 0.3f, LongestLean = 3 },
        TwoShot = new(),
        DefaultFOV = 47,
        clampXFraction = 0.35f,
        backingCurve = Curve.Smooth((-30, 5.5f), (-20, 13), (-5, 15), (30, 18)),

        // The floodlights hang at 16 m, and the score cube comes down to 13.7 m over centre ice.
        heightCurve = Curve.Smooth((-30, 15), (-20, 14.6f), (-5, 13), (8, 12.6f), (30, 12.6f)),
        lookForwardCurve = Curve.Smooth((-30, 5), (-20, 0), (0, 0.5f), (16, 0.5f), (30, -6.5f)),
        Shift = GivingWay(),
    };

    /// <summary>Most where the computer crosses the blue line, which is when the own goal must come into the picture.</summary>
    static PossessionShift GivingWay() =>
        new() { possessionOffsetCurve = Curve.Smooth((-30, 0), (-24, 1.5f), (-13, 6.5f), (0, 3), (20, 1.5f), (30, 0)) };

    /// <summary>
    /// The three uses come closer step by step, from 14 to 7.5 to 4.4, while the point looked at
    /// rises from 0.3 to 1.05. The angle isn't randomised, so start and end of the close-up lie on
    /// the same side, and as both have a view of 46 degrees the move between them is a ride and not
    /// a zoom.
    /// </summary>
    static CameraFaceoff Faceoff(float distance, float height, float lookAt, float fieldOfView) => new()
    {
        CameraDistance = distance, CameraHeight = height, LookAtHeight = lookAt, CameraFOV = fieldOfView, RandomiseAngle = false,
    };

    /// <summary>
    /// Makes a new object at each call, so the special shot and its flight have equal framings
    /// without sharing one. A change here moves both, which keeps the cut between them matched.
    /// </summary>
    static ShooterFraming PastTheShooter() => new()
    {
        LeftRightOffset = 2.5f, FromPlayerDistance = 4.3f, PlayerCamHeight = 2.5f, GoalCamHeight = 0.4f,
        FromAdmiralPlayerDistance = 4.6f, AdmiralCamHeight = 2.7f,
    };

    /// <summary>Just inside the glass, and high enough to see over the net.</summary>
    static GoalEndFraming BehindTheGoal() => new() { CamDistance = -0.3f, CamHeight = 3.4f, CamLookHeight = 0.9f };

    /// <summary>From a little below his eyes, and far enough for one who jumps or grows.</summary>
    static T Portrait<T>(T camera) where T : CameraSpecialDefault
    {
        // Sets up the camera it is given and returns it, so that the player's ability and the
        // computer's are shown with the same figures whatever their exact type.
        camera.CameraFOV = 50;
        camera.FaceFrontAngle = 62;
        camera.FaceBackAngle = 50;
        camera.FaceDistance = 4.8f;
        camera.FaceCameraHeight = 1.8f;
        camera.FaceLookAtHeight = 1.35f;
        camera.ZoomLookAtHeight = 1.2f;
        // Further off and higher than the face setting above, 5.5 against 4.8 and 2.6 against 1.8,
        // so the zoom values show more of the body from above.
        camera.ZoomCameraDistance = 5.5f;
        camera.ZoomCameraHeight = 2.6f;
        return camera;
    }

    /// <summary>Zooms so that about so many metres fill the height of the picture, wherever the puck is.</summary>
    static CameraLookAt Operator(float framedMetres)
    {
        // Caps the view close to the puck, where the formula would ask for a very wide lens. With
        // 8.5 metres framed at a distance of 4 it gives about 94 degrees; held to 58, the picture
        // shows only some 4.4 metres.
        const float WidestView = 58;
        // The samples lie closer together near the camera, where the angle changes fastest, since
        // the curve runs straight between them.
        float[] distances = [4, 7, 10, 14, 20, 28, 40, 60];
        // Half the framed height over the distance is the tangent of half the angle: 8.5 metres at
        // a distance of 10 give atan(0.425), about 23 degrees, and so a view of 46.
        float ViewAt(float distance) =>
            MathF.Min(float.RadiansToDegrees(2 * MathF.Atan(framedMetres / 2 / distance)), WidestView);
        // Here the curve's first number is the distance to what is looked at, not a place along
        // the rink as in the follow cameras.
        return new()
        {
            rigidity = 8,
            LookAtHeight = 0.6f,
            fovCurve = Curve.Linear([.. distances.Select(distance => (distance, ViewAt(distance)))]),
        };
    }

    /// <summary>Low behind the puck. At the own end it climbs over the glass, and near the boards it swings inwards.</summary>
    static CameraFollow Chase() => new()
    {
        rigidity = 6,
        backingCurve = Curve.Smooth((-30, 3.5f), (-22, 8), (0, 7.5f), (30, 9)),
        heightCurve = Curve.Smooth((-30, 7), (-20, 5), (-10, 3), (30, 2.8f)),
        lookForwardCurve = Curve.Smooth((-30, 0), (-20, -2), (-10, 1), (20, 3), (30, 0)),
        twistCurveX = Curve.Linear((-13, -25), (13, 25)),
    };

    /// <summary>
    /// The decay starts at 1 with a slope of -1.5, steeper than a straight fall to 0 would be, so a
    /// shake loses most of its force early in its 0.36 s. The intensities rank the events against
    /// each other: a smashing check and a goal shake hardest at 1.3, a failed check least at 0.3.
    /// </summary>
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
