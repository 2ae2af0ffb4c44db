namespace ZazovaZido;

/// <summary>The rag that hovers between the bull and the goal.</summary>
public sealed class RedRag : RinkUberShaderObject
{
    const float Height = 2, AscentSpeed = 8;

    /// <summary>It keeps to an ellipse round the goal, which begins at this share of the way from centre ice.</summary>
    const float OrbitStart = 0.85f, OrbitLength = 8;

    /// <summary>In metres from the lens: up to where it is left out, and from where on it is there in full.</summary>
    const float LeftOutWithin = 8, WholeFrom = 13;

    public required SceneObject RootMotionObject;

    public Player? OwnerPlayer { get; private set; }
    public Vector2 TargetRinkPosition { get; set; }

    /// <summary>The computer's bull is watched from behind the goal, and it would hang right before his face.</summary>
    protected override float Veil => base.Veil * Maths.Clamp01((FromLens - LeftOutWithin) / (WholeFrom - LeftOutWithin));

    float FromLens => Match?.Stadium.camera is { } camera
        ? Vector3.Distance(camera.Owner.Position, Owner.Position) : float.PositiveInfinity;

    public void Initialise(Match match, Player owner)
    {
        Match = match;
        OwnerPlayer = owner;
    }

    /// <summary>Rises until it is hidden.</summary>
    public IEnumerator<Wait> Ascend()
    {
        while (Owner.ActiveSelf)
        {
            Owner.Position += Vector3.UnitY * (AscentSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    protected override void WhenEnabled()
    {
        Place();
        base.WhenEnabled();
        RootMotionObject.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    protected override void Step()
    {
        if (OwnerPlayer?.specialAbility?.SpecialAbilityEffect is { FadingOut: false }) Place();
        base.Step();
    }

    void Place()
    {
        if (OwnerPlayer is not { RinkPosition: var bull }) return;
        Vector2 mirror = new(1, Maths.Sign(TargetRinkPosition.Y)), target = TargetRinkPosition * mirror;
        float reach = RinkConstants.kGoalSize.X;
        Rect orbit = new(-reach, OrbitStart * target.Y, 2 * reach, OrbitLength);

        // Of the two points where the line to him crosses the ellipse, the first lies on his side.
        Span<Vector2> crossings = stackalloc Vector2[2];
        int count = MathfExtensions.FindEllipseSegmentIntersections(orbit, target, bull * mirror, segment_only: false, crossings);
        if (count == 0) return;
        var place = crossings[0] * mirror;
        Owner.Position = place.RinkToWorldVector(Height);
        Owner.Rotation = Rotations.Yaw((bull - place).RinkHeadingAngle());
    }
}
