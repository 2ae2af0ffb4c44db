namespace ZazovaZido;

/// <summary>One fixed view of a skater who begins his ability: of his face, or past him to where his wall will stand.</summary>
public class CameraSpecialDefault : AbilityCamera
{
    /// <summary>Degrees farther round to his side than the wished view; the best first.</summary>
    static readonly float[] FaceTurns = [0, -30, 30, 60], WallTurns = [0, 30, 60, 90];

    public float ZoomLookAtHeight, ZoomCameraHeight = 2, ZoomCameraDistance = 4.5f, ZoomAngleOffset = -20;

    /// <summary>Degrees off the way he faces, when that is away from the follow camera and when it is towards it.</summary>
    public float FaceFrontAngle = 80, FaceBackAngle = 80;
    public float FaceDistance = 3.5f, FaceLookAtHeight = 1.5f, FaceCameraHeight = 2;

    Vector3 fromCaster;

    /// <summary>It goes along with him: some abilities send him off while the view is still on its way back to the play.</summary>
    public override void UpdateCamera(float delta) => Position = Caster.Position + fromCaster;

    protected override void WhenEnabled()
    {
        if (SpecialAbilityStartInfo!.SpecialAbilityData is ArcadeSpecialAbilityShieldWall) FrameWall();
        else FrameFace();
        fromCaster = Position - Caster.Position;
    }

    /// <summary>Up the rink, as the follow camera looks: there the wall comes down in the picture, whoever calls it.</summary>
    void FrameWall()
    {
        var goal = new Vector3(0, ZoomLookAtHeight, ViewSign * RinkConstants.kGoalLineOffset);
        float heading = (Caster.Position - goal).RinkHeadingAngle() + ZoomAngleOffset;
        var round = new Orbit(Caster, heading, ZoomCameraDistance, ZoomCameraHeight);
        FramePast(Caster, round.At(Clearest(round, Caster, 0, WallTurns) ?? 0), goal);
    }

    void FrameFace()
    {
        var facing = Caster.Forward * ViewSign;
        float angle = Maths.Sign(facing.X) * (facing.Z > 0 ? FaceFrontAngle : FaceBackAngle * MathF.Abs(facing.X));
        var round = new Orbit(Caster, Caster.RinkForwardHeadingAngle, FaceDistance, FaceCameraHeight);
        var eye = InsideBoards(round.At(Clearest(round, Caster, angle, FaceTurns) ?? angle));
        Frame(eye, Caster.Position with { Y = FaceLookAtHeight });
    }
}
