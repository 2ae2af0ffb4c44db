namespace ZazovaZido;

/// <summary>Sprays ice under a player who brakes hard.</summary>
public sealed class IceParticles : Component
{
    const float MostChangeAFrame = 0.75f, AudibleRate = 2;

    public Template? ParticlesPrefab;
    public float MinimumDecelerationValue, DecelerationParticleRateScale;

    /// <summary>Faster than this he has been put somewhere else rather than skated there.</summary>
    public float WarpVelocityThreshold = 10;

    /// <summary>With the particles a second, in every frame of a spray.</summary>
    public readonly Event<Player, float> OnPlayerEmitIceParticles = new();

    Player player = null!;
    ParticleSystem? spray;
    Vector3 lastPosition, velocity;
    float acceleration;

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
        float lastSpeed = velocity.Length();
        velocity = Maths.MoveTowards(velocity, (Owner.Position - lastPosition) / Time.Delta, MostChangeAFrame);
        lastPosition = Owner.Position;
        float speed = velocity.Length();
        acceleration = speed > WarpVelocityThreshold
            ? 0 : Maths.MoveTowards(acceleration, (speed - lastSpeed) / Time.Delta, MostChangeAFrame);

        float rate = MathF.Max((-acceleration - MinimumDecelerationValue) * DecelerationParticleRateScale, 0);
        spray?.Rate = rate;
        if (rate > AudibleRate) OnPlayerEmitIceParticles.Raise(player, rate);
    }
}
