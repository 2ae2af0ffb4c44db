/*
 * Builds the bursts and trails for props and their casters, to be used by PropAbilities as casting
 * particles and by PropTemplates for landings and rockets. Most methods start from a helper of
 * Particles or from the private Thrown, then overwrite what differs and place the result by offset
 * and turn. Those with a bool give a richer form with more particles. CoinsScattered and Firework
 * carry their own sound, which plays when they are shown.
 */
using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>What flies about when props land, burst and are run into.</summary>
static class PropParticles
{
    /// <summary>
    /// Firework picks one of these for each object that it builds.
    /// </summary>
    static readonly Color[] Festive = [Palette.Red, Palette.Gold, Palette.Blue, Palette.Green, Palette.Violet];
    /// <summary>
    /// Shared by Muzzle and RocketSparks, so another angle changes both.
    /// </summary>
    static readonly Emitter Jet = Emitter.Cone(20);

    /// <summary>Something heavy meets the ice.</summary>
    public static SceneObject Thud(float size) => New("Thud",
        New("Ice", Wave(size, 0.4f, Palette.Blue, flat: true)).At(0, 0.04f, 0),
        Upwards(Snow(12, 0.22f * size, 1.8f * size).From(Emitter.Disc(0.2f * size))).At(0, 0.15f, 0),
        Upwards(Chips(10, 8)));

    /// <summary>The same along a line across the rink.</summary>
    public static SceneObject ThudAcross(float length)
    {
        // The counts grow with the length so that the line stays equally dense, and the casts cut
        // off fractions: a length of 8 gives 10 of snow and 12 chips.
        var snow = Snow((int)(1.3f * length), 1.5f, 5);
        var chips = Chips((int)(1.5f * length), 9);
        // Replaces the burst's own emitter by a box as wide as the line; the chips take the same
        // one, so both rise from the same strip.
        snow.Emitter = Emitter.Box(new(length, 1, 0));
        chips.Emitter = snow.Emitter;
        return New("Thud", Upwards(snow), Upwards(chips)).At(0, 0.15f, 0);
    }

    /// <summary>
    /// Thud scales its wave and snow with the size, here a wave of 3.6 from a disc of 0.72, but its
    /// counts stay fixed.
    /// </summary>
    public static SceneObject ShieldSlam() =>
        Thud(3.6f).With(New("Flash", BehindBodies(Flash("smack", 2.4f, 0.18f))).At(0, 0.3f, 0));

    public static SceneObject Forge() =>
        New("Forge", Flash("twinkle", 1.6f, 0.25f), Sparks(22, 13, Palette.Orange, Palette.Gold));

    public static SceneObject Badge() =>
        New("Badge", BehindBodies(Flash("star", 0.9f, 0.3f)), Sparks(8, 8, Palette.Gold, Color.White));

    public static SceneObject Feathers()
    {
        // The settings below undo Thrown's heavy fall: gravity goes from 14 to 2.5 and drag from
        // 0.8 to 3, so feathers sink slowly.
        var feathers = Thrown("feathers", 14, 0.45f, 1.1f, 7);
        feathers.Gravity = 2.5f;
        feathers.Drag = 3;
        feathers.Flutter = 1.5f;
        return New("Feathers", Upwards(feathers).At(0, 1.4f, 0),
            New("Ring", Wave(4, 0.5f, Palette.Gold, flat: true)).At(0, 0.04f, 0));
    }

    public static SceneObject Sweets() => New("Sweets", Upwards(Thrown("sweets", 14, 0.42f, 0.9f, 9)), Glitter(8, 5));

    /// <summary>Coins that fall where they will, however the hand that throws them is turned.</summary>
    public static SceneObject CoinShower()
    {
        // A point replaces Thrown's cone, and there is no Upwards, so the direction doesn't hang
        // on the hand. The burst of 18 and 70 a second for half a second make about 53 coins.
        var coins = Thrown("coins", 60, 0.26f, 0.9f, 4.5f);
        coins.Emitter = Emitter.Point(0.1f);
        coins.Duration = 0.5f;
        coins.Bursts = [(0, 18)];
        coins.Rate = 70;
        return New("Coins", coins, Glitter(8, 4));
    }

