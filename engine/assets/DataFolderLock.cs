namespace Blueline.Engine;

/// <summary>
/// Keeps a second copy of the program away from a data folder, also when the folder is deleted under the first one. The system
/// lets go of it when the program dies.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    const string FileName = "running.lock";
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    /// <summary>On Windows, whoever looks at the file for a moment, such as a virus scanner, holds it too.</summary>
    static readonly TimeSpan LongestHold = TimeSpan.FromSeconds(1);

    readonly string path;
    readonly Lock gate = new();
    readonly Timer watch;
    FileStream? file;
    bool isOver;

    public DataFolderLock(string folder)
    {
        path = Path.Combine(folder, FileName);

        // Nothing has been read or written there before.
        ForeignLinks.Remove(folder);
        SpinWait.SpinUntil(() =>
        {
            Take();
            return !IsHeldByAnother;
        }, LongestHold);
        watch = new(_ => Renew(), state: null, BetweenLooks, BetweenLooks);
    }

    public bool IsHeldByAnother { get; private set; }

    public void Dispose()
    {
        lock (gate)
        {
            isOver = true;
            watch.Dispose();
            file?.Dispose();
        }
    }

    void Take()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file = new(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            IsHeldByAnother = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Where not even this file can be made, no copy of the program can write anything.
            IsHeldByAnother = fault is IOException && File.Exists(path);
        }
    }

    void Renew()
    {
        lock (gate)
        {
            if (isOver || File.Exists(path)) return;
            file?.Dispose();
            Take();
        }
    }
}
