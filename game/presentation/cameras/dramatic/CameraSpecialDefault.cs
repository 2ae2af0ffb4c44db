namespace ZazovaZido;

/// <summary>One fixed view of a skater who begins his ability: of his face, or past him to where his wall will stand.</summary>
public class CameraSpecialDefault : AbilityCamera
{
    /// <summary>Degrees farther round to his side than the wished view; the best first.</summary>
    static readonly float[] Turns = [0, -30, 30];

    /// <summary>
    /// In metres: nobody disturbs who is so far from the line of sight, and a worse view has to be clearer by so much.
    /// </summary>
    const float ClearView = 1, WorthTurning = 0.1f;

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
        float heading = (goal - Caster.Position).RinkHeadingAngle() + ZoomAngleOffset;
        Frame(Caster.Position + (heading.RinkHeadingVector() * -ZoomCameraDistance).RinkToWorldVector(ZoomCameraHeight), goal);
    }

    void FrameFace()
    {
        var facing = Caster.Forward * ViewSign;
        float angle = Maths.Sign(facing.X) * (facing.Z > 0 ? FaceFrontAngle : FaceBackAngle * MathF.Abs(facing.X));
        Frame(ClearestEye(angle) with { Y = FaceCameraHeight }, Caster.Position with { Y = FaceLookAtHeight });
    }

    /// <summary>On the ice, and where others will hide him least.</summary>
    Vector3 ClearestEye(float angle)
    {
        var best = InFrontAt(-angle);
        float clearest = float.MinValue;
        foreach (float turn in Turns)
        {
            float degrees = angle + Maths.Sign(angle) * turn;
            Try(degrees);
            Try(-degrees);
        }
        return best;

        void Try(float degrees)
        {
            var eye = InFrontAt(degrees);
            if (MathF.Abs(eye.X) > RinkConstants.kHalfRinkWidth) return;
            float clearance = Clearance(eye.WorldToRinkVector());
            if (clearance < clearest + WorthTurning) return;
            best = eye;
            clearest = clearance;
        }
    }

    /// <summary>The metres between the line of sight and whoever is nearest to it.</summary>
    float Clearance(Vector2 eye)
    {
        float clearance = ClearView;
        foreach (var team in Match!.Teams)
            foreach (var player in team.ActiveRinkPlayers)
                if (player != Caster)
                    clearance = MathF.Min(clearance, FromSight(player.RinkPosition, eye, Caster.RinkPosition));
        return clearance;
    }

    Vector3 InFrontAt(float degrees) => Caster.Position + Caster.Forward.Rotated(Rotations.Yaw(degrees)) * FaceDistance;
}
