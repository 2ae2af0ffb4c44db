using Blueline.Content;
using ZazovaZido;

namespace Blueline.Desktop;

/// <summary>What the command line asks for.</summary>
/// <param name="Quality">None leaves the choice to the game.</param>
/// <param name="Debug">The platform grants access to the debug panel, and the console shows the whole log.</param>
/// <param name="Help">Only says what can be asked for.</param>
public sealed record Options(
    DrawingClass? Quality = null, string Scene = SceneNames.PreFrontEnd, bool Debug = false, bool Help = false)
{
    const string Usage = "Usage: play [--quality low|high] [--scene NAME] [--debug] [--help]";

    public static string HelpText => $"""
        {Usage}

          --quality low|high   the plain or the rich picture; otherwise the game measures the computer
          --debug              shows the whole log, and grants access to the debug panel, which F1 opens
          --scene NAME         opens a scene for developers in place of the game:

        {string.Join('\n', TestScenes.All.Select(scene => $"    {scene.Name,-20} {scene.Purpose}"))}
        """;

    /// <exception cref="FormatException">Says which word makes no sense.</exception>
    public static Options Read(string[] words) => words switch
    {
        [] => new(),
        ["--quality", "low", .. var rest] => Read(rest) with { Quality = DrawingClass.Low },
        ["--quality", "high", .. var rest] => Read(rest) with { Quality = DrawingClass.High },
        ["--quality", ..] => throw Refused("--quality is low or high"),
        ["--scene", var name, .. var rest] when TestScenes.All.Any(scene => scene.Name == name) =>
            Read(rest) with { Scene = name },
        ["--scene", var name, ..] => throw Refused($"There is no scene \"{name}\"; --help lists them"),
        ["--scene"] => throw Refused("--scene needs a name; --help lists them"),
        ["--debug", .. var rest] => Read(rest) with { Debug = true },
        ["--help" or "-h", .. var rest] => Read(rest) with { Help = true },
        [var unknown, ..] => throw Refused($"There is no option \"{unknown}\""),
    };

    static FormatException Refused(string why) => new($"{why}.\n{Usage}");
}
