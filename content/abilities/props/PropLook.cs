namespace Blueline.Content;

/// <summary>The models of art/abilities, and the three materials that a rink prop needs.</summary>
/// <param name="Picture">In Textures/Abilities; most props have their colours in the vertices instead.</param>
sealed record PropLook(string? Picture = null)
{
    public static readonly PropLook Plain = new();

    public Material Opaque => new("Prop")
    {
        MainTexture = Picture is null ? null : Assets.RequireFile<Texture>("Textures/Abilities/" + Picture),
    };

    public Material Transparent
    {
        get
        {
            var material = Opaque;
            material.Blend = Blend.Alpha;
            return material;
        }
    }

    public Material Reflection => Opaque.With(RinkUberShaderObject.ReflectProperty, Vector4.UnitY);

    /// <summary>The file of a model, which also holds its clips.</summary>
    public static string File(string name) => "Models/Abilities/" + name;

    /// <summary>A copy of a model that throws a shadow and is outlined like the characters.</summary>
    public SceneObject Model(string name)
    {
        var material = Opaque;
        var model = Assets.RequireFile<Model>(File(name)).Instantiate(_ => material);
        foreach (var renderer in model.AllBelow<Renderer>())
        {
            renderer.CastsShadow = true;
            renderer.Outlined = true;
        }
        return model;
    }
}
