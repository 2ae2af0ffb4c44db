namespace Blueline.Tests;

/// <summary>A data folder that goes with the test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("blueline").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
