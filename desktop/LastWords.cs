using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>Why the program ends, told where a player sees it: Windows hides the console, or closes it at once.</summary>
static class LastWords
{
    const uint ErrorIcon = 0x10, InformationIcon = 0x40;

    public static void Say(string text)
    {
        Console.Error.WriteLine($"Error: {text}");
        Show(text, ErrorIcon);
    }

    /// <summary>What was asked for, and is no error.</summary>
    public static void Answer(string text)
    {
        Console.WriteLine(text);
        if (Console.OpenStandardOutput() == Stream.Null) Show(text, InformationIcon);
    }

    static void Show(string text, uint icon)
    {
        if (OperatingSystem.IsWindows() && Environment.UserInteractive) _ = MessageBox(0, text, "Blueline", icon);
    }

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint type);
}
