namespace ZazovaZido;

/// <summary>The puck: loose and flying, carried at a stick, or frozen. Its position is cached for its many readers.</summary>
public partial class Puck : Component
{
    public enum ShadowAndHighlightType { EnhancedHighlightAndShadow, EnhancedShadow, RealisticShadow }

    public const string ObjectName = "Puck", Tag = "Puck", ExtraPuckTag = "PuckTommyGun";
    const float HalfHeight = RinkConstants.kPuckHeight / 2;
    const float RestingSpeedSquared = 0.01f, SpeedKeptOffPlayer = 0.1f;
    static readonly Quaternion Flat = Rotations.Euler(-90, 0, 0);

    public float MaximumVelocityY = 15;
    public PuckShot Shot = null!;
    public TransformRecorder? recorder;
    public ObjectHighlighter? EnhancedHighlightAndShadow, EnhancedShadow, RealisticShadow;

    /// <summary>The previous and the new carrier.</summary>
    public readonly Event<Player?, Player?> OnChangedPossession = new();

    /// <summary>A shot left the stick, aimed at this point of the goal's mouth if at any.</summary>
    public readonly Event<Vector2?> OnShot = new();
    public readonly Event OnShotReflected = new(), OnEnterBehindGoalLineOutsideGoal = new();

    /// <summary>The point and the impulse of a hit.</summary>
    public readonly Event<Vector3, Vector3> OnHitFrame = new(), OnHitNet = new(), OnHitRinkSurround = new(),
        OnSmashThroughGlass = new(), OnBounceOffGlass = new(), OnHitWall = new();

    /// <summary>What was hit, and the rink velocity before the body took the pace off.</summary>
    public readonly Event<SceneObject, Vector2> OnHitPlayer = new();

    Body body = null!;
    Vector3 position, heldVelocity, heldAngularVelocity;
    ShadowAndHighlightType shadow = ShadowAndHighlightType.EnhancedShadow;
    bool wasBehindGoalLine;

    public SphereCollider SphereCollider { get; private set; } = null!;
    public Vector2 RinkPosition => position.WorldToRinkVector();

    /// <summary>How long the puck has been lying on top of a goal.</summary>
    public float StuckTime { get; private set; }

    /// <summary>Whoever places a carried puck has seen where its carrier is: it doesn't make up for his last move as well.</summary>
    public Vector3 Position
    {
        get => position;
        set
        {
            Owner.Position = position = value;
            if (PossessionPlayer is { } carrier) carrierWas = carrier.Position;
        }
    }

    /// <summary>Where it is seen: slow motion has frames in which physics, and so its place, stands still.</summary>
    public Vector3 DrawnPosition => position + body.DrawnAhead;

    public bool EnableHighlight
    {
        get;
        set
        {
            field = value;
            SetShadowAndHighlight(shadow);
        }
    } = true;

    public bool Frozen
    {
        get;
        set
        {
            if (value == field) return;
            if (value && PossessionPlayer is not null)
                Log.Error("Shouldn't be setting Frozen when puck is possessed, this is for freezing loose pucks!");
            field = value;
            if (value) Hold();
            else EndKinematic();
        }
    }

    protected override StepOrder Order => StepOrder.Puck;
    protected override LateOrder LateOrder => LateOrder.Puck;

    public Vector3 GetVelocity() => body.IsKinematic ? heldVelocity : body.Velocity;
    public Vector3 GetAngularVelocity() => body.IsKinematic ? heldAngularVelocity : body.AngularVelocity;
    public Vector2 GetRinkVelocity() => GetVelocity().WorldToRinkVector();

    public void SetVelocity(Vector3 velocity)
    {
        if (body.IsKinematic) heldVelocity = velocity;
        else body.Velocity = velocity;
    }

    public void SetAngularVelocity(Vector3 spin)
    {
        if (body.IsKinematic) heldAngularVelocity = spin;
        body.AngularVelocity = spin;
    }

