using System.Buffers;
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
    int version = -1, rowsInAdvance;

    ~GpuTexture() => Gl.Discard(Gl.DeleteTextures, name);

    public bool IsDecoded => decoding?.IsCompleted != false;

    /// <summary>It has yet to be uploaded for the first time.</summary>
    public bool IsNew => version < 0 && !texture.IsRenderTarget;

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

    /// <summary>
    /// Uploads so many pixels of a decoded file, for one that is too large for a single frame. True once it is all there; a damaged
    /// file never gets there.
    /// </summary>
    public bool UploadInAdvance(int pixels)
    {
        if (decoding?.Result is not [var whole, ..]) return false;
        if (name == 0)
        {
            name = Create(texture.Mipmaps);
            Upload(0, whole.Width, whole.Height, null);
        }
        Gl.BindTexture(Gl.Texture2D, name);
        int rows = Math.Min(pixels / whole.Width, whole.Height - rowsInAdvance);
        fixed (uint* first = &whole.Pixels[rowsInAdvance * whole.Width])
            Gl.TexSubImage2D(Gl.Texture2D, 0, 0, rowsInAdvance, whole.Width, rows, Gl.Rgba, Gl.Byte, first);
        rowsInAdvance += rows;
        if (rowsInAdvance < whole.Height) return false;

        // Drawing would count it as new once more, and put off the ordinary pictures for it.
        Bind();
        return true;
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
            byte[] packed = File.ReadAllBytes(file);
            var (width, height, pixels) = Jpeg.IsJpeg(packed)
                ? Jpeg.Decode(packed, Png.LongestSide)
                : Png.Decode(packed, wasChecked: true);
            List<Level> levels = [new(width, height, MemoryMarshal.Cast<byte, uint>(pixels).ToArray())];

            // A software renderer would take longer to shrink it, and on the window's thread.
            while (levels[^1].Pixels.Length > 1) levels.Add(levels[^1].Halved());
            return levels;
        }
        catch (InvalidDataException) { return []; }
    }

    static void Upload(int level, int width, int height, void* pixels) =>
        Gl.TexImage2D(Gl.Texture2D, level, Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.Byte, pixels);

    void Upload(List<Level> levels)
    {
        if (levels is [])
            Log.Error($"The file content/assets/{texture.Name}{Path.GetExtension(texture.File)} is damaged: it can't be decoded.");
        foreach (var (index, level) in levels.Index())
        {
            if (index == 0 && rowsInAdvance == level.Height) continue;
            fixed (uint* pixels = level.Pixels) Upload(index, level.Width, level.Height, pixels);
        }
        levels.Clear();
    }

    // Fresh memory costs more time than the shrinking, so that takes turns in two buffers.
    void UploadPainted()
    {
        int width = texture.Width, height = texture.Height;
        fixed (byte* pixels = texture.Pixels) Upload(0, width, height, pixels);
        if (!texture.Mipmaps) return;

        var pool = ArrayPool<uint>.Shared;
        uint[] spare = pool.Rent(Half(width) * Half(height)), next = pool.Rent(spare.Length);
        ReadOnlySpan<uint> larger = MemoryMarshal.Cast<byte, uint>(texture.Pixels);
        for (int level = 1; width > 1 || height > 1; level++)
        {
            Halve(larger, width, height, next);
            (width, height) = (Half(width), Half(height));
            fixed (uint* pixels = next) Upload(level, width, height, pixels);
            larger = next;
            (spare, next) = (next, spare);
        }
        pool.Return(spare);
        pool.Return(next);
    }

    static int Half(int side) => Math.Max(side / 2, 1);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Halve(ReadOnlySpan<uint> from, int fromWidth, int fromHeight, Span<uint> into)
    {
        int width = Half(fromWidth), height = Half(fromHeight);
        int right = Math.Min(fromWidth - 1, 1), down = Math.Min(fromHeight - 1, 1) * fromWidth;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int at = y * fromHeight / height * fromWidth + x * fromWidth / width;
                into[y * width + x] = Mean(from[at], from[at + right], from[at + down], from[at + down + right]);
            }
    }

    // Two channels at a time, each with a byte of room above it.
    static uint Mean(uint a, uint b, uint c, uint d) => Even(a, b, c, d) | Even(a >> 8, b >> 8, c >> 8, d >> 8) << 8;

    static uint Even(uint a, uint b, uint c, uint d)
    {
        const uint Channels = 0x00FF00FF, Rounding = 0x00020002;
        return ((a & Channels) + (b & Channels) + (c & Channels) + (d & Channels) + Rounding) >> 2 & Channels;
    }

    sealed record Level(int Width, int Height, uint[] Pixels)
    {
        public Level Halved()
        {
            var half = new Level(Half(Width), Half(Height), new uint[Half(Width) * Half(Height)]);
            Halve(Pixels, Width, Height, half.Pixels);
            return half;
        }
    }
}
