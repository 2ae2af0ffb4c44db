namespace Blueline.Engine;

/// <summary>What the window knows of whoever draws, and how finely the game wants it to draw.</summary>
public sealed class GraphicsDevice
{
    const int RichDetail = 600;

    public static GraphicsDevice Current => World.Shared<GraphicsDevice>();

    public string? Name, Vendor;

    /// <summary>The OpenGL version times ten.</summary>
    public int ShaderLevel;

    /// <summary>The measured speed of drawing: from 30,000 on it is enough for the rich picture; 0 without a window.</summary>
    public int Benchmark;

    /// <summary>None without a window.</summary>
    public ITextureMemory? Textures;

    /// <summary>Draws what a camera sees into its target at once, outside the order of a frame. None without a window.</summary>
    public Action<Camera>? DrawNow;

    public bool SupportsInstancing = true;
    public Anisotropy Anisotropy;

    /// <summary>Samples a pixel; 0 is no multisampling.</summary>
    public int Samples;

    /// <summary>200 is the plain picture, 600 the rich one.</summary>
    public int ShaderDetail = 200;
    public int TargetFrameRate = 60;

    /// <summary>The next picture is to ready the shaders, meshes and textures of all that exists, active or not.</summary>
    public bool RehearsalWanted;

    public bool IsRich => ShaderDetail >= RichDetail;

    /// <summary>The plain picture has no time to hand its depths to image effects.</summary>
    public bool HasDepthTextures => IsRich;
}
