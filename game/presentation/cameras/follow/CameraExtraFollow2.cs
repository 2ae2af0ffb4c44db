namespace ZazovaZido;

/// <summary>The high camera of play, which keeps to the middle of the rink.</summary>
public sealed class CameraExtraFollow2 : FollowCameraBase
{
    public float DefaultFOV = 30, MaximumBackingZ = 35.5f;

    /// <summary>How far it goes to either side, as a share of the rink's width.</summary>
    public float clampXFraction = 0.2f;
    public PossessionShift Shift = new();

    protected override float FieldOfView(float along) => DefaultFOV;
    protected override Vector3 Limited(Vector3 place) => NoFurtherBackThan(MaximumBackingZ, place);

    protected override Vector3 Shifted(Match match, Vector3 target)
    {
        float widest = clampXFraction * RinkConstants.kRinkWidth;
        return Shift.Apply(match, target with { X = Maths.Clamp(target.X, -widest, widest) }, forwardZ);
    }
}
