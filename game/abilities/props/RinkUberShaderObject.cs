namespace ZazovaZido;

/// <summary>A prop that an ability puts on the rink: hidden until it is needed, and able to fade on its own.</summary>
public class RinkUberShaderObject : Component, IFading
{
    public const string AlphaProperty = "_Alpha", ReflectProperty = "_ReflectOption";
    const string ColorProperty = "_MainColor";
    const float AlphaOverPuck = 0.5f;

    public required Material UberShaderOpaque, UberShaderAlpha;

    /// <summary>Draws its mirror image in the ice; without one it has none.</summary>
    public Material? Reflect;
    public bool FadeWhenPuckObscured;

    /// <summary>The renderers on these keep their own materials.</summary>
    public List<SceneObject> ExcludeObjects = [];

    readonly List<Renderer> renderers = [];
    readonly Material shadow = Material.GroundShadow();
    Material opaque = null!, transparent = null!;
    Material? reflect;
    Vector4 reflectOption;
    float desiredAlpha;
    bool renderModeAlpha;

    public Match? Match { get; set; }

    /// <summary>Its width along the world's x as it was built.</summary>
    public float MaximumHorizontalExtent { get; private set; }

    /// <summary>The alpha that is shown: half the desired one while it hides the puck.</summary>
    public float AdjustedAlpha { get; private set; }
    public bool ReflectionEnabled => Reflect is not null;

    public bool PuckObscured => Match is not null && Hides(Match.Puck.Position);

    float IFading.Alpha => desiredAlpha;

    /// <summary>The share of the desired alpha that is left so that more important things are seen through it.</summary>
    protected virtual float Veil => FadeWhenPuckObscured && PuckObscured ? AlphaOverPuck : 1;

    public virtual void SetDesiredAlpha(float alpha)
    {
        desiredAlpha = alpha;
        alpha *= Veil;
        if (alpha == AdjustedAlpha) return;

        AdjustedAlpha = alpha;
        SetRenderMode(alpha != 1);
        transparent.Set(ColorProperty, Color.White with { A = alpha });
        shadow.Set(AlphaProperty, alpha);
        reflectOption.Y = alpha;
        reflect?.Set(ReflectProperty, reflectOption);
    }

    void IFading.SetAlpha(float alpha) => SetDesiredAlpha(alpha);

    public void SetRenderMode(bool alpha)
    {
        if (alpha == renderModeAlpha) return;
        renderModeAlpha = alpha;
        SetMaterialZero(alpha ? transparent : opaque);
    }

    public void SetMaterialZero(Material material)
    {
        foreach (var renderer in renderers) renderer.SharedMaterials[0] = material;
    }

    protected override void Created()
    {
        Owner.SetActive(false);
        renderers.AddRange(Owner.AllBelow<MeshRenderer>().Where(renderer => !ExcludeObjects.Contains(renderer.Owner)));
        opaque = UberShaderOpaque.Copy();
        transparent = UberShaderAlpha.Copy();
        reflect = Reflect?.Copy();
        reflectOption = reflect?.GetVector(ReflectProperty) ?? default;
        foreach (var renderer in renderers) Dress(renderer);
        SetDesiredAlpha(1);

        if (renderers is []) Log.Error("Error couldn't calculate - does this contain MeshRenderers?");
        else MaximumHorizontalExtent = MeasureWidth();
    }

    protected override void WhenEnabled()
    {
        SetRenderMode(false);
        SetDesiredAlpha(1);
    }

    protected override void Step() => SetDesiredAlpha(desiredAlpha);

    /// <summary>Whether it stands between the camera and this place.</summary>
    protected bool Hides(Vector3 place)
    {
        if (Match?.Stadium.camera is not { } camera) return false;
        var way = Owner.Position - place;
        return Maths.Sign(Owner.Position.Z - camera.Owner.Position.Z) != Maths.Sign(way.Z)
            && MathF.Abs(way.X) < MaximumHorizontalExtent;
    }

    float MeasureWidth() => renderers.Max(part => part.WorldBounds.Max.X) - renderers.Min(part => part.WorldBounds.Min.X);

    void Dress(Renderer renderer)
    {
        renderer.SharedMaterials = renderer.CastsShadow ? [opaque, shadow] : [opaque];
        renderer.Reflected = ReflectionEnabled;
        renderer.Reflection = reflect;
        renderer.Foresee(transparent, instead: true);
    }
}
