namespace Blueline.Engine;

/// <summary>Opens web pages outside the game.</summary>
public sealed class Browser
{
    /// <summary>Whoever has a desktop to open them on listens here.</summary>
    public readonly Event<string> OnPageWanted = new();

    public static Browser Current => World.Shared<Browser>();

    public static void Open(string address) => Current.OnPageWanted.Raise(address);
}
