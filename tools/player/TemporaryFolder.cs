namespace Blueline.Tools;

/// <summary>A data folder that goes with its test or trial.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("blueline").FullName;

    public void Dispose()
    {
        // The services save once more when they end, and would make a deleted folder anew for that.
        Nimbar.PluginInterface.EnsureDestroy();
        Directory.Delete(Path, recursive: true);
    }
}
