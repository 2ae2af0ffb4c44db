/*
 * Builds what a skater or the puck carries along: ice spray, the marker of a charging shot, and
 * the puck's streak and flames. Unlike the short bursts of a hit, these systems loop, and those
 * that must stay with their bearer are simulated in local space. AddTo fits out a puck with two
 * silent trails and hands Flames over as a prefab, which in turn contains a Fireball. ChargeMarker
 * is built for one skater, because it also draws over that skater's body.
 */
using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>Effects that go along with a skater or the puck.</summary>
static class Wakes
{
    /// <summary>It flies along z. Its rate is set by the skater.</summary>
    public static SceneObject IceSpray() => New("Ice spray", new ParticleSystem
    {
        SharedMaterial = Look("spray"), Sheet = (2, 2), Loop = true, MaxParticles = 40, AboveGround = true,
        Emitter = Emitter.Cone(32, 0.25f), InheritedVelocity = 0.7f, StartSpeed = (4, 10), Drag = 3.5f, Gravity = 6,
        StartLifetime = (0.25f, 0.45f), StartSize = (0.42f, 0.8f), Stretch = 0.03f,
        SizeOverLife = Billows, ColorOverLife = Gradient.White,
    }).At(0, 0.12f, 0);

    /// <summary>Its scale grows to 2 with the charge.</summary>
    public static SceneObject ChargeMarker(SceneObject skater)
    {
        // Only the texture is taken from Look; the decal material brings its own shading.
        var ring = Material.Decal(Look("charge").MainTexture, Color.White);
        // Normalizing a random point of the disc pushes it out to the rim, so sparks are born on a
        // circle of radius 0.52. Upwards then lays that circle on the ice and turns its z, the way
        // they fly, to the sky.
        var sparks = new ParticleSystem
        {
            SharedMaterial = Look("charge_spark"), Loop = true, Local = true, MaxParticles = 32,
            Emitter = new(dice => (new(dice.InsideUnitCircle.Normalized() * 0.52f, 0), Vector3.UnitZ)),
            StartSpeed = (1.4f, 2.6f), StartLifetime = (0.35f, 0.5f), StartSize = (0.09f, 0.14f), Stretch = 0.08f,
            SizeOverLife = Shrinks, ColorOverLife = Gradient.White,
        };
        var disc = new Mesh("Charge ring");
        // Spanned along x and z, the quad already lies flat and must stay outside Upwards.
        disc.AddQuad(default, Vector3.UnitX * 0.72f, Vector3.UnitZ * 0.72f, Color.White, new(0, 0, 1, 1));
        var fill = new Material("OutlineFill") { Blend = Blend.Alpha }
            .With(PowerShotMarker.FillValue, 0).With(PowerShotMarker.FillColor, Color.White);
        // Draws the skater, not the marker, with the fill material, which starts at a fill of 0.
        var glow = new FXRenderer { Objects = [skater], EffectMaterial = fill };
        return New("Charge", new PlayerPowerShotMarker { yPlane = 0.03f }, new MeshRenderer(disc, ring), Upwards(sparks), glow)
            .Inactive();
    }

    /// <summary>
    /// The limit of 48 leaves room for speed: at 30 m/s the puck gives off 30 + 66 = 96 flames a
    /// second, and with lives of up to 0.38 s about 36 are alive. Negative gravity makes them rise.
    /// </summary>
    public static SceneObject Flames() => New("Flames",
        new PuckFollower { Lift = 0.2f }, Fireball("bang", 1.15f), new ParticleSystem
    {
        SharedMaterial = Look("flame"), Sheet = (2, 2), Loop = true, Rate = 30, PerMetre = 2.2f, MaxParticles = 48,
        Emitter = Emitter.Point(0.2f), StartSpeed = (1, 3), Gravity = -9,
        StartLifetime = (0.2f, 0.38f), StartSize = (0.35f, 0.85f), StartAngle = (-25, 25), AboveGround = true,
        SizeOverLife = Shrinks, ColorOverLife = Gradient.White,
    });

    public static void AddTo(SceneObject puck)
    {
        // Each band gets a child of its own because its lift depends on its width: 0.3 * 0.95
        // raises the fire by 0.285, the narrow streak by only 0.072. It doesn't emit until told
        // to.
        Trail Band(string picture, float width, float seconds, Curve widths)
        {
            var band = new Trail
            {
                SharedMaterial = Look(picture), Width = width, Seconds = seconds, WidthOverLife = widths,
                ColorOverLife = new((0.6f, Color.White), (1, Color.White.Faded(0))), Emitting = false,
            };
            puck.Add(New("Band", band, new PuckFollower { Lift = 0.3f * width }));
            return band;
        }

        // The Band calls run while these arguments are evaluated, so both trails already hang on
        // the puck when PuckStreak is added.
        puck.With(
            new PuckStreak
            {
                Plain = Band("streak", 0.24f, 0.16f, Curve.Linear((0, 1), (1, 0))),
                Burning = Band("fire", 0.95f, 0.3f, Curve.Constant(1)),
            },
            new PuckPowerShotParticles { PowerShotParticlesPrefab = new(Flames) });
    }

    public static SceneObject Fireball(string picture, float size)
    {
        // A flash is born every 0.05 s, the duration set by Burst, and lives 0.08 s. Two therefore
        // overlap, which is why the limit is raised to 2; with 1 the ball would flicker.
        var ball = Flash(picture, size, 0.08f);
        ball.Loop = true;
        ball.Local = true;
        ball.MaxParticles = 2;
        return New("Fireball", ball);
    }
}
