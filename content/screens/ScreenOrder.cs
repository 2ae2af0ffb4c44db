namespace Blueline.Content;

/// <summary>What lies over what on the screen.</summary>
public static class ScreenOrder
{
    public const int OverPlayers = 0, Controls = 10, Hud = 20, Wipe = 30, Menus = 40, PackOpening = 41;
    public const int Received = 42, Sparkles = 45, Loading = 50, Platform = 60, Hints = 65, Debug = 70;
}
