using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>
/// The calls and numbers of OpenGL 3.3 that the game uses. Nothing here may be touched before the window is open.
/// </summary>
static unsafe partial class Gl
{
    public const uint DepthTest = 0x0B71, Culling = 0x0B44, Blending = 0x0BE2, Front = 0x0404, Back = 0x0405;
    public const uint AlphaToCoverage = 0x809E, MostSamples = 0x8D57;
    public const uint ScissorTest = 0x0C11, StencilTest = 0x0B90, StencilBit = 0x0400;
    public const uint Depth24Stencil8 = 0x88F0, DepthStencilPlace = 0x821A;
    public const uint Clockwise = 0x0900, CounterClockwise = 0x0901, ColorBit = 0x4000, DepthBit = 0x0100;
    public const uint Zero = 0, One = 1, SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303, TargetColor = 0x0306;
    public const uint Add = 0x8006, Min = 0x8007, Triangles = 4, Vendor = 0x1F00, RendererName = 0x1F01;
    public const uint Byte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406, Vec2 = 0x8B50, Vec3 = 0x8B51, Sampler2D = 0x8B5E;
    public const uint Texture2D = 0x0DE1, Texture0 = 0x84C0, Rgba = 0x1908, Rgba8 = 0x8058, Rgba16F = 0x881A;
    public const uint Depth = 0x1902, Depth24 = 0x81A6, CompareMode = 0x884C, CompareToTexture = 0x884E;
    public const uint MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, MaxLevel = 0x813D, Anisotropy = 0x84FE;
    public const uint Nearest = 0x2600, Linear = 0x2601, NearestMipmap = 0x2701, Trilinear = 0x2703, Repeat = 0x2901,
        Clamp = 0x812F;
    public const uint Framebuffer = 0x8D40, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41, ColorPlace = 0x8CE0,
        DepthPlace = 0x8D00;
    public const uint TimeElapsed = 0x88BF, Result = 0x8866, ResultAvailable = 0x8867;
    public const uint VertexBuffer = 0x8892, IndexBuffer = 0x8893, StaticDraw = 0x88E4, StreamDraw = 0x88E0;
    public const uint FragmentStage = 0x8B30, VertexStage = 0x8B31, Compiled = 0x8B81, Linked = 0x8B82, ActiveUniforms = 0x8B86;

    static readonly ConcurrentQueue<(nint Delete, uint Name)> garbage = [];

    public static string Text(uint what) => Marshal.PtrToStringUTF8((nint)GetString(what)) ?? "";

    public static int Number(uint what)
    {
        int number;
        GetIntegerv(what, &number);
        return number;
    }

    public static uint New(delegate* unmanaged<int, uint*, void> generate)
    {
        uint name;
        generate(1, &name);
        return name;
    }

    public static void Switch(uint what, bool on) => (on ? Enable : Disable)(what);

    /// <summary>Any thread may throw something away; only the window's may delete it.</summary>
    public static void Discard(delegate* unmanaged<int, uint*, void> delete, uint name) => garbage.Enqueue(((nint)delete, name));

    public static void DeleteDiscarded()
    {
        while (garbage.TryDequeue(out var entry)) ((delegate* unmanaged<int, uint*, void>)entry.Delete)(1, &entry.Name);
    }

    // The window library keeps its own addresses to itself on some systems, so the system's driver is asked.
    public static nint Find(string name)
    {
        nint driver = NativeLibrary.Load(
            OperatingSystem.IsWindows() ? "opengl32"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");
        if (NativeLibrary.TryGetExport(driver, name, out nint address)) return address;
        nint lookUp = NativeLibrary.GetExport(driver, OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB");
        fixed (byte* text = System.Text.Encoding.ASCII.GetBytes(name + '\0'))
            return ((delegate* unmanaged<byte*, nint>)lookUp)(text);
    }
}
