using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>Puts the templates of explosions together.</summary>
static class Blasts
{
    const float AboveIce = 0.05f;

    /// <summary>The two parts that every explosion needs, and what lingers within its radius.</summary>
    public readonly record struct Parts(SceneObject Container, ParticleSystem Ring, SceneObject Aftermath);

    /// <param name="create">Makes the component that decides what the ring does.</param>
    /// <param name="color">Of the ring, and of the slower wave that shows how far it went.</param>
    /// <param name="centre">What is seen in the middle, in metres.</param>
    /// <param name="marks">What is seen all over, made for a radius of one metre.</param>
    public static SceneObject Build(
        string name, Func<Parts, Explosion> create, Color color, SceneObject centre, params ReadOnlySpan<IPart> marks)
    {
        var ring = Wave(1, 1, Color.White, flat: true);
        ring.SizeOverLife = Curve.Linear((0, 0), (1, 1));
        ring.ColorOverLife = Gradient.White;
        var aftermath = New("Aftermath", New("Wave", Wave(2, 0.6f, color, flat: true))).With(marks).At(0, AboveIce, 0);
        var container = New("Particles", New("Ring", ring).At(0, AboveIce, 0), aftermath, centre);
        var explosion = create(new(container, ring, aftermath));
        explosion.Aftermath = aftermath;
        return New(name, explosion, container);
    }

    public static QualityFieldExplosion ByQuality(Func<bool, SceneObject> build) =>
        new() { Low = new(() => build(false)), High = new(() => build(true)) };

    public static SceneObject Fire(bool rich) => New("Fire",
        New("Flash", Flash("bang", 4, 0.3f), Sparks(rich ? 28 : 14, 24, Palette.Orange, Palette.Gold)).At(0, 0.9f, 0),
        Upwards(Snow(rich ? 12 : 6, 1.5f, 12)));
}
