using Blueline.Content;
using Nimbar.Native;

namespace Blueline.Desktop;

/// <summary>A run of the game in a window: a fresh world with all content, whose log goes to the console.</summary>
public sealed class Launch
{
    /// <param name="dataFolder">None keeps nothing between runs.</param>
    public Launch(Window window, int seed, string? dataFolder = null)
    {
        PluginLibrary.Load(otherwise: Platform.Exports.Find);
        new World(seed) { DataFolder = dataFolder }.OnLogged.Add(this, Print);
        window.Introduce();
        Catalog.Register();
    }

    public bool LoggedAnError { get; private set; }

    void Print(Log.Line line)
    {
        LoggedAnError |= line.Level == Log.Level.Error;
        if (line.Level == Log.Level.Info) Console.WriteLine(line.Text);
        else Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }
}
