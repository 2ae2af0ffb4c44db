namespace ZazovaZido;

/// <summary>Turns a display, such as a character on a turntable.</summary>
public abstract class BaseCarousel : Component
{
    public required SceneObject RotateTransform;

    /// <summary>The weights of the three axes in every turn.</summary>
    public Vector3 RotationScaleFactors = Vector3.UnitY;
    public bool ResetRotationOnEnable = true;

    Quaternion initialRotation = Quaternion.Identity;

    /// <summary>Turns the display in its own space.</summary>
    public void DoRotate(float amount) => RotateTransform.LocalRotation =
        Quaternion.Normalize(RotateTransform.LocalRotation * Rotations.Euler(RotationScaleFactors * amount));

    protected override void Created() => initialRotation = RotateTransform.LocalRotation;

    protected override void WhenEnabled()
    {
        if (ResetRotationOnEnable) RotateTransform.LocalRotation = initialRotation;
        initialRotation = RotateTransform.LocalRotation;
    }
}