    /// <summary>Lays the puck flat and still at a place; who has it stays as it is.</summary>
    public void ResetPuck(Vector3 place)
    {
        body.Velocity = body.AngularVelocity = heldVelocity = heldAngularVelocity = Vector3.Zero;
        Position = place;
        Owner.Rotation = Flat;
    }

    public void OnStartTimer() => SetShadowAndHighlight(ShadowAndHighlightType.EnhancedHighlightAndShadow);
    public void OnStopTimer() => SetShadowAndHighlight(ShadowAndHighlightType.EnhancedShadow);
    public void OnStartShootout() => SetShadowAndHighlight(ShadowAndHighlightType.EnhancedHighlightAndShadow);
    public void OnPostMatch() => SetShadowAndHighlight(ShadowAndHighlightType.EnhancedShadow);

    public void SetShadowAndHighlight(ShadowAndHighlightType type)
    {
        shadow = type;
        bool ring = EnableHighlight && type == ShadowAndHighlightType.EnhancedHighlightAndShadow;
        bool plain = type == ShadowAndHighlightType.RealisticShadow;
        EnhancedHighlightAndShadow?.Owner.SetActive(ring);
        EnhancedShadow?.Owner.SetActive(!ring && !plain);
        RealisticShadow?.Owner.SetActive(plain);
    }

    protected override void Created()
    {
        EnableHighlight = true;
        body = Owner.Get<Body>()!;
        body.CenterOfMass = new(0, 0, HalfHeight);
        SphereCollider = Owner.Below<SphereCollider>()!;
    }

    protected override void Started() => SetShadowAndHighlight(ShadowAndHighlightType.RealisticShadow);

    protected override void Step() => position = Owner.Position;

    protected override void LateStep()
    {
        position = Owner.Position;
        if (Frozen) return;
        if (body.IsKinematic) UpdateKinematic();
        KeepAboveIce();
        if (GetVelocity() is var velocity && velocity.Y > MaximumVelocityY) SetVelocity(velocity with { Y = MaximumVelocityY });

        bool liesOnGoal = GetVelocity().LengthSquared() < RestingSpeedSquared
            && position.Y > RinkConstants.kGoalSize.Y - RinkConstants.kGoalHeightErrorMargin;
        StuckTime = liesOnGoal ? StuckTime + Time.Delta : 0;
        UpdateEnterBehindGoalLineOutsideGoal();
    }

    protected override void ContactBegan(in Contact contact)
    {
        var other = contact.Other.Owner;
        if ((Layer)other.Layer == Layer.CollisionRink) OnHitRinkSurround.Raise(contact.Point, contact.Impulse);
        else if ((Layer)other.Layer is Layer.CollisionPlayer or Layer.CollisionPlayerSimple) HitPlayer(other);
        else if (other.Tag == "GoalFrame") OnHitFrame.Raise(contact.Point, contact.Impulse);
        else if (other.Tag == "GoalNet") OnHitNet.Raise(contact.Point, contact.Impulse);
    }

    void HitPlayer(SceneObject limb)
    {
        var before = GetRinkVelocity();
        if (!Shot.IsUnstoppable) body.Velocity *= SpeedKeptOffPlayer;
        OnHitPlayer.Raise(limb, before);
    }

    void KeepAboveIce()
    {
        float depth = -HalfHeight - Owner.TransformPoint(body.CenterOfMass).Y;
        if (depth > 0) Position += Vector3.UnitY * depth;
    }

    void UpdateEnterBehindGoalLineOutsideGoal()
    {
        var distance = Vector3.Abs(position);
        bool behind = distance.Z - 3 * RinkConstants.kPuckRadius > RinkConstants.kGoalLineOffset
            && (distance.X > RinkConstants.kGoalSize.X / 2 || distance.Y > RinkConstants.kGoalSize.Y);
        if (behind && !wasBehindGoalLine) OnEnterBehindGoalLineOutsideGoal.Raise();
        wasBehindGoalLine = behind;
    }
}
