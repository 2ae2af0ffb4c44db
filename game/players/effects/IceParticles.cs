namespace ZazovaZido;

/// <summary>Sprays ice under a player who starts, brakes or turns hard.</summary>
public sealed class IceParticles : Component
{
    /// <summary>What smoothing lets velocity and acceleration change by in a second.</summary>
    const float MostChange = 0.75f * 60;
    const float AudibleRate = 2, SprayRise = 0.6f;

    public Template? ParticlesPrefab;
    public float MinimumDecelerationValue, DecelerationParticleRateScale;

    /// <summary>The same for the sideways pull of a turn.</summary>
    public float MinimumTurnValue, TurnParticleRateScale;

    /// <summary>The same for the kicks of a start, which are seen and not heard.</summary>
    public float MinimumAccelerationValue, AccelerationParticleRateScale;

    /// <summary>Faster than this he has been put somewhere else rather than skated there.</summary>
    public float WarpVelocityThreshold = 10;

    /// <summary>With the particles a second, in every frame of a stop's or turn's spray.</summary>
    public readonly Event<Player, float> OnPlayerEmitIceParticles = new();

    Player player = null!;
    ParticleSystem? spray;
    Vector3 lastPosition, velocity;
    float acceleration, pull;

    /// <summary>Forgets how he has been moving, for a player who was put down here at this velocity.</summary>
    public void Restart(Vector3 startVelocity)
    {
        lastPosition = Owner.Position;
        velocity = startVelocity;
        acceleration = 0;
        pull = 0;
    }

    protected override void Created()
    {
        player = Owner.Get<Player>()!;
        spray = ParticlesPrefab?.Copy(Owner).Get<ParticleSystem>();
        spray?.Play();
        lastPosition = Owner.Position;
    }

    protected override void Step()
    {
        if (Time.Delta <= 0) return;
        var lastVelocity = velocity;
        velocity = Maths.MoveTowards(velocity, (Owner.Position - lastPosition) / Time.Delta, MostChange * Time.Delta);
        lastPosition = Owner.Position;
        float speed = velocity.Length();
        var ahead = velocity.Normalized();
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        acceleration = Follow(acceleration, speed - lastVelocity.Length(), speed);
        pull = Follow(pull, Vector3.Dot(velocity - lastVelocity, right), speed);

        float braking = MathF.Max((-acceleration - MinimumDecelerationValue) * DecelerationParticleRateScale, 0);
        float turning = MathF.Max((MathF.Abs(pull) - MinimumTurnValue) * TurnParticleRateScale, 0);
        float kicking = MathF.Max((acceleration - MinimumAccelerationValue) * AccelerationParticleRateScale, 0);
        float rate = braking + turning;
        spray?.Rate = rate + kicking;
        if (rate + kicking > 0) Aim(ahead * (braking - kicking) - right * (Maths.Sign(pull) * turning));
        if (rate > AudibleRate) OnPlayerEmitIceParticles.Raise(player, rate);
    }

    /// <summary>Who is taken off the ice in the middle of a stop leaves no fountain of snow there.</summary>
    protected override void WhenDisabled() => spray?.Rate = 0;

    protected override void Destroyed()
    {
        if (!spray.Exists()) return;
        spray.Stop();
        spray.Owner.Destroy();
    }

    float Follow(float smoothed, float changeOfSpeed, float speed) =>
        speed > WarpVelocityThreshold ? 0 : Maths.MoveTowards(smoothed, changeOfSpeed / Time.Delta, MostChange * Time.Delta);

    /// <summary>The snow flies on where the blades refuse to go: ahead in a stop, outwards in a turn, back in a start.</summary>
    void Aim(Vector3 along) => spray?.Owner.Rotation = Rotations.Look(along.Normalized() + Vector3.UnitY * SprayRise);
}
