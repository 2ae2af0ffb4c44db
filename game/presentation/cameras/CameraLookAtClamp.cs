namespace ZazovaZido;

/// <summary>A turning camera that strays only so far from its first direction, and lets a very near target pass.</summary>
public sealed class CameraLookAtClamp : CameraLookAt
{
    public float minimumFollowRange, angleRange = 180;

    Quaternion initialDirection = Quaternion.Identity;

    public override void UpdateCamera(float delta)
    {
        if (target is not null && Vector3.Distance(target.Position, Position) < minimumFollowRange) return;
        base.UpdateCamera(delta);
        float strayed = Rotations.Angle(initialDirection, Rotation);
        if (strayed > angleRange) Rotation = Rotations.Slerp(initialDirection, Rotation, angleRange / strayed);
    }

    protected override void Created() => initialDirection = Rotation;
}
