using System.Text;

namespace Blueline.Platform;

/// <summary>
/// All that the platform keeps. Services edit documents in memory; a commit stores every edit since the last one in a single
/// transaction. Commits happen only between the game's calls, so no call is ever half stored.
/// </summary>
public sealed class Store : IDisposable
{
    public const string FileName = "saves.db";

    const string KeptGames = "keptGames";

    readonly Dictionary<EntryKey, byte[]> entries;
    readonly Dictionary<EntryKey, Func<byte[]>> edited = [];
    readonly Dictionary<EntryKey, byte[]?> owed = [];
    readonly Queue<string> lost = [];
    readonly Steering steering;
    readonly Action<string> warn;

    /// <summary>None while all is kept in memory.</summary>
    readonly StoreFile? file;

    /// <param name="folder">None keeps everything in memory.</param>
    internal Store(string? folder, Steering steering, Action<string> warn, bool refusesSaves = false)
    {
        this.steering = steering;
        this.warn = warn;
        file = folder is null ? null : new(Path.Combine(folder, FileName), warn, refusesSaves);
        entries = file?.Found ?? [];
    }

    /// <summary>The last chance to edit a document for the commit that is about to happen.</summary>
    public event Action? Committing;

    /// <summary>
    /// While the game runs, its records wait for the commit that the edits wait for. What a player gets, and what he gives for it
    /// or can no longer claim, often stand in several records: a kill then finds all of them stored, or none.
    /// </summary>
    public bool GathersRecords { get; set; }

    /// <summary>With it, all that is stored goes into a second file too.</summary>
    public bool CopiesNextCommit { get; set; } = true;

    /// <summary>
    /// What is wrong with the games that were found. Until the player has decided to begin anew, the file stays as it is and
    /// nothing is saved.
    /// </summary>
    [Export("local_getFileFault")]
    public FileFault Fault => file?.Fault ?? FileFault.None;

    /// <summary>Why older games were found than had been saved.</summary>
    [Export("local_getFileSetback")]
    public FileSetback Setback => file?.Setback ?? FileSetback.None;

    /// <summary>When those were saved.</summary>
    [Export("local_getFileSetbackTime")]
    public long SetbackTime => file?.SetbackTime ?? 0;

    /// <summary>Why the last commit did not reach the disk.</summary>
    [Export("local_getSaveFailure")]
    public SaveFailure Failure => file?.Failure ?? SaveFailure.None;

    public bool IsFailing => Failure != SaveFailure.None;

    [Export("local_getDataFolder")]
    public string? Folder => file?.Folder;

    /// <summary>The name under which a file that can't be played would be kept.</summary>
    [Export("local_getNameToKeep")]
    public string? NameToKeep => file?.NameToKeep;

    /// <summary>The name of the next entry that was damaged and begins anew. Each is told once.</summary>
    [Export("local_takeLostDocument")]
    public string? TakeLost() => lost.TryDequeue(out string? name) ? name : null;

    /// <summary>
    /// The name under which saved games are kept that were put into the folder while the game ran. It is told once, if need be
    /// in the next run.
    /// </summary>
    [Export("local_takeKeptGames")]
    public string? TakeKeptGames()
    {
        // Until the next changes are stored, they are not kept yet.
        if (IsFailing || Read(EntryKey.Machine, KeptGames) is not { } name) return null;
        WriteOrOwe(EntryKey.Machine, KeptGames, null);
        return Encoding.UTF8.GetString(name);
    }

    /// <summary>Goes up with every edit.</summary>
    internal long EditCount { get; private set; }

    public byte[]? Read(string owner, string name) => entries.GetValueOrDefault(new(owner, name));

    /// <summary>
    /// Stores bytes, or removes them, at once and together with all edits before. False leaves the old bytes in place.
    /// </summary>
    public bool Write(string owner, string name, byte[]? value) => Write(owner, [(name, value)]);

