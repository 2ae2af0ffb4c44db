using static Blueline.Content.Particles;
using static Blueline.Content.AbilityParticles;

namespace Blueline.Content;

/// <summary>What is seen of the dance, the vanishing trick, the time machine and the spell.</summary>
static class TrickLooks
{
    static readonly Color Pink = Color.Hex("#FF5FA8"), Lilac = Color.Hex("#C9A6FF");

    public static SceneObject Pirouette(bool rich) => New("Pirouette",
        New("Low", Whirl(3.6f, 0.65f, Pink)).At(0, 0.5f, 0),
        New("Middle", Whirl(2.8f, 0.65f, Palette.Gold)).At(0, 1.1f, 0),
        New("High", Whirl(2, 0.65f, Pink)).At(0, 1.7f, 0),
        Upwards(Glitter(rich ? 16 : 9, 7).From(Emitter.Disc(0.5f))).At(0, 1.6f, 0));

    public static SceneObject Streamers()
    {
        var ring = Whirl(3, 60, Pink);
        ring.SizeOverLife = null;
        ring.Spin = (420, 420);
        var glitter = Glitter(1, 2.5f).Flowing(9).From(Emitter.Cone(60, 0.7f));
        return New("Streamers", New("Ring", ring).At(0, 0.6f, 0), Upwards(glitter).At(0, 1.2f, 0));
    }

    public static SceneObject Wand() => New("Wand", Glitter(1, 3).Flowing(36, 0.55f).From(Emitter.Point(0.5f)));

    /// <summary>Thick enough to hide a skater; then it smoulders, low enough for the puck to be found.</summary>
    public static SceneObject Vanishing(bool rich)
    {
        var column = new Emitter(dice => (new(dice.InsideUnitCircle * 0.5f, dice.Range(0.2f, 2.2f)), dice.OnUnitSphere));
        var cloud = Smoke(rich ? 20 : 14, 2, 1.3f, 2.5f, Palette.Violet, Lilac).From(column);
        var wisps = Smoke(1, 0.6f, 1, 1.5f, Palette.Violet, Lilac).Flowing(4, 3).From(Emitter.Cone(20, 0.4f));
        var cards = Confetti(rich ? 16 : 10, 0.8f, 1.5f, 13).From(Emitter.Cone(55));
        cards.SharedMaterial = Look("cards");
        cards.SharedMaterial.Order = 1;
        cards.Sheet = (2, 2);
        return New("Vanishing", Upwards(cloud), Upwards(wisps), Upwards(cards).At(0, 1.4f, 0));
    }

    public static SceneObject Arrival() => New("Arrival",
        Upwards(Smoke(9, 1.5f, 0.8f, 7, Palette.Violet, Lilac).From(Emitter.Disc(0.5f))).At(0, 0.6f, 0),
        Upwards(Stars(5, 8)).At(0, 1.8f, 0),
        New("Ice", Wave(6, 0.6f, Palette.Violet, flat: true)).At(0, 0.04f, 0));

    /// <summary>A clock round her, whose hands race backwards.</summary>
    public static SceneObject TimeMachine(bool rich)
    {
        const float Seconds = 1.5f, Size = 3.4f;
        ParticleSystem Part(string picture, float size, float spin, int order)
        {
            var part = Emblem(picture, size, Seconds, spin);
            part.SharedMaterial.Order = order;
            return part;
        }
        var sparks = Sparks(1, 9, Palette.Blue, Palette.Sky).Flowing(rich ? 70 : 40);
        var clock = New("Clock",
            Part("dial", Size, 0, 1), Part("dial_hand", Size * 0.9f, -900, 2), Part("dial_hand", Size * 0.62f, -200, 3));
        return New("Time machine", clock.At(0, 0.5f, -0.3f), New("Sparks", sparks).At(0, 0.2f, -0.35f));
    }

    public static SceneObject Trance()
    {
        var hearts = Burst("heart", 1, 0.45f, 0.6f, speed: 9).Flowing(14, 0.8f).From(Emitter.Cone(14, 0.2f)).Upright();
        hearts.SizeOverLife = PopsUp;
        return New("Trance", New("Spiral", Emblem("spiral", 1.3f, 1.15f, spin: -520)), New("Hearts", hearts));
    }

    public static SceneObject Hearts()
    {
        var hearts = Burst("heart", 1, 0.85f, 1.1f, speed: 1.5f).Flowing(5).From(Emitter.Cone(35, 0.35f)).Upright();
        hearts.Bursts = [(0, 2)];
        hearts.MaxParticles += 4;
        hearts.SizeOverLife = PopsUp;
        return New("Hearts", Upwards(hearts).At(0, 0.7f, 0));
    }

    static ParticleSystem Whirl(float size, float seconds, Color color)
    {
        var whirl = Emblem("whirl", size, seconds, spin: 900).Tinted(color);
        whirl.Flat = true;
        return whirl;
    }
}
