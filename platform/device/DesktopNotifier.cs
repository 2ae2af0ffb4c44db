using System.ComponentModel;
using System.Diagnostics;

namespace Blueline.Platform;

/// <summary>Shows a notification on a Linux desktop that has a notifier; elsewhere nothing is seen.</summary>
static class DesktopNotifier
{
    public static void Show(string title, string body)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { Process.Start("notify-send", ["--", title, body]).Dispose(); }
        catch (Win32Exception)
        {
            // This desktop has none.
        }
    }
}
