using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>
/// Makes the window as large as its neighbours on a scaled desktop, where it then has all their pixels, and smaller on a small
/// screen. macOS does so by itself.
/// </summary>
static class DesktopScale
{
    /// <summary>The rest of its height is for the window's title and the desktop's bars.</summary>
    const float MostOfScreen = 0.85f;

    /// <param name="size">What the window shall have, and has, on a desktop that isn't scaled.</param>
    public static void Follow(Vector2 size)
    {
        if (OperatingSystem.IsMacOS()) return;
        int monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float across = screen.X / size.X, upright = MostOfScreen * screen.Y / size.Y;
        float scale = MathF.Min(Raylib.GetWindowScaleDPI().X, MathF.Min(across, upright));
        if (scale == 1) return;
        size *= scale;
        var corner = Raylib.GetMonitorPosition(monitor) + (screen - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
