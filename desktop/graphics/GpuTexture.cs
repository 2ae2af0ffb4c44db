using Image = Raylib_cs.Image;
using Raylib = Raylib_cs.Raylib;

namespace Blueline.Desktop;

/// <summary>
/// A texture in the memory of the graphics card. A file begins to be decoded on another thread as soon as this is made.
/// </summary>
sealed unsafe class GpuTexture(Texture texture)
{
    readonly Task<Image>? decoding = texture.File is { } file ? Task.Run(() => Decode(file)) : null;
    uint name;
    int version = -1;

    ~GpuTexture() => Gl.Discard(Gl.DeleteTextures, name);

    public RenderTarget Target => field ??= new(texture.Width, texture.Height, Gl.Rgba8, depth: true);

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
        if (decoding is null)
            fixed (byte* pixels = texture.Pixels) Upload(texture.Width, texture.Height, pixels);
        else if (version < 0)
            Upload(decoding.Result);
        version = texture.Version;
    }

    static Image Decode(string file)
    {
        var image = Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(file));
        Raylib.ImageFormat(ref image, Raylib_cs.PixelFormat.UncompressedR8G8B8A8);
        return image;
    }

    void Upload(Image image)
    {
        if (image.Data is null) Log.Error($"The file content/assets/{texture.Name}.png is damaged: it can't be decoded.");
        else Upload(image.Width, image.Height, image.Data);
        Raylib.UnloadImage(image);
    }

    void Upload(int width, int height, void* pixels)
    {
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.Byte, pixels);
        if (texture.Mipmaps) Gl.GenerateMipmap(Gl.Texture2D);
    }
}
