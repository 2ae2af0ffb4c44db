namespace ZazovaZido;

/// <summary>A firework that rises, homes on an opponent and bursts on him.</summary>
public sealed class Rocket : RinkUberShaderObject
{
    public enum RocketState { Initialise, Primed, Ascending, Flying, Collision }

    public const float kAscendFlightBlendDuration = 0.66f, kAscendElapsedScale = 1.8f;
    public const float kConstantFlightSpeed = 25, kForceCollisionHeightDuringFlight = 0.5f;

    /// <summary>This near to its target it aims lower and lower, at so many times the distance that is left.</summary>
    const float DiveDistance = 2, DiveSlope = 1.8f;
    const float ShareOfExplosionShown = 0.75f;

    public static readonly Quaternion NoseUp = Rotations.Euler(-90, 0, 0);

    public required QualityFieldGameObject ExplosionPrefab, SmokeTrailPrefab, SparkTrailPrefab;
    public required SceneObject RocketModel;

    Curve ascendHeight = new();
    float cruiseHeight, damage, ascendElapsed, flightElapsed, explosionDuration;
    SceneObject explosion = null!, smokeTrail = null!, sparkTrail = null!;
    Vector3 endAscendPosition;
    Quaternion endAscendRotation = Quaternion.Identity;

    public Player? OwnerPlayer { get; private set; }
    public Player? TargetPlayer { get; private set; }
    public RocketState State { get; private set; }

    float AscendElapsedScaled => ascendElapsed * kAscendElapsedScale;

    public void Initialise(Match match, Player owner, Curve ascendHeightCurve, float flightHeight, float energyTaken)
    {
        Match = match;
        OwnerPlayer = owner;
        ascendHeight = ascendHeightCurve;
        cruiseHeight = flightHeight;
        damage = energyTaken;
        SetState(RocketState.Initialise);
    }

    /// <summary>Launches it at any one of these.</summary>
    public void Activate(List<Player> targets)
    {
        TargetPlayer = targets[Rng.Range(0, targets.Count)];
        SetState(RocketState.Initialise);
        SetState(RocketState.Ascending);
    }

    public void SetState(RocketState state)
    {
        State = state;
        switch (state)
        {
            case RocketState.Initialise:
                ascendElapsed = 0;
                Owner.Rotation = NoseUp;
                SetState(RocketState.Primed);
                break;
            case RocketState.Primed:
                break;
            case RocketState.Ascending:
                sparkTrail.SetActive(true);
                break;
            case RocketState.Flying:
                endAscendPosition = Owner.Position;
                endAscendRotation = Owner.Rotation;
                flightElapsed = 0;
                break;
            case RocketState.Collision:
                Run(Explode());
                smokeTrail.Below<ParticleSystem>()?.Stop();
                sparkTrail.Below<ParticleSystem>()?.Stop();
                break;
            default:
                Log.Error("State not implemented");
                break;
        }
    }

    protected override void Created()
    {
        base.Created();
        explosion = Attach(ExplosionPrefab);
        explosionDuration = explosion.AllBelow<ParticleSystem>().ToArray().GetTotalDuration();
        smokeTrail = Attach(SmokeTrailPrefab);
        sparkTrail = Attach(SparkTrailPrefab);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        explosion.SetActive(false);
        smokeTrail.SetActive(true);
        RocketModel.SetActive(true);
        SetState(RocketState.Initialise);
    }

    protected override void WhenDisabled()
    {
        smokeTrail.SetActive(false);
        sparkTrail.SetActive(false);
        TargetPlayer = null;
    }

    protected override void Step()
    {
        base.Step();
        UpdateState();
    }

    // A player has several volumes, and a rocket bursts only once.
    protected override void TriggerEntered(Collider other)
    {
        if (State == RocketState.Collision || TargetPlayer is null || other.IsTrigger) return;
        if (other.Owner.Above<Player>() == TargetPlayer) SetState(RocketState.Collision);
    }

    SceneObject Attach(QualityFieldGameObject template) => World.Spawn(template.GetValue()!.Build().Inactive(), Owner);

    void UpdateState()
    {
        if (State == RocketState.Ascending) Ascend();
        else if (State == RocketState.Flying) Fly(TargetPlayer!);
    }

    void Ascend()
    {
        ascendElapsed += Time.Delta;
        Owner.Position = Owner.Position with { Y = ascendHeight.Evaluate(AscendElapsedScaled) * cruiseHeight };
        if (AscendElapsedScaled >= 1) SetState(RocketState.Flying);
    }

    void Fly(Player target)
    {
        flightElapsed += Time.Delta;
        float distance = Vector2.Distance(Owner.Position.WorldToRinkVector(), target.RinkPosition);
        Owner.LookAt(target.RinkPosition.RinkToWorldVector(distance < DiveDistance ? distance * DiveSlope : cruiseHeight));
        Owner.Position += Owner.Forward * kConstantFlightSpeed * Time.Delta;
        if (flightElapsed < kAscendFlightBlendDuration)
        {
            float share = flightElapsed / kAscendFlightBlendDuration;
            Owner.Position = Maths.Lerp(endAscendPosition, Owner.Position, share);
            Owner.Rotation = Rotations.Slerp(endAscendRotation, Owner.Rotation, share);
        }
        if (Owner.Position.Y < kForceCollisionHeightDuringFlight) SetState(RocketState.Collision);
    }

    IEnumerator<Wait> Explode()
    {
        explosion.SetActive(true);
        RocketModel.SetActive(false);
        if (!Match!.SpecialAbilityManager.TimeFrozen) TargetPlayer?.energy.TakeDamage(damage, OwnerPlayer);
        yield return Wait.Seconds(ShareOfExplosionShown * explosionDuration);
        Owner.SetActive(false);
    }
}
