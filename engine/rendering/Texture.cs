namespace Blueline.Engine;

/// <summary>A picture: a file, pixels made at run time, or what a camera sees. UV (0, 0) is its top left corner.</summary>
public sealed class Texture : IFileAsset<Texture>
{
    /// <summary>Shown more than so many times as large as it is, a picture looks blurred.</summary>
    public const float MostEnlargement = 1.25f;

    readonly Action<byte[]>? paint;
    bool knowsFiner;

    /// <summary>
    /// A picture made at run time. <paramref name="paint"/> runs when the pixels are first needed: never without a window.
    /// </summary>
    public Texture(string name, int width, int height, Action<byte[]>? paint = null)
    {
        Name = name;
        Width = width;
        Height = height;
        this.paint = paint;
    }

    public static string[] Extensions => [".png"];
    public static Texture White { get; } = new("White", 1, 1, pixels => Array.Fill(pixels, byte.MaxValue));

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }
    public Vector2 Size => new(Width, Height);

    /// <summary>The file, if the picture comes from one; it is decoded when it is first needed.</summary>
    public string? File { get; private init; }

    /// <summary>
    /// The same picture with twice the pixels a side, from "name.fine" beside its own file; few have one. It is looked for when it
    /// is first wanted, which it never is on a small screen.
    /// </summary>
    public Texture? Finer
    {
        get
        {
            if (!knowsFiner && File is not null) field = FindFiner(File);
            knowsFiner = true;
            return field;
        }
    }

    public bool IsRenderTarget { get; private init; }

    /// <summary>A render target needs depths for a scene to be drawn into it.</summary>
    public bool HasDepths { get; private init; }

    /// <summary>Whether smaller copies are kept for drawing from afar; leave it off for pixels that change often.</summary>
    public bool Mipmaps { get; init; } = true;
    public int Version { get; private set; }

    /// <summary>Red, green, blue and straight alpha, top row first. Call <see cref="Changed"/> after writing.</summary>
    public byte[] Pixels => field ??= Paint();

    /// <summary>A picture for <see cref="Camera.Target"/>.</summary>
    public static Texture RenderTarget(string name, int width, int height, bool depths = true) =>
        new(name, width, height) { IsRenderTarget = true, HasDepths = depths, Mipmaps = false };

    /// <summary>Checks the file and keeps no more than the size.</summary>
    public static Texture Read(string name, string path)
    {
        var (width, height) = Png.CheckedSize(System.IO.File.ReadAllBytes(path));
        return new(name, width, height) { File = path };
    }

    /// <summary>
    /// A picture from the bytes of a PNG or JPEG file, which may come from anywhere; none if they are no such thing, or if it is
    /// larger than wanted.
    /// </summary>
    public static Texture? FromPicture(string name, ReadOnlySpan<byte> file, int longestSide = Png.LongestSide)
    {
        try
        {
            var (width, height, pixels) = Jpeg.IsJpeg(file) ? Jpeg.Decode(file, longestSide) : Png.Decode(file, longestSide);
            return new(name, width, height, into => pixels.CopyTo(into, 0));
        }
        catch (InvalidDataException) { return null; }
    }

    public byte[] ToPng() => Png.Encode(Width, Height, ReadBack().Pixels);

    /// <summary>A copy whose pixels can be read and changed. Of a render target it has what was last drawn, or nothing.</summary>
    public Texture ReadBack()
    {
        var copy = new Texture(Name, Width, Height) { Mipmaps = Mipmaps };
        if (IsRenderTarget) GraphicsDevice.Current.Textures?.Read(this, copy.Pixels);
        else (File is null ? Pixels : Png.Decode(System.IO.File.ReadAllBytes(File)).Pixels).CopyTo(copy.Pixels, 0);
        return copy;
    }

    /// <summary>Frees its memory on the graphics card. It may be used again; a render target then begins empty.</summary>
    public void Release() => GraphicsDevice.Current.Textures?.Release(this);

    public void Changed() => Version++;
    public override string ToString() => Name;

    Texture? FindFiner(string file)
    {
        foreach (string ending in (ReadOnlySpan<string>)[".fine.png", ".fine.jpg"])
            if (Path.ChangeExtension(file, ending) is var finer && System.IO.File.Exists(finer))
                return new($"{Name}.fine", 2 * Width, 2 * Height) { File = finer };
        return null;
    }

    byte[] Paint()
    {
        if (File is not null || IsRenderTarget)
            throw new InvalidOperationException($"\"{Name}\" keeps no pixels: read it back first.");
        var pixels = new byte[Width * Height * 4];
        paint?.Invoke(pixels);
        return pixels;
    }
}
