namespace ZazovaZido;

/// <summary>How long to wait for an effect to end.</summary>
public static class ParticleSystemExtensions
{
    /// <summary>Seconds from its start until its last particle is gone.</summary>
    public static float GetTotalDuration(this ParticleSystem system) => system.StartLifetime.Max + system.Duration;

    public static float GetTotalDuration(this ParticleSystem[] systems) =>
        systems is [] ? 0 : systems.Max(system => system.GetTotalDuration());
}
