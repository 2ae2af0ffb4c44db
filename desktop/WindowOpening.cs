using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Opens the window, or ends the program with what this computer lacks for it.</summary>
static unsafe class WindowOpening
{
    /// <exception cref="PlatformNotSupportedException"/>
    public static void Open(int width, int height)
    {
        LoadLibrary("raylib", typeof(Raylib).Assembly);
        // Without it, sound saved games would look damaged.
        LoadLibrary("e_sqlite3", typeof(Platform.LocalPlatform).Assembly);
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
            throw new PlatformNotSupportedException("There is no screen to open a window on (DISPLAY is not set).");

        // A Chinese, Japanese or Korean input method would keep the letters that steer the game.
        if (OperatingSystem.IsWindows()) _ = ImmDisableIME(0);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow
            | ConfigFlags.HiddenWindow | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0));
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(width, height, "Blueline");
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        if (!Raylib.IsWindowReady()) throw new PlatformNotSupportedException(Lacking(reason));
        ShowIcon();
    }

    /// <summary>By which the player knows the window among others; macOS has none.</summary>
    static void ShowIcon()
    {
        if (OperatingSystem.IsMacOS()) return;
        var crest = Assets.RequireFile<Texture>("Sprites/Crests/Club").ReadBack();
        fixed (byte* pixels = crest.Pixels)
            Raylib.SetWindowIcon(new()
            {
                Data = pixels, Width = crest.Width, Height = crest.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            });
    }

    static void LoadLibrary(string name, Assembly user)
    {
        try
        {
            NativeLibrary.Load(name, user, searchPath: null);
        }
        catch (Exception fault) when (fault is DllNotFoundException or BadImageFormatException)
        {
            // The loader has a line for each place where it looked. Where it found the library, the line says what that lacks.
            string? lack = fault.Message.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
                .FirstOrDefault(line => !(line.Contains(name) && line.Contains("No such file")));
            throw new PlatformNotSupportedException(
                lack is not null ? $"This system is too old for the game, or lacks a part: {lack}"
                : RuntimeInformation.ProcessArchitecture == Architecture.X64 || OperatingSystem.IsMacOS()
                    ? $"There is no {name} library in {AppContext.BaseDirectory}. Unpack or copy the game's whole folder."
                : $"The game runs on Windows and Linux with x64 processors, and on macOS, but not on {RuntimeInformation.RuntimeIdentifier}.");
        }
    }

    /// <summary>The library also reports what it can do without, such as a strange joystick.</summary>
    static readonly string[] fatal = ["open display", "window", "context", "extension", "OpenGL", "pixel format", "framebuffer"];

    // After a failure the library would go on with a window that isn't there, and no exception can pass through it.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        string said = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (said.StartsWith("GLFW: Error")) reason = said[(said.LastIndexOf("Description: ") + "Description: ".Length)..];
        bool hasFailed = said.StartsWith("GLFW: Failed") || said.StartsWith("GLFW: Error")
            && Array.Exists(fatal, word => reason.Contains(word, StringComparison.OrdinalIgnoreCase));
        if (!hasFailed) return;
        LastWords.Say(Lacking(reason));
        Environment.Exit(1);
    }

    static string reason = "no window";

    static string Lacking(string reason) =>
        $"No window could be opened: the game needs a screen and a graphics driver with OpenGL 3.3 ({reason})."
        + (OperatingSystem.IsWindows() ? " Install the newest driver from the graphics card's maker, and try again." : "");

    /// <summary>Of a thread, or of this one if that is 0, before it has a window.</summary>
    [DllImport("imm32")]
    static extern int ImmDisableIME(uint thread);
}
