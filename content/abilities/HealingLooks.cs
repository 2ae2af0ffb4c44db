using static Blueline.Content.AbilityParticles;
using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>What is seen of the healing wave.</summary>
static class HealingLooks
{
    public static SceneObject HealingWave() => Blasts.Build("Healing wave",
        parts => new ExplosionHealingWave
        {
            ParticleSystemsContainer = parts.Container, RingParticleSystem = parts.Ring, HealedParticlesPrefab = new(Healed),
        },
        Palette.Green, Source(), Ripples());

    static SceneObject Source() => New("Source",
        new AudioSource { Clip = Sounds.One("flourish"), PlayWhenShown = true, SpatialBlend = Sounds.OnTheIce },
        Upwards(Glitter(14, 9).From(Emitter.Cone(70))).At(0, 1, 0));

    /// <summary>Golden rings that follow the green one, to a radius of 1.</summary>
    static SceneObject Ripples()
    {
        var ripples = Wave(1.8f, 0.7f, Palette.Gold, flat: true);
        ripples.Bursts = [(0.1f, 1), (0.25f, 1)];
        ripples.MaxParticles = 2;
        ripples.Duration = 0.3f;
        return New("Ripples", ripples);
    }

    /// <summary>Its crosses stay below his energy bar, which fills meanwhile.</summary>
    static SceneObject Healed()
    {
        var crosses = Burst("heart", 1, 0.75f, 0.9f, speed: 1.6f).Flowing(4, 1).From(Emitter.Cone(0, 0.9f)).Upright();
        crosses.SharedMaterial = Material.Effect(Assets.RequireFile<Texture>("Sprites/AbilityHealingWave"));
        crosses.SizeOverLife = PopsUp;
        crosses.Local = true;
        return New("Healed",
            New("Ice", Wave(3.6f, 0.7f, Palette.Green, flat: true)).At(0, 0.05f, 0),
            Upwards(crosses).At(0, 0.6f, 0),
            Upwards(Glitter(8, 5)).At(0, 1, 0));
    }
}