    public static SceneObject CoinsScattered(bool rich) => New("Coins",
        Upwards(Thrown("coins", rich ? 36 : 22, 0.42f, 0.9f, 11)).At(0, 0.4f, 0),
        New("Flash", Flash("twinkle", 2.2f, 0.25f)).At(0, 0.6f, 0),
        new AudioSource { Clip = Sounds.One("coins_scatter"), PlayWhenShown = true, SpatialBlend = Sounds.OnTheIce });

    public static SceneObject Stunned()
    {
        // Local keeps the stars with the stunned skater as he moves, at a height of 2.1.
        var stars = Stars(8, 2.5f).Flowing(9);
        stars.Gravity = 3;
        stars.Local = true;
        return New("Stunned", Upwards(stars).At(0, 2.1f, 0));
    }

    /// <summary>
    /// The casings reuse the sheet of coins; they start 0.6 behind the muzzle and are turned to
    /// leave sideways, not along the shot.
    /// </summary>
    public static SceneObject Muzzle() => New("Muzzle",
        BehindBodies(Flash("bang", 1.3f, 0.09f)), Sparks(8, 16, Palette.Orange, Palette.Gold).From(Jet),
        New("Casings", Thrown("coins", 3, 0.14f, 0.5f, 6)).At(0, 0, -0.6f).Turned(-50, 90, 0));

    public static SceneObject Firework(bool rich)
    {
        // Picked once for the whole object, so wave, stars and sparks agree; the index has to stay
        // within 0 to 4.
        var color = Festive[Rng.Cosmetic.Range(0, Festive.Length)];
        var stars = Thrown("ember", rich ? 40 : 22, 0.8f, 1, 13);
        // Thrown expects four pictures in a sheet, but the ember is a single one, so the sheet is
        // set back to one cell.
        stars.Sheet = (1, 1);
        stars.Emitter = Emitter.Point();
        stars.StartSpeed = (10, 13);
        stars.StartColor = (color, Color.Lerp(color, Color.White, 0.15f));
        stars.Drag = 4;
        stars.Gravity = 3;
        stars.AboveGround = true;
        return New("Firework", Flash("bang", 2.2f, 0.16f), Wave(6, 0.35f, color), stars,
            Sparks(rich ? 20 : 10, 20, color, Palette.Gold),
            new AudioSource { Variants = Sounds.Takes("firework"), PlayWhenShown = true, SpatialBlend = Sounds.OnTheIce });
    }

    /// <summary>It is only left behind by a rocket that moves.</summary>
    public static SceneObject RocketSmoke(bool rich)
    {
        // Smoke is named with its class because only the members of Particles are imported here.
        var smoke = AbilityParticles.Smoke(rich ? 40 : 20, 0.6f, 0.5f, 0.6f, Palette.Steel, Color.White);
        return New("Smoke", smoke.Strewn(rich ? 3 : 1.5f));
    }

    public static SceneObject RocketSparks(bool rich)
    {
        // The sparks are left in the air while the Local flame stays at the nozzle. A flame comes
        // every 0.05 seconds and lives for 0.07, so there is no gap between two.
        var sparks = Sparks(16, 9, Palette.Orange, Palette.Gold).From(Jet).Flowing(rich ? 90 : 45);
        var flame = Flash("bang", 0.75f, 0.07f).Flowing(20);
        flame.Local = true;
        return New("Sparks", sparks, New("Flame", flame)).Turned(0, 180, 0);
    }

    /// <summary>Things of a sheet of four that are thrown along z and come down again.</summary>
    static ParticleSystem Thrown(string picture, int count, float size, float seconds, float speed)
    {
        // Callers change the returned system afterwards, so these values are only defaults for a
        // fairly heavy thing that tumbles either way.
        var things = Burst(picture, count, size, seconds, speed);
        things.Sheet = (2, 2);
        things.Emitter = Emitter.Cone(55);
        things.Spin = (-400, 400);
        things.Gravity = 14;
        things.Drag = 0.8f;
        return things;
    }

    /// <summary>For a flash that the camera sees past its caster.</summary>
    static ParticleSystem BehindBodies(ParticleSystem flash)
    {
        // The depth test is set on the material itself, so whatever draws with that same material
        // object gets it too.
        flash.SharedMaterial.DepthTest = true;
        return flash;
    }
}
