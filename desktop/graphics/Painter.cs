using System.Runtime.CompilerServices;

namespace Blueline.Desktop;

/// <summary>
/// Draws meshes with materials, and keeps what the graphics card needs for that for as long as the originals live.
/// </summary>
sealed unsafe class Painter
{
    /// <summary>The units above those of any material, for what passes hand on to one another.</summary>
    public const uint GroundUnit = 6, ShadowUnit = 7, SourceUnit = 8, BloomUnit = 9, DepthsUnit = 10;

    /// <summary>As many as Common.glsl has room for.</summary>
    const int MostBones = 64;

    static readonly Light UsualLight = new();
    static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    readonly ConditionalWeakTable<object, GpuMesh> meshes = [];
    readonly Dictionary<(string, Variant), Shader> shaders = [];
    readonly Vector4[] boneRows = new Vector4[MostBones * 3];
    readonly StencilTest stencil = new();
    View view;
    int viewNumber, rehearsedFrom;
    Rehearsal? rehearsal;

    /// <summary>Triangles that were drawn and pixels of new textures since these were last reset.</summary>
    public int Triangles, NewPixels;

    public TextureMemory Textures { get; } = new();
    public Samplers Samplers { get; } = new();

    /// <summary>There is no graphics card: a software renderer draws.</summary>
    public bool IsSoftwareRenderer { get; } = SoftwareRenderers.Any(Gl.Text(Gl.RendererName).Contains);

    public static void Clear(Color color)
    {
        Gl.DepthMask(1);
        Gl.StencilMask(byte.MaxValue);
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(Gl.ColorBit | Gl.DepthBit | Gl.StencilBit);
    }

    public static void Provide(uint unit, RenderTarget? picture)
    {
        Gl.ActiveTexture(Gl.Texture0 + unit);
        Gl.BindTexture(Gl.Texture2D, picture?.Texture ?? 0);
        Gl.ActiveTexture(Gl.Texture0);
    }

    public GpuTexture this[Texture texture] => Textures[texture];

    /// <summary>Lets a new scene's files be decoded side by side, and not one by one as they come into view.</summary>
    public void Foresee(Material material)
    {
        foreach (var texture in material.Textures) Textures.Prepare(texture);
    }

    /// <summary>What is drawn from now on is seen like this.</summary>
    public void Begin(in View next)
    {
        view = next;
        viewNumber++;
        Gl.FrontFace(view.Flipped ? Gl.CounterClockwise : Gl.Clockwise);
    }

    public Shader ShaderOf(string name, Variant variant)
    {
        if (!shaders.TryGetValue((name, variant), out var shader))
        {
            shader = new(name, variant);
            shaders[(name, variant)] = shader;
            shader.SetUnit("Ground", GroundUnit);
            shader.SetUnit("ShadowMap", ShadowUnit);
            shader.SetUnit("Source", SourceUnit);
            shader.SetUnit("Bloom", BloomUnit);
            shader.SetUnit("Depths", DepthsUnit);
        }
        return shader;
    }

    /// <summary>Until it is called without one, renderers are drawn only as far as the rehearsal takes them.</summary>
    public void Rehearse(Rehearsal? next)
    {
        rehearsal = next;
        rehearsedFrom = viewNumber;
    }

    /// <summary>Draws one part of a renderer's mesh.</summary>
    public void Draw(Renderer renderer, Mesh mesh, int slot, Material material)
    {
        if (rehearsal?.Takes((viewNumber - rehearsedFrom, renderer, slot, material)) == false) return;
        var instances = renderer as InstancedRenderer;
        var variant = renderer is SkinnedMeshRenderer ? Variant.Skinned : instances is null ? Variant.None : Variant.Instanced;
        var shader = Use(material, renderer.OverridesIfAny(slot), variant);
        if (renderer is SkinnedMeshRenderer skin) shader.Set("Bones", RowsOf(skin));
        else shader.Set("Model", renderer.Placement);
        var (start, count) = mesh.Part(slot);

        // Particles and ribbons have no mesh while they are empty, so a rehearsal readies buffers that belong to the renderer.
        object owner = renderer is MeshRenderer and not InstancedRenderer ? mesh : renderer;
        meshes.GetValue(owner, static _ => new()).Draw(mesh, start, count, instances);
        Triangles += count / 3 * (instances?.Instances.Length ?? 1);
    }

