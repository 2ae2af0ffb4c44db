namespace Blueline.Engine;

/// <summary>Opens web pages outside the game.</summary>
public sealed class Browser
{
    /// <summary>Whoever has a desktop to open them on listens here.</summary>
    public readonly Event<string> OnPageWanted = new();

    public static Browser Current => World.Shared<Browser>();

    /// <summary>Only the web is opened: another kind of address could start any program or file.</summary>
    public static void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
            Current.OnPageWanted.Raise(page.AbsoluteUri);
        else Log.Warning($"\"{address}\" is no web page and is not opened.");
    }
}
