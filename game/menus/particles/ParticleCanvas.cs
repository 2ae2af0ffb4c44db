/*
 * Keeps a fixed ring of particle objects built from one template and plays bursts by reusing them
 * in turn. Created puts an accessor on a scene root, reads the template's settings into a default
 * player and fills the ring. A ParticlePlayer finds the canvas through that accessor and calls
 * ShowParticle, which sets up the current instance, restarts it and moves the ring on.
 */
namespace ZazovaZido;

/// <summary>Plays bursts of particles from a ring of ready ones: a request too many restarts the oldest.</summary>
public sealed class ParticleCanvas : Component
{
    public readonly record struct ParticleSystemInstance(SceneObject Instance, ParticleSystem System, UiParticles Renderer)
    {
        /// <summary>
        /// The box is not kept, but it is checked here because ShowParticle scales and moves it.
        /// </summary>
        public static ParticleSystemInstance Of(SceneObject burst) =>
            burst.Get<ParticleSystem>() is { } system && burst.Get<UiParticles>() is { } renderer
                && burst.Get<UiRect>() is not null
                ? new(burst, system, renderer)
                : throw new ContentException($"The burst {burst.Path} must be a box with a particle system and its graphic.");
    }

    public required Template ParticleTemplate;
    /// <summary>
    /// Read once, in Created. It must be at least 1, since an empty ring has no current instance.
    /// </summary>
    public int ParticleSystemInstanceCount = 3;

    readonly List<ParticleSystemInstance> particleSystemInstances = [];
    readonly ParticlePlayer defaultParticlePlayer = new();
    int particleSystemInstanceIndex;
    SceneObject? accessor;

    public ParticleSystemInstance CurrentInstance => particleSystemInstances[particleSystemInstanceIndex];

    /// <summary>
    /// With three instances the index runs 0, 1, 2, 0, so the fourth request takes the first
    /// instance again.
    /// </summary>
    public void SelectNextInstance() =>
        particleSystemInstanceIndex = (particleSystemInstanceIndex + 1) % particleSystemInstances.Count;

    public void ShowParticle(Vector2 screenPoint, ParticlePlayer player)
    {
        var (instance, system, renderer) = CurrentInstance;
        // Each setting is chosen separately: a player may override the scale and still get the
        // template's material.
        instance.Rect.Scale = (player.OverrideScale ? player : defaultParticlePlayer).Scale.AsVector2();
        renderer.Material = (player.OverrideMaterial ? player : defaultParticlePlayer).Material;
        system.MaxParticles = (player.OverrideMaxParticles ? player : defaultParticlePlayer).MaxParticles;
        instance.Rect.MoveToScreenPoint(screenPoint);
        // Switching it off first makes an instance that is still playing start anew.
        instance.SetActive(false);
        instance.SetActive(true);
        SelectNextInstance();
    }

    // This early, so that every player finds the canvas when it starts, whichever of them was made first.
    protected override void Created()
    {
        accessor = World.Spawn(new SceneObject(nameof(ParticleCanvasRootAccessor)));
        accessor.Add(new ParticleCanvasRootAccessor { ParticleCanvas = this });
        defaultParticlePlayer.ParticleCanvas = this;
        Owner.Add(defaultParticlePlayer).Populate(ParticleTemplate.Build());
        for (int i = 0; i < ParticleSystemInstanceCount; i++)
            particleSystemInstances.Add(ParticleSystemInstance.Of(Owner.Add(ParticleTemplate.Build().Inactive())));
    }

    /// <summary>
    /// The accessor stands on a root of its own, so it has to be removed separately.
    /// </summary>
    protected override void Destroyed() => accessor?.DestroyNow();
}

/// <summary>Stands on a root of the scene, where players anywhere can find the canvas.</summary>
public sealed class ParticleCanvasRootAccessor : Component
{
    public ParticleCanvas? ParticleCanvas { get; set; }
}
