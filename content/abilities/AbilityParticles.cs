using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>The pieces that the looks of abilities have in common.</summary>
static class AbilityParticles
{
    public static readonly Curve Swells = Curve.Linear((0, 0.15f), (0.3f, 0.7f), (1, 1));
    public static readonly Curve PopsUp = Curve.Linear((0, 0), (0.08f, 1.1f), (0.14f, 1), (0.85f, 1), (1, 0));

    public static ParticleSystem Smoke(int count, float size, float seconds, float speed, Color from, Color to)
    {
        var smoke = Burst("billow", count, size, seconds, speed);
        smoke.Sheet = (2, 2);
        smoke.StartColor = (from, to);
        smoke.StartAngle = (-20, 20);
        smoke.SizeOverLife = Curve.Smooth((0, 0.4f), (0.15f, 1), (0.6f, 0.85f), (1, 0));
        smoke.Drag = 4;
        smoke.Gravity = -1.5f;
        smoke.AboveGround = true;
        return smoke;
    }

    public static ParticleSystem Tongues(int count, float size)
    {
        var flames = Burst("flame", count, size, seconds: 0.25f, speed: 1.5f).Upright();
        flames.Sheet = (2, 2);
        flames.Gravity = -8;
        flames.AboveGround = true;
        return flames;
    }

    /// <summary>One picture that stays where its object is.</summary>
    public static ParticleSystem Emblem(string picture, float size, float seconds, float spin = 0)
    {
        var emblem = Burst(picture, 1, size, seconds, speed: 0);
        emblem.StartAngle = default;
        emblem.Spin = (spin, spin);
        emblem.SizeOverLife = PopsUp;
        emblem.Local = true;
        return emblem;
    }

    /// <summary>Cracked ice that heals.</summary>
    public static ParticleSystem Cracks(float size)
    {
        var cracks = Burst("cracks", 1, size, 3, speed: 0).OnIce();
        cracks.SizeOverLife = Curve.Linear((0, 0.3f), (0.04f, 1));
        cracks.ColorOverLife = FadesLate;
        return cracks;
    }

    extension(ParticleSystem system)
    {
        /// <summary>Lets the particles of a burst flow instead, so many a second: for a time, or without one for ever.</summary>
        public ParticleSystem Flowing(float rate, float? seconds = null)
        {
            system.Bursts = [];
            system.Rate = rate;
            system.Loop = seconds is null;
            system.Duration = seconds ?? 1;
            system.MaxParticles = Math.Max(system.MaxParticles, (int)(rate * system.StartLifetime.Max) + 2);
            return system;
        }

        /// <summary>Strews the particles of a burst along its object's way instead, so many a metre.</summary>
        public ParticleSystem Strewn(float perMetre)
        {
            system.PerMetre = perMetre;
            return system.Flowing(0);
        }

        public ParticleSystem From(Emitter emitter)
        {
            system.Emitter = emitter;
            return system;
        }

        public ParticleSystem Tinted(Color color)
        {
            system.StartColor = (color, color);
            return system;
        }

        public ParticleSystem Upright()
        {
            system.StartAngle = (-12, 12);
            return system;
        }

        /// <summary>It lies flat, under everybody.</summary>
        public ParticleSystem OnIce()
        {
            system.Flat = true;
            system.SharedMaterial.Order = Material.DecalOrder;
            return system;
        }
    }
}
