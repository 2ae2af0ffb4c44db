using ZazovaZido;

namespace Blueline.Desktop;

/// <summary>What the command line asks for.</summary>
/// <param name="Quality">None leaves the choice to the game.</param>
/// <param name="Debug">The platform grants access to the debug panel.</param>
public sealed record Options(DrawingClass? Quality = null, string Scene = SceneNames.PreFrontEnd, bool Debug = false)
{
    public const string Usage = "Usage: play [--quality low|high] [--scene NAME] [--debug]";

    /// <summary>None if the words make no sense.</summary>
    public static Options? Read(string[] words) => words switch
    {
        [] => new(),
        ["--quality", "low", .. var rest] when Read(rest) is { } others => others with { Quality = DrawingClass.Low },
        ["--quality", "high", .. var rest] when Read(rest) is { } others => others with { Quality = DrawingClass.High },
        ["--scene", var name, .. var rest] when Read(rest) is { } others => others with { Scene = name },
        ["--debug", .. var rest] when Read(rest) is { } others => others with { Debug = true },
        _ => null,
    };
}
