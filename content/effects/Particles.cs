/*
 * Builds the materials and particle systems from which effects such as hits, celebrations and
 * wakes are assembled. Each system starts in Burst, which emits its whole count at once with size,
 * speed and life derived from a few numbers; the named builders then override the fields that set
 * them apart. Callers go on in the same way, changing fields of the system they get back, so a
 * later assignment replaces what Burst or the builder chose. Look supplies the material for a
 * picture, and Wave uses a ring shader instead of a picture.
 */
namespace Blueline.Content;

/// <summary>The pieces of which effects are put together. Sizes are metres, and bold: the camera is fifteen away.</summary>
static class Particles
{
    /// <summary>Particles vanish by shrinking, which stays crisp where fading turns to mud.</summary>
    public static readonly Curve Shrinks = Curve.Linear((0, 1), (0.6f, 0.9f), (1, 0));
    /// <summary>
    /// Swells from 0.4 of the start size to full at 0.3 of the life, then shrinks to nothing, so a
    /// puff opens before it goes.
    /// </summary>
    public static readonly Curve Billows = Curve.Smooth((0, 0.4f), (0.3f, 1), (1, 0));
    /// <summary>
    /// Full size comes at a fifth of the life, so a flash of 0.35 s peaks after 0.07 s. It ends at
    /// 0.2 and not at zero: the picture is cut off while still small.
    /// </summary>
    static readonly Curve Pops = Curve.Linear((0, 0.55f), (0.2f, 1), (0.65f, 0.9f), (1, 0.2f));
    /// <summary>
    /// Ends at full size, so a ring needs FadesLate as well, or it would disappear abruptly at its
    /// largest.
    /// </summary>
    static readonly Curve Spreads = Curve.Linear((0, 0.2f), (0.25f, 0.65f), (0.55f, 0.9f), (1, 1));
    /// <summary>
    /// Stays opaque for the first half of the life, then goes to clear at the end.
    /// </summary>
    public static readonly Gradient FadesLate = new((0.5f, Color.White), (1, Color.White.Faded(0)));

    /// <summary>The pictures that only hold the edges of flat shapes, with the colours of these. The lowest comes first.</summary>
    static readonly Dictionary<string, Color[]> Layers = new()
    {
        ["bang"] = [Color.Lerp(Palette.Red, Palette.Navy, 0.25f), Palette.Orange, Palette.Gold, Color.White],
        ["smack"] = [Palette.Blue, Palette.Sky, Color.White],
        ["cracks"] = [Palette.Sky.Faded(0.55f), Color.White, Color.Lerp(Palette.Blue, Palette.Navy, 0.5f)],
        ["howl"] = [Color.Hex("#666666"), Color.White],
        ["whirl"] = [Color.Hex("#999999"), Color.White],
    };

    /// <summary>
    /// Callers write to the material they get, as Flash does with its depth test. Keeping one
    /// material for each picture would let one effect change another.
    /// </summary>
    public static Material Look(string picture)
    {
        var look = Material.Effect(Assets.RequireFile<Texture>("Textures/Effects/" + picture));
        if (!Layers.TryGetValue(picture, out var colors)) return look;
        look.Shader = "Layers";
        // The shader's names count from 1 and the array from 0: "smack" sets _Layer1 to _Layer3,
        // "bang" goes on to _Layer4.
        foreach (var (index, color) in colors.Index()) look.Set($"_Layer{index + 1}", color);
        return look;
    }

    /// <summary>A ring that fills its square. It has no picture, and so is sharp at any size.</summary>
    public static Material RingOf(Material look)
    {
        // Changes the material it is given and hands the same one back, so pass one that nothing
        // else draws with.
        look.Shader = "Ring";
        return look;
    }

    /// <summary>An object whose system fires upwards.</summary>
    public static SceneObject Upwards(ParticleSystem system) => New("Upwards", system).Turned(-90, 0, 0);

    /// <summary>One big picture for a blink. It shows through the bodies between which it is born.</summary>
    public static ParticleSystem Flash(string picture, float size, float seconds)
    {
        // With a count of one, size and seconds are exact and not the top of a range; with no
        // speed the picture stays where it is born.
        var flash = Burst(picture, 1, size, seconds, speed: 0);
        flash.SizeOverLife = Pops;
        flash.SharedMaterial.DepthTest = false;
        flash.SharedMaterial.Order = 5;
        return flash;
    }

