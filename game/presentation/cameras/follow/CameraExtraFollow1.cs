namespace ZazovaZido;

/// <summary>The low camera of play, which never backs far into the stands.</summary>
public sealed class CameraExtraFollow1 : FollowCameraBase
{
    public float DefaultFOV = 30, MaximumBackingZ = 35.5f;

    /// <summary>Degrees across the rink, times a factor along it.</summary>
    public Curve twistCurveX = Curve.Constant(0), twistCurveY = Curve.Constant(1);

    /// <summary>Across the rink: scales the place at which the backing is read.</summary>
    public Curve backingCurveScale = Curve.Constant(1);

    protected override float FieldOfView(float along) => DefaultFOV;
    protected override float Twist(float across, float along) => twistCurveX.Evaluate(across) * twistCurveY.Evaluate(along);
    protected override Vector3 Limited(Vector3 place) => NoFurtherBackThan(MaximumBackingZ, place);

    protected override float Backing(float across, float along) =>
        backingCurve.Evaluate(along * backingCurveScale.Evaluate(across));
}
