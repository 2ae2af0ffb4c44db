using Blueline.Content;
using Nimbar.Native;

namespace Blueline.Desktop;

/// <summary>A run of the game in a window: a fresh world with all content, whose log goes to the console.</summary>
public sealed class Launch
{
    readonly bool tellsAll;

    /// <param name="dataFolder">None keeps nothing between runs.</param>
    /// <param name="tellsAll">Otherwise the console shows only warnings and errors.</param>
    public Launch(Window window, int seed, string? dataFolder = null, bool tellsAll = true)
    {
        this.tellsAll = tellsAll;
        PluginLibrary.Load(otherwise: Platform.Exports.Find);
        new World(seed) { DataFolder = dataFolder }.OnLogged.Add(this, Print);
        window.Introduce();
        Catalog.Register();
    }

    public bool LoggedAnError { get; private set; }

    void Print(Log.Line line)
    {
        LoggedAnError |= line.Level == Log.Level.Error;
        if (tellsAll || line.Level != Log.Level.Info) ConsoleLog.Add(line);
    }
}
