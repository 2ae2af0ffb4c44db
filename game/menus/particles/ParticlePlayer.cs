namespace ZazovaZido;

/// <summary>Asks the particle canvas for a burst in the middle of its box, with the canvas's settings or its own.</summary>
public sealed class ParticlePlayer : Component
{
    /// <summary>Is looked for at the start if none is given.</summary>
    public ParticleCanvas? ParticleCanvas;

    /// <summary>A box for the burst, in place of its own.</summary>
    public SceneObject? AlternativeLocation;
    public bool PlayOnEnable;

    public bool OverrideScale;
    public Vector3 Scale;
    public bool OverrideMaterial;
    public Material? Material;
    public bool OverrideMaxParticles;
    public int MaxParticles;

    UiRect RectTransform => field ??= (AlternativeLocation ?? Owner).Rect;

    /// <summary>Takes over the settings of a burst.</summary>
    public void Populate(SceneObject template)
    {
        var burst = ParticleCanvas.ParticleSystemInstance.Of(template);
        Material = burst.Renderer.Material;
        Scale = new(template.Rect.Scale, 1);
        MaxParticles = burst.System.MaxParticles;
    }

    public void OnShowParticleTrigger()
    {
        if (ParticleCanvas.Exists()) ParticleCanvas.ShowParticle(RectTransform.GetRectTransformWorldPoint(), this);
        else Log.Warning($"The particle canvas of {Owner.Path} is not set yet.");
    }

    protected override void Started()
    {
        ParticleCanvas ??= FindCanvas();
        if (ParticleCanvas is null) Log.Error("SetupParticleCanvasAccess failed!");
    }

    protected override void WhenEnabled()
    {
        if (PlayOnEnable) OnShowParticleTrigger();
    }

    static ParticleCanvas? FindCanvas()
    {
        foreach (var root in World.ActiveScene.Roots)
            if (root.Get<ParticleCanvasRootAccessor>() is { } accessor) return accessor.ParticleCanvas;
        Log.Error("Couldn't find ParticleController in root game objects!");
        return null;
    }
}
