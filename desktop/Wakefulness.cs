using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>Keeps the screen lit for a player with a pad, whom no system counts as somebody who is there.</summary>
static class Wakefulness
{
    const int MillisecondsBetweenSigns = 20_000;
    const uint SystemRequired = 1, DisplayRequired = 2, Utf8 = 0x08000100;

    static readonly nint display = OperatingSystem.IsLinux() ? XOpenDisplay(0) : 0;
    static nint reason;
    static uint assertion;
    static long nextSign;

    /// <summary>Call it whenever a pad is used.</summary>
    public static void TellOfPad()
    {
        if (Environment.TickCount64 < nextSign) return;
        nextSign = Environment.TickCount64 + MillisecondsBetweenSigns;
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(SystemRequired | DisplayRequired);
        else if (OperatingSystem.IsMacOS())
        {
            if (reason == 0) reason = CFStringCreateWithCString(0, "Blueline is played with a pad", Utf8);
            _ = IOPMAssertionDeclareUserActivity(reason, 0, ref assertion);
        }
        else if (display != 0)
        {
            _ = XResetScreenSaver(display);
            _ = XFlush(display);
        }
    }

    [DllImport("kernel32")]
    static extern uint SetThreadExecutionState(uint flags);

    [DllImport("/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation")]
    static extern nint CFStringCreateWithCString(nint allocator, string text, uint encoding);

    [DllImport("/System/Library/Frameworks/IOKit.framework/IOKit")]
    static extern int IOPMAssertionDeclareUserActivity(nint name, int userType, ref uint assertion);

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern int XResetScreenSaver(nint display);

    [DllImport("libX11.so.6")]
    static extern int XFlush(nint display);
}
