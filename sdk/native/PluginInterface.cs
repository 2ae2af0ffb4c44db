namespace Nimbar.Native;

/// <summary>The functions that start and end the library.</summary>
public static partial class PluginInterface
{
    public enum ErrorLevel { Info, Warning, Error, Critical }
}
