using Microsoft.Data.Sqlite;

namespace Blueline.Platform;

/// <summary>
/// All that the platform keeps. Services edit documents in memory; a commit stores every edit since the last one in a single
/// transaction. Commits happen only between the game's calls, so no call is ever half stored.
/// </summary>
public sealed class Store : IDisposable
{
    public const string FileName = "saves.db";

    readonly Dictionary<EntryKey, byte[]> entries;
    readonly Dictionary<EntryKey, Func<byte[]>> edited = [];
    readonly Dictionary<EntryKey, byte[]?> owed = [];
    readonly Database? database;
    readonly bool inMemory;
    readonly Steering steering;
    readonly Action<string> warn;

    /// <param name="folder">None keeps everything in memory.</param>
    internal Store(string? folder, Steering steering, Action<string> warn)
    {
        this.steering = steering;
        this.warn = warn;
        inMemory = folder is null;
        database = folder is null ? null : Database.Open(Path.Combine(folder, FileName), warn);
        entries = database?.Entries ?? [];
        IsFailing = !inMemory && database is null;
    }

    /// <summary>The last chance to edit a document for the commit that is about to happen.</summary>
    public event Action? Committing;

    /// <summary>
    /// While the game runs, its records wait for the commit that the edits wait for. What a player gets, and what he gives for it
    /// or can no longer claim, often stand in several records: a kill then finds all of them stored, or none.
    /// </summary>
    public bool GathersRecords { get; set; }

    /// <summary>The last commit did not reach the disk.</summary>
    public bool IsFailing { get; private set; }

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
        // A disk that has just refused is asked at once, so that the answer is true.
        bool waits = GathersRecords && !IsFailing;
        bool isAccepted = waits ? !MeetsMishap() : Write(owner, name, value);
        if (isAccepted && !waits) return true;
        owed[new(owner, name)] = value;
        if (isAccepted) Keep(new(owner, name), value);
        return isAccepted;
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
        if (edited.Count > 0 || owed.Count > 0) Commit(owed);
    }

    public void Dispose()
    {
        Commit();
        database?.Dispose();
    }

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
        IsFailing = !inMemory && !WriteToDisk(written);
        if (IsFailing) return false;

        foreach (var (key, value) in written) Keep(key, value);
        edited.Clear();
        owed.Clear();
        return true;
    }

    bool WriteToDisk(Dictionary<EntryKey, byte[]?> written)
    {
        if (database is null) return false;
        var changes = new Dictionary<EntryKey, byte[]?>(written);
        foreach (var (key, bytes) in edited) changes[key] = bytes();
        try
        {
            database.Write(changes);
            return true;
        }
        catch (SqliteException fault)
        {
            if (!IsFailing) warn($"The game can't be saved at the moment: {fault.Message}");
            return false;
        }
    }
}
