namespace Blueline.Engine;

/// <summary>What the window knows of whoever draws, and how finely the game wants it to draw.</summary>
public sealed class GraphicsDevice
{
    public const int PlainDetail = 200, RichDetail = 600;

    const string FillsScreenKey = "fillsScreen";

    public static GraphicsDevice Current => World.Shared<GraphicsDevice>();

    public string? Name, Vendor;

    /// <summary>The OpenGL version times ten.</summary>
    public int ShaderLevel;

    /// <summary>
    /// The measured speed of drawing for this screen: from 30,000 on it is enough for the rich picture; 0 without a window.
    /// </summary>
    public int Benchmark;

    /// <summary>None without a window.</summary>
    public ITextureMemory? Textures;

    /// <summary>Draws what a camera sees into its target at once, outside the order of a frame. None without a window.</summary>
    public Action<Camera>? DrawNow;

    public bool SupportsInstancing = true;
    public Anisotropy Anisotropy;

    /// <summary>Samples a pixel; 0 is no multisampling.</summary>
    public int Samples;

    public int ShaderDetail = PlainDetail;
    public int TargetFrameRate = 60;

    /// <summary>At 1 a picture waits for the screen, at 0 it does not.</summary>
    public int VSyncCount = 1;

    /// <summary>The window covers its screen. The next start remembers it.</summary>
    public bool FillsScreen
    {
        get => Preferences.GetInt(FillsScreenKey) == 1;
        set
        {
            Preferences.SetInt(FillsScreenKey, value ? 1 : 0);
            Preferences.Flush();
        }
    }

    /// <summary>The share of its usual width and height at which a scene is drawn: below 1 where frames would be late.</summary>
    public float SceneScale = 1;

    /// <summary>Above 1 the finer levels of detail are kept further away.</summary>
    public float LodBias = 1;

    /// <summary>The levels of detail before this one are never drawn.</summary>
    public int FinestLodLevel;

    /// <summary>
    /// The next pictures are to ready the shaders, meshes and textures of all that exists, active or not. It ends when they have.
    /// </summary>
    public bool RehearsalWanted;

    /// <summary>A rehearsal will follow, so nothing needs to be drawn before it that can't be seen.</summary>
    public bool RehearsalAhead;

    public bool IsRich => ShaderDetail >= RichDetail;

    /// <summary>The plain picture has no time to hand its depths to image effects.</summary>
    public bool HasDepthTextures => IsRich;
}

/// <summary>Which textures are kept sharp at a glancing angle.</summary>
public enum Anisotropy { Off, WhereAsked, Everywhere }
