/*
 * Builds the explosions, casting particles and trails of the blast abilities, which take these
 * methods as factories. The four explosions go through Blasts.Build: it gets a name, a lambda that
 * ties the container and ring to the right explosion component, a colour, a centre and further
 * parts. Small helpers such as Rubble, SnowWall, Bang and Noise are shared between them. The rich
 * flag changes only counts and rates, so both qualities have the same parts.
 */
using static Blueline.Content.Particles;
using static Blueline.Content.AbilityParticles;

namespace Blueline.Content;

/// <summary>What is seen of the club, the roar, the cannon and the jetpack.</summary>
static class BlastLooks
{
    static readonly Color Soot = Color.Hex("#555B70"), Ash = Color.Hex("#B4BACB");

    public static SceneObject Tremor(bool rich) => Blasts.Build("Tremor",
        parts => new ExplosionAReallyBigStick { ParticleSystemsContainer = parts.Container, RingParticleSystem = parts.Ring },
        Palette.Blue, New("Smash", New("Flash", Flash("bang", 1.8f, 0.25f)).At(0, 0.2f, 0), Rubble(rich)),
        New("Cracks", Cracks(1.7f)), SnowWall(rich));

    public static SceneObject Stunned()
    {
        // Seven stars a second that live about 0.7 seconds keep some five in view at a time.
        var stars = Burst("star", 1, 0.45f, 0.7f, speed: 1).Flowing(7).From(Emitter.Disc(0.4f));
        // Local stars move along with the player they circle; otherwise they would stay behind as
        // a trail when he slides on.
        stars.Local = true;
        stars.Spin = (-300, 300);
        return Upwards(stars).At(0, 0.5f, 0);
    }

    /// <summary>
    /// The empty Throat stands where the other blasts pass their centre, as the roar has no flash
    /// of its own. Fright is handed over as a method, for the component to show on its own account
    /// and not as a part of the blast.
    /// </summary>
    public static SceneObject Roar(bool rich) => Blasts.Build("Roar",
        parts => new ExplosionTerrifyingRoar
        {
            ParticleSystemsContainer = parts.Container, RingParticleSystem = parts.Ring, FrightParticlesPrefab = new(Fright),
        },
        Palette.Violet, New("Throat"), New("Noise", Noise(size: 2, rich ? 3 : 2, every: 0.16f, seconds: 0.6f).OnIce()));

    public static SceneObject Breath(bool rich)
    {
        var frost = Smoke(1, 0.55f, 0.5f, 11, Palette.Ice, Palette.Sky).Flowing(rich ? 40 : 24, 0.6f).From(Emitter.Cone(22));
        // Four rings 0.15 apart take 0.6, the same time for which the frost flows, so both stop
        // together.
        var rings = Noise(size: 3.2f, count: 4, every: 0.15f, seconds: 0.4f);
        return New("Breath", New("Frost", frost), New("Rings", rings));
    }

    public static SceneObject MuzzleFlash(bool rich) => New("Muzzle flash",
        New("Flash", Flash("bang", 1.7f, 0.1f)).At(0, 0.1f, 1.1f),
        New("Sparks", Sparks(rich ? 24 : 12, 22, Palette.Orange, Palette.Gold).From(Emitter.Cone(30))),
        New("Smoke", Smoke(rich ? 12 : 7, 0.9f, 0.25f, 10, Ash, Color.White).From(Emitter.Cone(55))));

    /// <summary>It rides on a puck three times the usual size, so its own sizes are a third.</summary>
    public static SceneObject Cannonball()
    {
        // On the enlarged puck the size of 0.22 shows as 0.66. The picture has a life of 60
        // seconds, so that it outlasts the shot.
        var ball = Emblem("cannonball", 0.22f, 60);
        // Without a curve the ball keeps one size for its whole life instead of swelling or
        // shrinking like an emblem.
        ball.SizeOverLife = null;
        ball.AboveGround = true;
        ball.SharedMaterial.Order = 1;
        // The flow over time is set to 0, so smoke comes only from distance covered: 10 metres ask
        // for 16 puffs, and a puck at rest leaves none.
        var smoke = Smoke(40, 0.2f, 0.5f, 0.3f, Soot, Ash).Flowing(0);
        smoke.PerMetre = 1.6f;
        return New("Cannonball", New("Ball", ball), New("Smoke", smoke));
    }

