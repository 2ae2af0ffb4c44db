using static Blueline.Content.Palette;

namespace Blueline.Content;

/// <summary>What flies about while a pack is opened. Each plays once when it is shown; sizes are units of the canvas.</summary>
static class PackParticles
{
    public static SceneObject Stars()
    {
        var stars = Burst(count: 18, size: 36, speed: 1100);
        stars.StartColor = (Gold, White);
        return OnCanvas(stars, "Textures/Effects/twinkle");
    }

    public static SceneObject Money(string currency) =>
        OnCanvas(Burst(count: 16, size: 64, speed: 1300), $"Sprites/Currency/{currency}");

    public static SceneObject Confetti()
    {
        var confetti = Burst(count: 60, size: 26, speed: 1500);
        confetti.StartLifetime = (0.9f, 1.6f);
        confetti.Sheet = (4, 2);
        return OnCanvas(confetti, "Textures/Effects/confetti");
    }

    public static SceneObject Sparks(float seconds)
    {
        var sparks = Burst(count: 30, size: 30, speed: 500);
        sparks.Duration = seconds;
        sparks.Bursts = [];
        sparks.Rate = sparks.MaxParticles / seconds;
        sparks.StartColor = (Gold, White);
        return OnCanvas(sparks, "Textures/Effects/twinkle");
    }

    static ParticleSystem Burst(int count, float size, float speed) => new()
    {
        Duration = 0.05f, Bursts = [(0, count)], MaxParticles = count, Emitter = Emitter.Disc(radius: 60),
        StartLifetime = (0.6f, 1.1f), StartSpeed = (speed * 0.4f, speed), StartSize = (size * 0.6f, size * 1.2f),
        StartAngle = (0, 360), Spin = (-300, 300), Gravity = 600, Drag = 3.2f,
        SizeOverLife = Particles.Shrinks, ColorOverLife = Gradient.White,
    };

    static SceneObject OnCanvas(ParticleSystem system, string picture)
    {
        var look = UiMaterials.New("Unlit").With("_MainTex", Assets.RequireFile<Texture>(picture));
        return Box("Particles", system, new UiParticles { Material = look }).Sized(Vector2.One);
    }
}
