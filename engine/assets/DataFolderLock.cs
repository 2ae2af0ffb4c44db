namespace Blueline.Engine;

/// <summary>Keeps a second copy of the program away from a data folder. The system lets go of it when the program dies.</summary>
public sealed class DataFolderLock : IDisposable
{
    const string FileName = "running.lock";

    readonly FileStream? file;

    public DataFolderLock(string folder)
    {
        string path = Path.Combine(folder, FileName);
        try
        {
            Directory.CreateDirectory(folder);
            file = new(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Where not even this file can be made, no copy of the program can write anything.
            IsHeldByAnother = fault is IOException && File.Exists(path);
        }
    }

    public bool IsHeldByAnother { get; }

    public void Dispose() => file?.Dispose();
}
