namespace Blueline.Engine;

/// <summary>
/// Emits and moves small pictures, on game time. A pair of values is a range from which each particle draws. Playing, pausing and
/// stopping also reach the systems below this object.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    enum State { Stopped, Emitting, Fading }

    struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Lifetime, Size, Angle, Spin;
        public Color Color;
        public int Frame;
    }

    /// <summary>In metres a second. An object that seems faster was put elsewhere, and strews nothing on its way.</summary>
    internal const float FastestWay = 150;

    Particle[] particles = [];
    State state;
    float clock, owed;
    Vector3? lastPlace;

    /// <summary>The length of one round of emitting.</summary>
    public float Duration = 1;
    public bool Loop;
    public bool PlayWhenShown = true;

    /// <summary>Particles a second.</summary>
    public float Rate;

    /// <summary>Further particles for each metre that the object moves, so that a fast one leaves no gaps.</summary>
    public float PerMetre;

    /// <summary>The share of its object's velocity that a particle is born with.</summary>
    public float InheritedVelocity;
    public (float Time, int Count)[] Bursts = [];
    public Emitter Emitter = Emitter.Point();

    public (float Min, float Max) StartLifetime = (1, 1), StartSpeed = (1, 1), StartSize = (0.2f, 0.2f);

    /// <summary>Degrees, and degrees a second.</summary>
    public (float Min, float Max) StartAngle, Spin;
    public (Color From, Color To) StartColor = (Color.White, Color.White);
    public Curve? SizeOverLife;
    public Gradient ColorOverLife = Gradient.FadeOut;

    /// <summary>Metres a second squared, downwards.</summary>
    public float Gravity;

    /// <summary>How fast a particle loses its speed: at 1, about two thirds in a second.</summary>
    public float Drag;

    /// <summary>Particles move with their object, instead of staying where they were born.</summary>
    public bool Local;

    public ParticleSystem() => SharedMaterial = Material.Effect();

    /// <summary>Setting it takes the memory at once, so that the first particle in play costs none.</summary>
    public int MaxParticles
    {
        get;
        set
        {
            field = value;
            MakeRoom();
        }
    } = 128;

    public int Count { get; private set; }
    public bool IsPaused { get; private set; }
    public bool IsPlaying => state != State.Stopped && !IsPaused;

    /// <summary>A round is running, if perhaps paused.</summary>
    public bool IsEmitting => state == State.Emitting;

    /// <summary>Goes on after a pause; otherwise begins a round, unless one is running.</summary>
    public void Play(bool withChildren = true) => Tell(withChildren, static system =>
    {
        if (system.state != State.Emitting && !(system.IsPaused && system.Count > 0))
        {
            system.state = State.Emitting;
            system.clock = 0;
            system.owed = 0;
            system.lastPlace = null;
        }
        system.IsPaused = false;
    });

    public void Pause(bool withChildren = true) => Tell(withChildren, static system => system.IsPaused = true);

    /// <summary>Stops emitting; the particles live out their time.</summary>
    public void Stop(bool withChildren = true) => Tell(withChildren, static system =>
    {
        system.state = system.Count > 0 ? State.Fading : State.Stopped;
        system.IsPaused = false;
    });

    public void StopAndClear(bool withChildren = true) => Tell(withChildren, static system =>
    {
        system.state = State.Stopped;
        system.IsPaused = false;
        system.Count = 0;
    });

    /// <summary>Emits at once, whether playing or not.</summary>
    public void Emit(int count) => Emit(count, travelled: default);

    protected internal override void WhenEnabled()
    {
        if (PlayWhenShown) Play(withChildren: false);
    }

    protected internal override void WhenDisabled() => StopAndClear(withChildren: false);

    internal static void AdvanceAll()
    {
        if (Time.Delta == 0) return;
        foreach (var system in World.Running<ParticleSystem>())
            if (system.IsPlaying) system.Advance(Time.Delta);
    }

    static float Draw((float Min, float Max) range) => Rng.Cosmetic.Range(range.Min, range.Max);

    static void TellBelow(SceneObject parent, Action<ParticleSystem> order)
    {
        for (int i = 0; i < parent.Children.Count; i++)
        {
            if (parent.Children[i].Get<ParticleSystem>() is { } system) order(system);
            TellBelow(parent.Children[i], order);
        }
    }

    void Tell(bool withChildren, Action<ParticleSystem> order)
    {
        order(this);
        if (withChildren) TellBelow(Owner, order);
    }

    void MakeRoom()
    {
        if (particles.Length >= MaxParticles) return;
        Array.Resize(ref particles, MaxParticles);
        mesh.Reserve(MaxParticles * 4, MaxParticles * 6);
    }

    /// <summary>The particles are strewn along the way that the object has come in this frame.</summary>
    void Emit(int count, Vector3 travelled)
    {
        MakeRoom();
        for (int i = 0; i < count && Count < MaxParticles; i++)
        {
            ref var particle = ref particles[Count++];
            particle = Born();
            if (Local || travelled == default) continue;
            particle.Position -= travelled * i / count;
            particle.Velocity += travelled * (InheritedVelocity / Time.Delta);
        }
        if (state == State.Stopped) state = State.Fading;
    }

    void Advance(float seconds)
    {
        Move(seconds);
        if (state == State.Emitting) EmitDue(seconds);
        if (state == State.Fading && Count == 0) state = State.Stopped;
    }

    void Move(float seconds)
    {
        float kept = MathF.Exp(-Drag * seconds);
        for (int i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            particle.Velocity = particle.Velocity * kept - Vector3.UnitY * (Gravity * seconds);
            particle.Position += particle.Velocity * seconds;
            if (particle.Age >= particle.Lifetime) particle = particles[--Count];
        }
    }

    void EmitDue(float seconds)
    {
        float until = clock + seconds;
        foreach (var (time, count) in Bursts)
            if (time >= clock && time < until) Emit(count);
        EmitSteadily(seconds);
        clock = until < Duration ? until : 0;
        if (until >= Duration && !Loop) state = State.Fading;
    }

    void EmitSteadily(float seconds)
    {
        if (Rate == 0 && PerMetre == 0)
        {
            lastPlace = null;
            return;
        }
        var travelled = Owner.Position - (lastPlace ?? Owner.Position);
        if (travelled.Length() > FastestWay * seconds) travelled = default;
        lastPlace = Owner.Position;
        owed += Rate * seconds + PerMetre * travelled.Length();
        Emit((int)owed, travelled);
        owed %= 1;
    }

    Particle Born()
    {
        var (position, direction) = Emitter.Draw();
        var velocity = direction * Draw(StartSpeed);
        return new()
        {
            Position = Local ? position : Owner.TransformPoint(position),
            Velocity = Local ? velocity : Vector3.TransformNormal(velocity, Owner.Matrix),
            Lifetime = Draw(StartLifetime),
            Size = Draw(StartSize),
            Angle = Draw(StartAngle),
            Spin = Draw(Spin),
            Color = Color.Lerp(StartColor.From, StartColor.To, Rng.Cosmetic.Value),
            Frame = Rng.Cosmetic.Range(0, Sheet.Columns * Sheet.Rows),
        };
    }
}
