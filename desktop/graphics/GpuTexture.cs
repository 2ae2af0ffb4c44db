using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>
/// A texture in the memory of the graphics card. Another thread begins to decode and shrink its file as soon as this is made.
/// </summary>
sealed unsafe class GpuTexture(Texture texture) : IDisposable
{
    readonly Task<List<Level>>? decoding = texture.File is { } file ? Task.Run(() => Decode(file)) : null;
    RenderTarget? target;
    uint name;
    int version = -1;

    ~GpuTexture() => Gl.Discard(Gl.DeleteTextures, name);

    public RenderTarget Target =>
        target ??= new(texture.Width, texture.Height, Gl.Rgba8, texture.HasDepths, stencil: texture.HasDepths);

    /// <summary>Makes an empty texture and leaves it bound.</summary>
    public static uint Create(bool mipmaps)
    {
        uint made = Gl.New(Gl.GenTextures);
        Gl.BindTexture(Gl.Texture2D, made);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, mipmaps ? Gl.Trilinear : Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.Clamp);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.Clamp);
        if (!mipmaps) Gl.TexParameteri(Gl.Texture2D, Gl.MaxLevel, 0);
        return made;
    }

    /// <summary>Binds it to the active unit.</summary>
    public void Bind()
    {
        if (name == 0 && !texture.IsRenderTarget) name = Create(texture.Mipmaps);
        Gl.BindTexture(Gl.Texture2D, texture.IsRenderTarget ? Target.Texture : name);
        if (texture.IsRenderTarget || version == texture.Version) return;
        if (decoding is null) UploadPainted();
        else if (version < 0) Upload(decoding.Result);
        version = texture.Version;
    }

    /// <summary>Cameras draw into targets upside down, so the top row comes first.</summary>
    public void Read(Span<byte> pixels)
    {
        if (target is null) return;
        target.Bind();
        fixed (byte* first = pixels) Gl.ReadPixels(0, 0, target.Width, target.Height, Gl.Rgba, Gl.Byte, first);
        RenderTarget.BindScreen();
    }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Gl.Discard(Gl.DeleteTextures, name);
        target?.Dispose();
    }

    /// <summary>The picture and its ever smaller copies; none if the file is damaged.</summary>
    static List<Level> Decode(string file)
    {
        try
        {
            var (width, height, pixels) = Png.Decode(File.ReadAllBytes(file));
            return LevelsOf(width, height, pixels);
        }
        catch (InvalidDataException) { return []; }
    }

    // A software renderer would take longer to shrink it, and on the window's thread.
    static List<Level> LevelsOf(int width, int height, ReadOnlySpan<byte> pixels)
    {
        List<Level> levels = [new(width, height, MemoryMarshal.Cast<byte, uint>(pixels).ToArray())];
        while (levels[^1].Pixels.Length > 1) levels.Add(levels[^1].Halved());
        return levels;
    }

    static void Upload(int level, int width, int height, void* pixels) =>
        Gl.TexImage2D(Gl.Texture2D, level, Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.Byte, pixels);

    void Upload(List<Level> levels)
    {
        if (levels is []) Log.Error($"The file content/assets/{texture.Name}.png is damaged: it can't be decoded.");
        foreach (var (index, level) in levels.Index())
            fixed (uint* pixels = level.Pixels) Upload(index, level.Width, level.Height, pixels);
        levels.Clear();
    }

    void UploadPainted()
    {
        if (texture.Mipmaps) Upload(LevelsOf(texture.Width, texture.Height, texture.Pixels));
        else fixed (byte* pixels = texture.Pixels) Upload(0, texture.Width, texture.Height, pixels);
    }

    sealed record Level(int Width, int Height, uint[] Pixels)
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public Level Halved()
        {
            int width = Math.Max(Width / 2, 1), height = Math.Max(Height / 2, 1);
            int right = Math.Min(Width - 1, 1), down = Math.Min(Height - 1, 1) * Width;
            var pixels = new uint[width * height];
            for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++)
                {
                    int at = y * Height / height * Width + x * Width / width;
                    pixels[y * width + x] = Mean(Pixels[at], Pixels[at + right], Pixels[at + down], Pixels[at + down + right]);
                }
            return new(width, height, pixels);
        }

        // Two channels at a time, each with a byte of room above it.
        static uint Mean(uint a, uint b, uint c, uint d) => Even(a, b, c, d) | Even(a >> 8, b >> 8, c >> 8, d >> 8) << 8;

        static uint Even(uint a, uint b, uint c, uint d)
        {
            const uint Channels = 0x00FF00FF, Rounding = 0x00020002;
            return ((a & Channels) + (b & Channels) + (c & Channels) + (d & Channels) + Rounding) >> 2 & Channels;
        }
    }
}
