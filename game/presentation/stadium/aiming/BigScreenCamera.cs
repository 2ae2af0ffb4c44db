namespace ZazovaZido;

/// <summary>Aims the camera that feeds the stadium's big screen.</summary>
public sealed class BigScreenCamera : Component
{
    public enum TrackingModeType { MainCamera, Puck, CloseUp }

    public required SceneObject CloseUpCameraPosition;

    /// <summary>How the view differs from the main camera's while it repeats that: metres and degrees, on its own axes.</summary>
    public Vector3 MainCameraTrackingTranslate, MainCameraTrackingRotate;
    public Vector3 PuckTrackingCameraPosition;

    Match? match;

    public TrackingModeType TrackingMode { get; set; }

    public void Setup(Match shownMatch) => match = shownMatch;

    public void TrackMainCamera() => TrackingMode = TrackingModeType.MainCamera;

    public void TrackPuck()
    {
        TrackingMode = TrackingModeType.Puck;
        Owner.Position = PuckTrackingCameraPosition;
    }

    public void CloseUpCamera()
    {
        TrackingMode = TrackingModeType.CloseUp;
        Owner.Position = CloseUpCameraPosition.Position;
        Owner.Rotation = CloseUpCameraPosition.Rotation;
    }

    protected override void LateStep()
    {
        if (!match.Exists()) return;
        if (TrackingMode == TrackingModeType.Puck) FollowPuck(match.Puck.Owner);
        else if (TrackingMode == TrackingModeType.MainCamera && match.Stadium.camera is { } main) Repeat(main.Owner);
    }

    /// <summary>While the puck is hidden, which may be far above the roof, it shows where that was last seen.</summary>
    void FollowPuck(SceneObject puck)
    {
        if (puck.ActiveSelf) Owner.LookAt(puck.Position);
    }

    void Repeat(SceneObject main)
    {
        Owner.Position = main.Position + main.TransformDirection(MainCameraTrackingTranslate);
        Owner.Rotation = main.Rotation * Rotations.Euler(MainCameraTrackingRotate);
    }
}