    /// <summary>Draws a range of the indices of a mesh that needs no placing.</summary>
    public void Draw(Mesh mesh, int start, int count, Material material, Properties? overrides = null)
    {
        Use(material, overrides, Variant.None).Set("Model", Matrix4x4.Identity);
        meshes.GetValue(mesh, static _ => new()).Draw(mesh, start, count);
        Triangles += count / 3;
    }

    /// <summary>Runs a material over a whole target, or the screen.</summary>
    public void Fill(RenderTarget? target, Material material, RenderTarget source)
    {
        if (target is null) RenderTarget.BindScreen();
        else target.Bind();
        Provide(SourceUnit, source);
        Begin(new(Matrix4x4.CreateScale(2, 2, 1), target?.Size ?? World.Current.ScreenSize));
        Draw(Mesh.Quad, 0, 6, material);
    }

    static void SetBlending(Material material)
    {
        Gl.Switch(Gl.Culling, !material.TwoSided);
        Gl.Switch(Gl.DepthTest, material.DepthTest);
        Gl.Switch(Gl.Blending, material.Blend != Blend.Opaque);
        Gl.Switch(Gl.AlphaToCoverage, material.CutOut);
        Gl.DepthMask((byte)(material.Blend == Blend.Opaque ? 1 : 0));
        if (material.Blend == Blend.Alpha)
            Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        if (material.Blend == Blend.Additive) Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.One, Gl.Zero, Gl.One);
        if (material.Blend == Blend.Multiply) Gl.BlendFuncSeparate(Gl.TargetColor, Gl.Zero, Gl.Zero, Gl.One);
    }

    Shader Use(Material material, Properties? overrides, Variant variant)
    {
        var shader = ShaderOf(material.Shader, variant | view.Variant | (material.Blend == Blend.Opaque ? 0 : Variant.Blended));
        shader.Use();
        if (shader.ViewNumber != viewNumber) TellView(shader);
        SetBlending(material);
        stencil.Follow(material);
        foreach (var uniform in shader.Values)
            uniform.Set(overrides?.TryGet(uniform.Name, out var own) == true ? own
                : material.TryGet(uniform.Name, out var shared) ? shared : uniform.Usual);
        for (int unit = 0; unit < shader.Textures.Count; unit++)
        {
            var (name, shrinks) = shader.Textures[unit];
            Gl.ActiveTexture(Gl.Texture0 + (uint)unit);
            var texture = overrides?.GetTexture(name) ?? material.GetTexture(name) ?? Texture.White;
            var copy = this[texture];
            if (copy.IsNew) NewPixels += texture.Width * texture.Height;
            copy.Bind();
            Gl.BindSampler((uint)unit, Samplers.For(material.Tiled, shrinks));
        }
        return shader;
    }

    void TellView(Shader shader)
    {
        var light = view.Light ?? UsualLight;
        shader.ViewNumber = viewNumber;
        shader.Set("ViewProjection", view.ViewProjection);
        shader.Set("ToShadowMap", view.ToShadowMap);
        shader.Set("Eye", view.Eye.AsVector4());
        shader.Set("PixelStep", (Vector2.One / view.PixelSize).AsVector4());
        shader.Set("Time", new Vector4(Time.Now));
        shader.Set("ToLight", view.ToLight.AsVector4());
        shader.Set("KeyLight", light.Color.ToVector() * light.Intensity);
        shader.Set("Dimmer", new Vector4(MathF.Min(light.Intensity, 1)));
        shader.Set("AmbientAbove", light.AmbientAbove.ToVector());
        shader.Set("AmbientBelow", light.AmbientBelow.ToVector());
        shader.Set("RimLight", light.Rim.ToVector());
    }

    ReadOnlySpan<Vector4> RowsOf(SkinnedMeshRenderer skin)
    {
        if (skin.Bones.Length > MostBones) throw new ContentException($"{skin} has more than {MostBones} bones.");
        for (int bone = 0; bone < skin.Bones.Length; bone++)
        {
            var rows = Matrix4x4.Transpose(skin.BoneMatrix(bone));
            boneRows[bone * 3] = rows.X;
            boneRows[bone * 3 + 1] = rows.Y;
            boneRows[bone * 3 + 2] = rows.Z;
        }
        return boneRows.AsSpan(0, skin.Bones.Length * 3);
    }
}
