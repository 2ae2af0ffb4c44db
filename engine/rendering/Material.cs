namespace Blueline.Engine;

/// <summary>
/// The look of a surface: a shader of desktop/shaders by name, and its properties. "Lit" and "Unlit" multiply "_MainTex", "_Tint"
/// and the vertex colour. A property that is not set has the value that the shader gives it; a texture that is not set is white.
/// </summary>
public sealed class Material(string shader = "Lit") : Properties
{
    /// <summary>What is blended at this order or a lower one lies on the ground, and covers no character.</summary>
    public const int DecalOrder = -10;

    /// <summary>Of the opaque ground, whose many pixels are filled while the rest of the picture is worked out.</summary>
    public const int GroundOrder = -1;

    const string GroundShadowShader = "GroundShadow";

    public string Name = shader;
    public string Shader = shader;
    public Blend Blend;
    public bool TwoSided;

    /// <summary>Its picture's alpha cuts it out. Where a pixel has several samples, the edge covers some of them.</summary>
    public bool CutOut;

    /// <summary>Its textures repeat outside 0 to 1, instead of holding their edge.</summary>
    public bool Tiled;

    /// <summary>Off for what is to be seen through everything in front of it.</summary>
    public bool DepthTest = true;

    /// <summary>Among the opaque and among the blended, lower numbers are drawn first; equal ones by distance.</summary>
    public int Order;

    public Texture? MainTexture { get => GetTexture("_MainTex"); set => Set("_MainTex", value); }
    public Color Tint { get => TryGet("_Tint", out var tint) ? Color.From(tint) : Color.White; set => Set("_Tint", value); }

    public bool IsGroundShadow => Shader == GroundShadowShader;

    public Vector2 MainTextureOffset
    {
        get => new(GetVector("_MainTex_ST").Z, GetVector("_MainTex_ST").W);
        set
        {
            var mapping = TryGet("_MainTex_ST", out var present) ? present : Vector4.One;
            Set("_MainTex_ST", mapping with { Z = value.X, W = value.Y });
        }
    }

    /// <summary>Draws a renderer's mesh once more, pressed flat on the ground along the key light.</summary>
    public static Material GroundShadow() => new(GroundShadowShader) { Blend = Blend.Alpha, DepthTest = false };

    /// <summary>For particles, trails and glows: unlit, blended and seen from both sides.</summary>
    public static Material Effect(Texture? texture = null, Blend blend = Blend.Alpha) =>
        new("Unlit") { MainTexture = texture, Blend = blend, TwoSided = true };

    /// <summary>For rings, markers and shadows that lie on the ground, under all other blended things.</summary>
    public static Material Decal(Texture? texture, Color tint) =>
        new("Unlit") { MainTexture = texture, Tint = tint, Blend = Blend.Alpha, TwoSided = true, Order = DecalOrder };

    public Material With(string name, float value) { Set(name, value); return this; }
    public Material With(string name, Vector4 value) { Set(name, value); return this; }
    public Material With(string name, Color value) { Set(name, value); return this; }
    public Material With(string name, Texture? texture) { Set(name, texture); return this; }

    public Material Copy()
    {
        var copy = new Material(Shader)
        {
            Name = Name, Blend = Blend, TwoSided = TwoSided, CutOut = CutOut, Tiled = Tiled, DepthTest = DepthTest,
            Order = Order,
        };
        copy.CopyFrom(this);
        return copy;
    }
}

/// <summary>How a surface is laid over what is behind it.</summary>
public enum Blend { Opaque, Alpha, Additive, Multiply }
