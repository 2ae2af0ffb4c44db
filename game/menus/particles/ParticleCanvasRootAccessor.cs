namespace ZazovaZido;

/// <summary>Stands on a root of the scene, where players anywhere can find the canvas.</summary>
public sealed class ParticleCanvasRootAccessor : Component
{
    public ParticleCanvas? ParticleCanvas { get; set; }
}