    public static SceneObject Cannonade(bool rich) => Blasts.Build("Cannonade",
        parts => new ExplosionRollOutTheLongNines { ParticleSystemsContainer = parts.Container, RingParticleSystem = parts.Ring },
        Palette.Orange,
        Blasts.Fire(rich).With(Upwards(Smoke(rich ? 12 : 7, 2, 1.2f, 10, Soot, Ash).From(Emitter.Cone(70))), Bang()),
        New("Cracks", Cracks(1.1f)));

    public static SceneObject Jet(bool rich)
    {
        var fire = Burst("flame", 1, 0.75f, 0.3f, speed: 7).Flowing(rich ? 70 : 45).From(Emitter.Cone(14, 0.15f));
        fire.Sheet = (2, 2);
        // Around 180 degrees the flame picture stands on its head, with 20 degrees of play to
        // either side, to suit a jet that does not burn upwards.
        fire.StartAngle = (160, 200);
        fire.AboveGround = true;
        var trail = new Trail
        {
            SharedMaterial = Look("fire"), Width = 1.1f, Seconds = 0.4f, WidthOverLife = Curve.Constant(1),
            ColorOverLife = FadesLate,
        };
        // The quarter turn about x sets the cone of fire upright, while the trail beside it stays
        // unturned.
        return New("Jet", new StaffParticles(), New("Fire", fire).Turned(90, 0, 0), New("Trail", trail));
    }

    public static SceneObject LiftOff(bool rich) => New("Lift-off",
        Upwards(Smoke(rich ? 18 : 11, 1.4f, 1.3f, 10, Ash, Color.White).From(Emitter.Disc(0.5f))));

    public static SceneObject Crater(bool rich) => Blasts.Build("Crater",
        parts => new ExplosionToInfinity { ParticleSystemsContainer = parts.Container, RingParticleSystem = parts.Ring },
        Palette.Orange,
        New("Impact", Rubble(rich), Bang(),
            Upwards(Sparks(rich ? 30 : 16, 26, Palette.Orange, Palette.Gold).From(Emitter.Cone(80)))),
        New("Cracks", Cracks(1.4f)), SnowWall(rich));

    static AudioSource Bang() => new() { Clip = Sounds.One("blast"), PlayWhenShown = true, SpatialBlend = Sounds.OnTheIce };

    static SceneObject Rubble(bool rich)
    {
        var chunks = Chips(rich ? 26 : 14, 12);
        chunks.StartSize = (0.3f, 0.7f);
        chunks.StartLifetime = (0.7f, 1);
        return Upwards(chunks);
    }

    /// <summary>Snow that is driven out to a radius of 1.</summary>
    static SceneObject SnowWall(bool rich) => Upwards(Snow(rich ? 30 : 18, 0.22f, 5).From(Emitter.Disc(0.1f)));

    /// <summary>
    /// Sends out count single rings, one each every interval. With 3 rings and 0.16 they start at
    /// 0, 0.16 and 0.32, and Duration is 0.48, long enough to hold the last start. At speed 0 they
    /// stay where they are born, and only the size curve makes them spread.
    /// </summary>
    static ParticleSystem Noise(float size, int count, float every, float seconds)
    {
        var rings = Burst("howl", count, size, seconds, speed: 0).Tinted(Color.Lerp(Palette.Violet, Color.White, 0.25f));
        rings.Bursts = [.. Enumerable.Range(0, count).Select(i => (i * every, 1))];
        rings.Duration = count * every;
        // Both ends of the ranges for size and lifetime are set equal, so that the rings are alike
        // and follow each other evenly.
        rings.StartSize = (size, size);
        rings.StartLifetime = (seconds, seconds);
        rings.SizeOverLife = Swells;
        rings.ColorOverLife = FadesLate;
        return rings;
    }

    static SceneObject Fright()
    {
        // The sweat flows for this long whatever duration the level gives the fright, so the two
        // have to be tuned separately.
        const float Seconds = 3.5f;
        var sweat = Burst("sweat", 1, 0.3f, 0.5f, speed: 4.5f).Flowing(9, Seconds).From(Emitter.Cone(60)).Upright();
        sweat.Gravity = 12;
        // Local drops stay with the frightened player as he skates, 1.7 up, about his head.
        sweat.Local = true;
        return New("Fright", Upwards(sweat).At(0, 1.7f, 0));
    }
}
