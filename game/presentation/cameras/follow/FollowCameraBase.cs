namespace ZazovaZido;

/// <summary>
/// Trails the play from behind the human's side. Its curves are read by the place on the rink as that side sees it:
/// along the rink from its own end (negative) to the attacked one, and across it from left to right.
/// </summary>
public abstract class FollowCameraBase : TrackingCamera
{
    static readonly Vector3 RinkCorner = new(RinkConstants.kHalfRinkWidth, float.MaxValue, RinkConstants.kHalfRinkLength);

    public float forwardZ = 1;

    /// <summary>Whom to follow while the puck is loose: its last carrier, or the human's skater.</summary>
    public bool alwaysFollowPlayer, alwaysFollowHumanPlayer;

    /// <summary>Along the rink.</summary>
    public Curve backingCurve = Curve.Constant(12), heightCurve = Curve.Constant(8), lookForwardCurve = Curve.Constant(0);

    /// <summary>Across the rink: how far the look is shifted sideways.</summary>
    public Curve backingPanCurve = Curve.Constant(0);

    /// <summary>Without it the camera hangs straight on its target.</summary>
    public Anticipation? Anticipation;

    /// <summary>Without it the human's skater may be left behind.</summary>
    public TwoShot? TwoShot;

    Vector3? targetPosition;
    Vector3 lastTargetPosition, lookAt;
    HumanController? human;

    protected override void WhenEnabled()
    {
        human ??= Match?.Observers.Find(observer => observer is HumanGameControls)?.Owner.Below<HumanController>();
        base.WhenEnabled();
    }

    protected override bool UpdateTarget(Match match)
    {
        float before = forwardZ;
        forwardZ = (match.HumanTeam ?? match.HomeTeam).forwardZValue;
        targetPosition = ChooseTarget(match);
        return forwardZ != before;
    }

    protected override void UpdatePosition(Match match, float share, float delta)
    {
        if (targetPosition is not { } target) return;
        target = Shifted(match, target);
        if (Vector3.Clamp(target, -RinkCorner, RinkCorner) == target) lastTargetPosition = target;
        var focus = Anticipation?.Focus(match, lastTargetPosition, human?.ControlledPlayer, share == 1, delta)
            ?? lastTargetPosition;

        var view = ViewOf(focus);
        if (TwoShot is not null && match is { Enabled: true, HumanTeam: not null, Presenter.Mixer.Camera: { } lens })
        {
            view = TwoShot.Widened(view, this, match, human?.ControlledPlayer, lens);
            if (share == 1) TwoShot.Stop();
            else view = TwoShot.Eased(new(Position, lookAt, FOV), view, lens, delta);
            share = 1;
        }

        Position = Maths.Lerp(Position, view.Eye, share);
        lookAt = Maths.Lerp(lookAt, view.At, share);
        Owner.LookAt(lookAt);
        FOV = Maths.Lerp(FOV, view.FieldOfView, share);
    }

    /// <summary>The usual view when this point is followed.</summary>
    public CameraView ViewOf(Vector3 focus)
    {
        float across = focus.X * forwardZ, along = focus.Z * forwardZ;
        var twist = Rotations.Yaw(Twist(across, along));
        var offset = new Vector3(0, heightCurve.Evaluate(along), -forwardZ * Backing(across, along)).Rotated(twist);
        var lookOffset = new Vector3(0, 0, lookForwardCurve.Evaluate(along)).Rotated(twist)
            + Vector3.UnitX * backingPanCurve.Evaluate(across);
        return new(Limited(focus with { Y = 0 } + offset),
            focus with { Y = MathF.Max(focus.Y, 0) } + lookOffset * forwardZ, FieldOfView(along));
    }

    protected abstract float FieldOfView(float along);
    protected virtual Vector3 Shifted(Match match, Vector3 target) => target;
    protected virtual float Backing(float across, float along) => backingCurve.Evaluate(along);
    protected virtual Vector3 Limited(Vector3 place) => place;

    /// <summary>Degrees by which the camera swings round its target.</summary>
    protected virtual float Twist(float across, float along) => 0;

    protected Vector3 NoFurtherBackThan(float z, Vector3 place) =>
        MathF.Abs(place.Z) > z ? place with { Z = -z * forwardZ } : place;

    Vector3? ChooseTarget(Match match)
    {
        if (!match.Enabled) return match.Puck.Owner.Position;
        if (match.PossessionPlayer is { } carrier) return carrier.Owner.Position;
        var lastCarrier = match.StateManager.possessionKeeping.GetPersistentPreviousPossessionPlayer(0);
        if (alwaysFollowPlayer) return lastCarrier?.Owner.Position ?? match.Puck.Position;
        if (alwaysFollowHumanPlayer && human is not null) return (human.ControlledPlayer ?? lastCarrier)?.Owner.Position;
        return match.Puck.Position;
    }
}
