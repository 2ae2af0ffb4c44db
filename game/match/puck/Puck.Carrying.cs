namespace ZazovaZido;

// The puck at a stick.
public partial class Puck
{
    const float DropDistance = 0.6f, GlideSpeed = 15, LongestGlide = 0.2f, ClearWayTolerance = 0.2f, LeastPull = 0.01f;
    const int CarryObstacles = 1 << (int)Layer.CollisionPlayer | 1 << (int)Layer.CollisionPlayerSimple | 1 << (int)Layer.Default;

    static readonly Vector3 Lift = new(0, HalfHeight, 0);

    readonly RayHit[] hits = new RayHit[4];
    Vector3 pickUpOffset, carrierWas;

    /// <summary>Set by the match alone, which also tells the possession keeper.</summary>
    public Player? PossessionPlayer
    {
        get;
        set
        {
            var previous = field;
            if (previous is not null) EndKinematic();
            field = value;
            if (value is not null) BeginKinematic(value);
            OnChangedPossession.Raise(previous, value);
        }
    }

    /// <summary>How far the puck gets on a straight way to the target before something on these layers stops it.</summary>
    public Vector3 GetPuckCollisionPosition(Vector3 targetPosition, int layerMask) =>
        FindObstacle(targetPosition, layerMask) is { } hit ? Before(hit) : targetPosition;

    /// <summary>Whether no net stands between the puck and this place.</summary>
    public bool HasClearWayTo(Vector3 place) =>
        Vector3.Distance(GetPuckCollisionPosition(place, Layer.Default.GetLayerMask()), place) < ClearWayTolerance;

    RayHit? FindObstacle(Vector3 target, int layerMask)
    {
        var way = target - Owner.Position;
        int count = Physics.RaycastAll(new(Owner.Position + Lift, way), way.Length(), hits, layerMask, triggers: false);
        foreach (var hit in hits.AsSpan(0, count))
            if (!LetsCarrierThrough(hit.Collider.Owner)) return hit;
        return null;
    }

    static Vector3 Outwards(in RayHit hit) => (hit.Normal with { Y = 0 }).Normalized();
    static Vector3 Before(in RayHit hit) => hit.Point + Outwards(hit) * RinkConstants.kPuckRadius - Lift;

    bool LetsCarrierThrough(SceneObject obstacle) => PossessionPlayer is { } carrier
        && (obstacle.IsAtOrBelow(carrier.Owner)
            || obstacle.Tag == WallShield.Tag && obstacle.Above<Wall>()?.CastingPlayer?.team == carrier.team);

    void Hold()
    {
        if (body.IsKinematic) return;
        heldVelocity = body.Velocity;
        heldAngularVelocity = body.AngularVelocity;
        body.IsKinematic = true;
        body.Velocity = Vector3.Zero;
    }

    void BeginKinematic(Player carrier)
    {
        if (body.IsKinematic) return;
        Hold();
        Owner.Rotation = Flat;
        pickUpOffset = carrier.Owner.InverseTransformPoint(Owner.Position);
        carrierWas = carrier.Position;
    }

    void EndKinematic()
    {
        if (body.IsKinematic)
        {
            body.IsKinematic = false;
            body.Velocity = heldVelocity;
            body.AngularVelocity = heldAngularVelocity;
        }
    }

    void UpdateKinematic()
    {
        var carrier = PossessionPlayer;
        if (!carrier.Exists())
        {
            EndKinematic();
            return;
        }

        var motion = carrier.Motion;
        SetVelocity(motion.CurrentVelocityVector.RinkToWorldVector(0));
        Owner.Rotation = Flat;

        // The place of picking up turns with the carrier and may swing through the boards, like the stick itself.
        var pickedUpAt = InsideRink(carrier.Owner.TransformPoint(pickUpOffset));
        var target = Maths.Lerp(pickedUpAt, GetAnimatedPuckPosition(carrier), motion.PuckPossessionWeight);
        var next = GlideTowards(target, carrier);
        var obstacle = FindObstacle(next, CarryObstacles);
        Position = obstacle is { } hit ? Before(hit) : next;

        bool leftBehind = position != next
            && Vector3.Distance(position, carrier.Position) > Vector3.Distance(target, carrier.Position)
            && Vector3.Distance(target, position) >= DropDistance;
        if (!leftBehind || carrier.stateManager.SpecialAbilityInProgress
            || motion.CurrentAnimationState == AnimationState.ThreeSixtySpinDodgeAway) return;
        if (carrier.stateManager.IsSteered && PullRoundGoal(obstacle, carrier)) return;
        carrier.stateManager.DepossessFromStuckPuck();

        // With his speed it would slide on into his own goal, whose mouth has held it while he carried it.
        if (carrier.team.Defends(position)) SetVelocity(Vector3.Zero);
    }

    /// <summary>
    /// Who leans on a net reaches round its corner with the puck, and takes it along when he skates away. Computers steer clear.
    /// </summary>
    bool PullRoundGoal(RayHit? obstacle, Player carrier)
    {
        if (obstacle is not { } hit || hit.Collider.Owner.Above<Goal>() is null) return false;
        var along = Vector3.Cross(Outwards(hit), Vector3.UnitY);
        float way = Vector3.Dot(carrier.Position - position, along), longest = GlideSpeed * Time.Delta;
        if (MathF.Abs(way) < LeastPull) return false;
        Position = GetPuckCollisionPosition(position + along * Math.Clamp(way, -longest, longest), CarryObstacles);
        return true;
    }

    /// <summary>The blade may be far off when the puck is won, or swing within a frame; the puck doesn't jump after it.</summary>
    Vector3 GlideTowards(Vector3 target, Player carrier)
    {
        var alongWithHim = position + carrier.Position - carrierWas;
        carrierWas = carrier.Position;
        float speed = MathF.Max(GlideSpeed, Vector3.Distance(alongWithHim, target) / LongestGlide);
        return InsideRink(Maths.MoveTowards(alongWithHim, target, speed * Time.Delta));
    }

    static Vector3 GetAnimatedPuckPosition(Player carrier)
    {
        bool scaledByClip = carrier.Motion.CurrentAnimationState.IsAlreadySetupWithScaledPuckBone();
        var bone = carrier.PuckBone;
        return InsideRink(bone.Parent!.TransformPoint(bone.LocalPosition * (scaledByClip ? 1 : carrier.puckBoneAdjustedScaling)));
    }

    public static Vector3 InsideRink(Vector3 point) => Boards.Inside(point.WorldToRinkVector(), RinkConstants.kPuckRadius)
        .RinkToWorldVector(MathF.Max(point.Y, 0.001f));
}
