using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>
/// Makes the window as large as its neighbours on a scaled desktop, where it then has all their pixels. macOS does so by itself.
/// </summary>
static class DesktopScale
{
    const float MostOfScreen = 0.9f;

    /// <param name="size">What the window shall have, and has, on a desktop that isn't scaled.</param>
    public static void Follow(Vector2 size)
    {
        if (OperatingSystem.IsMacOS()) return;
        int monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float room = MostOfScreen * MathF.Min(screen.X / size.X, screen.Y / size.Y);
        float scale = MathF.Min(Raylib.GetWindowScaleDPI().X, room);
        if (scale <= 1) return;
        size *= scale;
        var corner = Raylib.GetMonitorPosition(monitor) + (screen - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
