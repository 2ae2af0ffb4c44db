/*
 * Builds what is seen of the great shots, from the casting through the flight to the hit.
 * ShotAbilities hands these methods on as factories. What flies goes through OnPuck, which puts a
 * PuckFollower on the root and hangs the parts on it; the casting looks are plain objects that the
 * ability places by its offset. Where there is a rich flag, it changes only how many particles
 * there are, not which parts.
 */
using static Blueline.Content.Particles;
using static Blueline.Content.AbilityParticles;

namespace Blueline.Content;

/// <summary>What is seen of the great shots. Their flight is watched from close behind, so it leaves the middle free.</summary>
static class ShotLooks
{
    static readonly Color Soot = Color.Hex("#4A4F66");

    public static SceneObject Comet(bool rich) => OnPuck("Comet",
        Band("comet", width: 1.1f, seconds: 0.3f), Wakes.Fireball("smack", 1.2f), Hoops(Palette.Sky),
        New("Bolts", Burst("bolt", 16, size: 0.7f, seconds: 0.16f, speed: 5).Strewn(rich ? 2 : 1.2f)));

    /// <summary>Lightning gathers round the hero as he hangs in the air.</summary>
    public static SceneObject Gathering() =>
        New("Gathering",
            Burst("bolt", 12, size: 0.8f, seconds: 0.2f, speed: -4).From(Emitter.Point(1.5f)).Flowing(40, seconds: 0.6f));

    /// <summary>
    /// Build passes its container and ring to the lambda, so that the explosion component refers to
    /// the same parts that are shown.
    /// </summary>
    public static SceneObject Thunderclap(bool rich)
    {
        // A cone of 85 degrees is nearly flat, so the bolts run out over the ice and hardly climb.
        var bolts = Burst("bolt", rich ? 14 : 9, size: 1.5f, seconds: 0.4f, speed: 16).From(Emitter.Cone(85));
        bolts.Stretch = 0.02f;
        bolts.Drag = 3;
        var centre = New("Centre", New("Flash", Flash("smack", 2.6f, 0.14f)).At(0, 0.5f, 0), Upwards(bolts));
        return Blasts.Build("Thunderclap",
            parts => new ExplosionDamage { ParticleSystemsContainer = parts.Container, RingParticleSystem = parts.Ring },
            Palette.Blue, centre, New("Cracks", Cracks(0.9f)));
    }

    /// <summary>The first system is given the stick's shape; flames run along the shaft, which lies along z.</summary>
    public static SceneObject BurningStick(bool rich) => New("Burning stick",
        Sparks(20, 4, Palette.Orange, Palette.Gold).Flowing(50),
        New("Flames", Tongues(20, 0.42f).From(Emitter.Box(new(0.05f, 0.05f, 1.2f))).Flowing(rich ? 160 : 110))
            .At(0, 0.03f, 0.95f));

    public static SceneObject MuzzleBlast() => New("Muzzle blast",
        Flash("bang", 1.8f, 0.12f),
        New("Smoke", Smoke(7, size: 0.9f, seconds: 0.6f, speed: 7, Soot, Palette.Steel).From(Emitter.Disc(0.4f))),
        New("Sparks", Sparks(14, 16, Palette.Orange, Palette.Gold)));

    public static SceneObject Shell(bool rich) => OnPuck("Shell",
        Band("fire", width: 1.1f, seconds: 0.3f), Wakes.Fireball("bang", 1.3f), Hoops(Palette.Orange),
        New("Flames", Tongues(32, 0.6f).From(Emitter.Point(0.2f)).Strewn(rich ? 4 : 2.5f)));

    /// <summary>
    /// The paint flows for 0.45 and a drop lives about 0.5, so the last drops vanish at about 0.95,
    /// together with the bow.
    /// </summary>
    public static SceneObject PaintedBow() => New("Bow",
        Emblem("bow", size: 4.2f, seconds: 0.95f),
        Upwards(Paint(16).From(Emitter.Cone(75, 0.5f)).Flowing(34, seconds: 0.45f)).At(0, 0.9f, 0));

    public static SceneObject Rainbow(bool rich) => OnPuck("Rainbow",
        Band("rainbow", width: 0.9f, seconds: 0.8f), Wakes.Fireball("twinkle", 1.3f),
            New("Paint", Paint(32).Strewn(rich ? 2.5f : 1.6f)));

    static SceneObject OnPuck(string name, params ReadOnlySpan<IPart> parts) =>
        New(name, new PuckFollower { Lift = 0.25f }).With(parts);

    /// <summary>
    /// The trail keeps its full width and stays opaque for the first 0.7 of its life, then fades to
    /// nothing. The rainbow's 0.8 seconds are thus solid for 0.56 and fade over the last 0.24.
    /// </summary>
    static SceneObject Band(string picture, float width, float seconds) => New("Band", new Trail
    {
        SharedMaterial = Look(picture), Width = width, Seconds = seconds, WidthOverLife = Curve.Constant(1),
        ColorOverLife = new((0.7f, Color.White), (1, Color.White.Faded(0))),
    });

    /// <summary>Rings of pressed air, through which the camera flies.</summary>
    static SceneObject Hoops(Color color)
    {
        var hoops = Wave(2.4f, 0.14f, color).Strewn(0.4f);
        // The cap keeps a fast puck from filling the view with rings: no more than four live at
        // once.
        hoops.MaxParticles = 4;
        return New("Hoops", hoops);
    }

    static ParticleSystem Paint(int count)
    {
        var paint = Burst("paint", count, size: 0.45f, seconds: 0.5f, speed: 4.5f);
        // The picture is a grid of 3 by 2 cells; a new paint texture must keep to that grid or the
        // drops are cut wrongly.
        paint.Sheet = (3, 2);
        paint.Gravity = 7;
        paint.AboveGround = true;
        return paint;
    }
}
