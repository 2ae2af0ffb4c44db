using System.ComponentModel;
using System.Diagnostics;

namespace Blueline.Platform;

/// <summary>Shows a notification where the desktop has a program for it; elsewhere nothing is seen.</summary>
static class DesktopNotifier
{
    const string AppleScript =
        "on run texts\ndisplay notification (item 2 of texts) with title (item 1 of texts)\nend run";

    public static void Show(string title, string body)
    {
        if (OperatingSystem.IsWindows()) TrayIcon.Show(title, body);
        else if (OperatingSystem.IsLinux()) Start("notify-send", "--", title, Escaped(body));
        else if (OperatingSystem.IsMacOS()) Start("osascript", "-e", AppleScript, title, body);
    }

    /// <summary>What the player has come back to is no news.</summary>
    public static void Withdraw()
    {
        if (OperatingSystem.IsWindows()) TrayIcon.Remove();
    }

    /// <summary>The texts are arguments of the program, which no shell reads.</summary>
    static void Start(string program, params string[] arguments)
    {
        try { Process.Start(program, arguments).Dispose(); }
        catch (Win32Exception)
        {
            // This desktop has none.
        }
    }

    /// <summary>A notifier of this kind reads tags in the body, and a club may be called "Salt &amp; Ice".</summary>
    static string Escaped(string body) => body.Replace("&", "&amp;").Replace("<", "&lt;");
}
