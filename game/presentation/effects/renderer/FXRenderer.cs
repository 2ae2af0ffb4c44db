namespace ZazovaZido;

/// <summary>While it is enabled, some objects are drawn with an animated material: once more, or in place of their own.</summary>
public sealed class FXRenderer : Component
{
    public enum Mode { Additive, Replacement, PreGeometry }
    public enum Loop { NoLoop, Loop, PingPong }
    public enum EndOfLifeAction { Destroy, Disable }

    /// <summary>The tracks by the name of the shader property that each one sets.</summary>
    public sealed class TrackDictionary : Dictionary<string, FXParameterTrack>;

    public SceneObject?[] Objects = [];

    /// <summary>It is replaced by a copy of its own when the component is created.</summary>
    public required Material EffectMaterial;
    public Mode EffectMode;
    public int LayerMask = ~0;

    /// <summary>For the extra draws; without one it is the main camera.</summary>
    public Camera? Camera;
    public TrackDictionary ParameterTracks = [];

    /// <summary>The seconds in which the tracks run from 0 to 1.</summary>
    public float Duration = 1;
    public Loop LoopMode = Loop.Loop;

    /// <summary>Seconds; infinity, NaN and 0 mean for ever.</summary>
    public float TimeToLive = float.PositiveInfinity;
    public EndOfLifeAction EndLifeAction;

    float startTime;
    FXRendererState? state;

    float TrackTime
    {
        get
        {
            float time = (Time.Now - startTime) / Duration;
            return LoopMode switch
            {
                Loop.PingPong => Maths.PingPong(time, 1),
                Loop.Loop => time % 1,
                _ => time,
            };
        }
    }

    /// <summary>Makes an effect from its template. It hangs below the first object, and so never outlives it.</summary>
    public static FXRenderer InstantiateEffect(Template template, Camera? camera, params SceneObject?[] objects)
    {
        var effect = Build(template, objects);
        effect.Camera = camera;
        World.Spawn(effect.Owner, objects.FirstOrDefault());
        return effect;
    }

    /// <summary>Call it when renderers below the objects have been shown, hidden, added or removed.</summary>
    public void Rebuild()
    {
        if (ActiveAndEnabled) state?.Rebuild();
    }

    public float GetCurrentFloatValue(string key) => GetCurrentVectorValue(key).X;
    public Color GetCurrentColorValue(string key) => Color.From(GetCurrentVectorValue(key));
    public Vector4 GetCurrentVectorValue(string key) =>
        ParameterTracks.ContainsKey(key) ? EffectMaterial.GetVector(key) : default;

    public Vector2 GetCurrentTextureSTValue(string key)
    {
        if (!ParameterTracks.ContainsKey(key)) return default;
        var mapping = EffectMaterial.GetVector(FXParameterTrack.MappingOf(key));
        return new(mapping.Z, mapping.W);
    }

    /// <summary>Only solid meshes take part: rings, glass and particles would turn into glowing squares.</summary>
    internal void Collect(List<Renderer> found, bool includeInactive = false)
    {
        found.Clear();
        foreach (var thing in Objects)
            if (thing is not null) CollectBelow(thing, found, includeInactive);
    }

    protected override void Created()
    {
        EffectMaterial = EffectMaterial.Copy();
        EffectMaterial.Name = Instanced(EffectMaterial.Name);
    }

    protected override void Rehearse()
    {
        List<Renderer> renderers = [];
        Collect(renderers, includeInactive: true);
        foreach (var renderer in renderers) renderer.Foresee(EffectMaterial, instead: EffectMode == Mode.Replacement);
    }

    protected override void WhenEnabled()
    {
        startTime = Time.Now;
        state ??= CreateState();
        state.Start();
        if (float.IsFinite(TimeToLive) && TimeToLive != 0) Run(LiveOut());
        UpdateParameters();
    }

    // Whoever made it has had until now to give it its objects and tracks.
    protected override void Started()
    {
        WhenDisabled();
        WhenEnabled();
    }

    protected override void Step() => UpdateParameters();

    protected override void WhenDisabled()
    {
        StopRoutines();
        state?.End();
    }

    static string Instanced(string name) => $"{name} (instanced)";

    static FXRenderer Build(Template template, SceneObject?[] objects)
    {
        var thing = template.Build();
        var effect = thing.Get<FXRenderer>() ?? throw new ContentException($"The template \"{thing.Name}\" has no FXRenderer.");
        thing.Name = Instanced(thing.Name);
        effect.Objects = objects;
        return effect;
    }

    FXRendererState CreateState() => EffectMode switch
    {
        Mode.Replacement => new FXRendererReplacementState(this),
        Mode.PreGeometry => new FXRendererPreGeometryState(this),
        _ => new FXRendererAdditiveState(this),
    };

    void CollectBelow(SceneObject thing, List<Renderer> found, bool includeInactive)
    {
        if ((LayerMask & 1 << thing.Layer) != 0)
            for (int i = 0; i < thing.Components.Count; i++)
                if (thing.Components[i] is MeshRenderer { SharedMaterials: [{ Blend: Blend.Opaque }, ..] } solid)
                    found.Add(solid);
        for (int i = 0; i < thing.Children.Count; i++)
            if (includeInactive || thing.Children[i].ActiveSelf) CollectBelow(thing.Children[i], found, includeInactive);
    }

    void UpdateParameters()
    {
        float time = TrackTime;
        foreach (var (property, track) in ParameterTracks)
            if (track.Active) track.Apply(EffectMaterial, property, time);
    }

    IEnumerator<Wait> LiveOut()
    {
        yield return Wait.Seconds(TimeToLive);
        if (EndLifeAction == EndOfLifeAction.Disable) Owner.SetActive(false);
        else Owner.DestroyNow();
    }
}