    /// <summary>
    /// The same for bytes that the edits must never be stored without, as a price belongs with its goods: when the disk
    /// refuses them, they go with the next commit that it accepts.
    /// </summary>
    public bool WriteOrOwe(string owner, string name, byte[]? value)
    {
        var key = new EntryKey(owner, name);
        if (GathersRecords && !IsFailing)
        {
            owed[key] = value;
            if (MeetsMishap()) return false;
            Keep(key, value);
            return true;
        }

        // A disk that has just refused is asked at once, so that the answer is true.
        if (Write(owner, name, value)) return true;
        owed[key] = value;
        return false;
    }

    /// <summary>Writes several entries: all of them, or none.</summary>
    public bool Write(string owner, IEnumerable<(string Name, byte[]? Value)> values)
    {
        if (MeetsMishap()) return false;

        var written = new Dictionary<EntryKey, byte[]?>(owed);
        foreach (var (name, value) in values) written[new(owner, name)] = value;
        return Commit(written);
    }

    /// <summary>Stores all edits. What can't be stored stays edited for the next commit.</summary>
    public void Commit()
    {
        if (edited.Count > 0 || owed.Count > 0 || IsFailing) Commit(owed);
    }

    /// <summary>The same, also where nothing was edited but the file is gone. Says whether all is safe.</summary>
    [Export("local_saveNow")]
    public bool SaveNow() => Commit(owed);

    /// <summary>Keeps the file that can't be played aside, and saves from now on.</summary>
    [Export("local_beginAnew")]
    public void BeginAnew()
    {
        if (Fault == FileFault.None) return;
        file!.GiveUp();
        Commit();
    }

    public void Dispose()
    {
        if (file is { IsReplaced: true }) SaveNow();
        else Commit();
        file?.Copy(entries, isLast: true);
        Abandon();
    }

    /// <summary>Lets go of the file without storing the edits.</summary>
    internal void Abandon() => file?.Dispose();

    /// <summary>Everybody for whom something is stored under a name.</summary>
    internal IEnumerable<string> OwnersOf(string name) => entries.Keys.Where(key => key.Name == name).Select(key => key.Owner);

    /// <summary>The names of all that is stored for somebody.</summary>
    internal IEnumerable<string> NamesOf(string owner) => entries.Keys.Where(key => key.Owner == owner).Select(key => key.Name);

    internal void MarkEdited(EntryKey key, Func<byte[]> bytes)
    {
        edited[key] = bytes;
        EditCount++;
    }

    /// <summary>Saves an entry that can't be read from being overwritten.</summary>
    internal void KeepAside(EntryKey key, byte[] bytes)
    {
        var kept = Enumerable.Range(1, int.MaxValue).Select(number => key with { Name = $"{key.Name}.damaged-{number}" })
            .First(candidate => !entries.ContainsKey(candidate));
        MarkEdited(kept, () => bytes);
        lost.Enqueue(key.Name);
        warn($"The saved \"{key.Name}\" was damaged and is kept as \"{kept.Name}\"; going on with defaults.");
    }

    bool MeetsMishap()
    {
        var mishap = steering.Take(Steered.Write);
        if (mishap.DelaySeconds > 0) Thread.Sleep(TimeSpan.FromSeconds(mishap.DelaySeconds));
        return mishap.Fails;
    }

    void Keep(EntryKey key, byte[]? value)
    {
        if (value is null) entries.Remove(key);
        else entries[key] = value;
    }

    bool Commit(Dictionary<EntryKey, byte[]?> written)
    {
        Committing?.Invoke();
        if (file is not null)
        {
            written = new(written);
            foreach (var (key, bytes) in edited) written[key] = bytes();
            if (file.IsReplaced) entries[new(EntryKey.Machine, KeptGames)] = Encoding.UTF8.GetBytes(file.NameToKeep);
            if (!file.Write(written, entries)) return false;
        }
        foreach (var (key, value) in written) Keep(key, value);
        edited.Clear();
        owed.Clear();
        if (CopiesNextCommit) file?.Copy(entries);
        CopiesNextCommit = false;
        return true;
    }
}
