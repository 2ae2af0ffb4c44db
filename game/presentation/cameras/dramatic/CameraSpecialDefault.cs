namespace ZazovaZido;

/// <summary>One fixed view of a skater who begins his ability: of his face, or past him to where his wall will stand.</summary>
public class CameraSpecialDefault : AbilityCamera
{
    public float ZoomLookAtHeight, ZoomCameraHeight = 2, ZoomCameraDistance = 4.5f, ZoomAngleOffset = -20;

    /// <summary>Degrees off the way he faces, when that is away from the follow camera and when it is towards it.</summary>
    public float FaceFrontAngle = 80, FaceBackAngle = 80;
    public float FaceDistance = 3.5f, FaceLookAtHeight = 1.5f, FaceCameraHeight = 2;

    protected override void WhenEnabled()
    {
        if (SpecialAbilityStartInfo!.SpecialAbilityData is ArcadeSpecialAbilityShieldWall) FrameWall();
        else FrameFace();
    }

    void FrameWall()
    {
        var goal = AttackedGoal(Caster, ZoomLookAtHeight);
        float heading = (goal - Caster.Position).RinkHeadingAngle() + ZoomAngleOffset;
        Frame(Caster.Position + (heading.RinkHeadingVector() * -ZoomCameraDistance).RinkToWorldVector(ZoomCameraHeight), goal);
    }

    void FrameFace()
    {
        var facing = Caster.Forward * ViewSign;
        float angle = Maths.Sign(facing.X) * (facing.Z > 0 ? FaceFrontAngle : FaceBackAngle * MathF.Abs(facing.X));
        var eye = InFrontAt(angle);
        if (MathF.Abs(eye.X) > RinkConstants.kHalfRinkWidth) eye = InFrontAt(-angle);
        Frame(eye with { Y = FaceCameraHeight }, Caster.Position with { Y = FaceLookAtHeight });
    }

    Vector3 InFrontAt(float degrees) => Caster.Position + Caster.Forward.Rotated(Rotations.Yaw(degrees)) * FaceDistance;
}
