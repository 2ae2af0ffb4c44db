namespace Nimbar;

/// <summary>How the game introduces itself to the services.</summary>
public static class Application
{
    public const string ProductName = "Blueline";
    public const string Version = "1.0.0";
    public const string Identifier = "zir.izurevezovuze.blueline";
}
