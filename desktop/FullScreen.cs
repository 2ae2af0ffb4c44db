using System.Runtime.InteropServices;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Has the window fill its screen, above the desktop's panels.</summary>
static unsafe class FullScreen
{
    const int ClientMessage = 33, LongWords = 32;
    const nint ToWindowManager = 0x180000, AnyType = 0;

    public static void Set(bool fills)
    {
        if (OperatingSystem.IsLinux() && AskDesktop(fills)) return;
        Raylib.ToggleBorderlessWindowed();

        // The library has it lie over all others, even the one that the player goes to.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        if (OperatingSystem.IsMacOS()) MacBars.Show(!fills);
    }

    /// <summary>
    /// GNOME takes a window that makes itself as large as the screen, as the library does, for one that wants to fill it, and keeps
    /// it so when it wants its old size back. Tiling desktops let no window choose its size.
    /// </summary>
    /// <returns>Whether there is a desktop to ask.</returns>
    static bool AskDesktop(bool fills)
    {
        const int MostWindows = 1024, OwnBits = 18;
        nint display = ((delegate* unmanaged<nint>)Gl.Find("glXGetCurrentDisplay"))();
        nint picture = ((delegate* unmanaged<nint>)Gl.Find("glXGetCurrentDrawable"))();
        nint root = XDefaultRootWindow(display);
        _ = XGetWindowProperty(display, root, XInternAtom(display, "_NET_CLIENT_LIST", 0), 0, MostWindows, 0, AnyType, out _, out _,
            out nint count, out _, out nint* windows);
        if (windows is null) return false;

        // What one program has on the screen is numbered alike but for the last bits.
        nint window = Array.Find(new Span<nint>(windows, (int)count).ToArray(), one => (one ^ picture) >> OwnBits == 0);
        _ = XFree(windows);
        if (window == 0) return false;
        var message = stackalloc nint[24];
        message[0] = ClientMessage;
        message[4] = window;
        message[5] = XInternAtom(display, "_NET_WM_STATE", 0);
        message[6] = LongWords;
        message[7] = fills ? 1 : 0;
        message[8] = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0);
        message[10] = 1;
        _ = XSendEvent(display, root, 0, ToWindowManager, message);
        _ = XFlush(display);
        return true;
    }

    [DllImport("libX11.so.6")]
    static extern nint XDefaultRootWindow(nint display);

    [DllImport("libX11.so.6")]
    static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport("libX11.so.6")]
    static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint* message);

    [DllImport("libX11.so.6")]
    static extern int XGetWindowProperty(nint display, nint window, nint property, nint offset, nint length, int delete, nint type,
        out nint actualType, out int format, out nint count, out nint left, out nint* values);

    [DllImport("libX11.so.6")]
    static extern int XFree(void* values);

    [DllImport("libX11.so.6")]
    static extern int XFlush(nint display);
}