    public static ParticleSystem Wave(float size, float seconds, Color color, bool flat = false)
    {
        var wave = Burst(RingOf(Material.Effect()), 1, size, seconds, speed: 0);
        wave.SizeOverLife = Spreads;
        wave.ColorOverLife = FadesLate;
        wave.StartColor = (color, color);
        wave.Flat = flat;
        // A flat ring would gain nothing from being kept above the ground, as it is laid on the
        // ice by its caller's offset; only the upright one asks for it.
        wave.AboveGround = !flat;
        return wave;
    }

    public static ParticleSystem Sparks(int count, float speed, Color from, Color to)
    {
        // Burst takes these as upper ends: sizes run from about 0.11 to 0.17, lives from about
        // 0.24 to 0.34 s.
        var sparks = Burst("spark", count, 0.17f, 0.34f, speed);
        sparks.StartColor = (from, to);
        sparks.Stretch = 0.06f;
        sparks.Drag = 5;
        sparks.Gravity = 4;
        return sparks;
    }

    public static ParticleSystem Stars(int count, float speed)
    {
        var stars = Burst("star", count, 0.42f, 0.65f, speed);
        stars.Emitter = Emitter.Cone(80);
        stars.Spin = (-500, 500);
        stars.Gravity = 9;
        stars.Drag = 2;
        return stars;
    }

    public static ParticleSystem Snow(int count, float size, float speed)
    {
        var snow = Burst("snow", count, size, 0.5f, speed);
        snow.Sheet = (2, 2);
        snow.Emitter = Emitter.Cone(85);
        snow.SizeOverLife = Billows;
        snow.StartAngle = (-25, 25);
        snow.Drag = 5;
        snow.AboveGround = true;
        return snow;
    }

    public static ParticleSystem Chips(int count, float speed)
    {
        // A chip thrown straight up at 6 m/s turns after 6 / 14, about 0.43 s. The longest life is
        // 0.55 s, so the longest-lived are seen to fall again.
        var chips = Burst("chips", count, 0.2f, 0.55f, speed);
        chips.Sheet = (2, 2);
        chips.Emitter = Emitter.Cone(65);
        chips.Spin = (-600, 600);
        chips.Gravity = 14;
        return chips;
    }

    public static ParticleSystem Glitter(int count, float speed)
    {
        var glitter = Burst("twinkle", count, 0.5f, 0.9f, speed);
        glitter.Spin = (-300, 300);
        glitter.Gravity = 6;
        glitter.Drag = 2.5f;
        return glitter;
    }

    public static ParticleSystem Confetti(int count, float size, float seconds, float speed)
    {
        // The count is also the limit of living particles. A caller that fires several volleys
        // must pass their sum, as the goal's cannon does with 3 * each, since the first volley is
        // still in the air when the last one leaves.
        var confetti = Burst("confetti", count, size, seconds, speed);
        confetti.Sheet = (4, 2);
        confetti.Emitter = Emitter.Cone(32);
        confetti.Spin = (-420, 420);
        confetti.Gravity = 4;
        confetti.Drag = 2.6f;
        confetti.Flutter = 1.5f;
        return confetti;
    }

    public static ParticleSystem Burst(string picture, int count, float size, float seconds, float speed) =>
        Burst(Look(picture), count, size, seconds, speed);

    /// <summary>
    /// Several particles vary and a single one doesn't: size 1 gives 0.65 to 1 for a count above
    /// one, but exactly 1 for a count of one. Speed is a range in either case, from 0.45 of the
    /// given value up to it.
    /// </summary>
    static ParticleSystem Burst(Material look, int count, float size, float seconds, float speed) => new()
    {
        SharedMaterial = look,
        Duration = 0.05f,
        Bursts = [(0, count)],
        MaxParticles = count,
        StartSize = (count > 1 ? 0.65f * size : size, size),
        StartLifetime = (count > 1 ? 0.7f * seconds : seconds, seconds),
        StartSpeed = (0.45f * speed, speed),
        StartAngle = (0, 360),
        SizeOverLife = Shrinks,
        ColorOverLife = Gradient.White,
    };
}
