using Blueline.Content;
using ZazovaZido;

namespace Blueline.Desktop;

/// <summary>What the command line asks for.</summary>
/// <param name="Quality">None leaves the choice to the game.</param>
/// <param name="Debug">The platform grants access to the debug panel.</param>
/// <param name="Help">Only says what can be asked for.</param>
public sealed record Options(
    DrawingClass? Quality = null, string Scene = SceneNames.PreFrontEnd, bool Debug = false, bool Help = false)
{
    public const string Usage = "Usage: play [--quality low|high] [--scene NAME] [--debug] [--help]";

    public static string HelpText => $"""
        {Usage}

          --quality low|high   the plain or the rich picture; otherwise the game measures the computer
          --debug              grants access to the debug panel, which F1 opens
          --scene NAME         opens a scene for developers in place of the game:

        {string.Join('\n', TestScenes.All.Select(scene => $"    {scene.Name,-20} {scene.Purpose}"))}
        """;

    /// <summary>None if the words make no sense.</summary>
    public static Options? Read(string[] words) => words switch
    {
        [] => new(),
        ["--quality", "low", .. var rest] when Read(rest) is { } others => others with { Quality = DrawingClass.Low },
        ["--quality", "high", .. var rest] when Read(rest) is { } others => others with { Quality = DrawingClass.High },
        ["--scene", var name, .. var rest] when Read(rest) is { } others => others with { Scene = name },
        ["--debug", .. var rest] when Read(rest) is { } others => others with { Debug = true },
        ["--help" or "-h", .. var rest] when Read(rest) is { } others => others with { Help = true },
        _ => null,
    };
}
