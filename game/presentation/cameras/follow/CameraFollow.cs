namespace ZazovaZido;

/// <summary>A follow camera that zooms with the place on the rink and swings round its target near the boards.</summary>
public class CameraFollow : FollowCameraBase
{
    /// <summary>Along the rink.</summary>
    public Curve fovCurve = Curve.Constant(50);

    /// <summary>Degrees across the rink, times a factor along it.</summary>
    public Curve twistCurveX = Curve.Constant(0), twistCurveY = Curve.Constant(1);

    protected override float FieldOfView(float along) => fovCurve.Evaluate(along);
    protected override float Twist(float across, float along) => twistCurveX.Evaluate(across) * twistCurveY.Evaluate(along);
}
