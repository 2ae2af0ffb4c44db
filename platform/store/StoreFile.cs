using static Blueline.Platform.DatabaseFiles;
using static Blueline.Platform.Refusals;

namespace Blueline.Platform;

/// <summary>
/// The store's file, and how this run stands to it. Saved games that this run doesn't know are never written over: they are kept
/// aside, or left alone.
/// </summary>
sealed class StoreFile : IDisposable
{
    enum State
    {
        /// <summary>Nothing was within reach at the start. Games that turn up later stay as they are.</summary>
        Unread,

        /// <summary>It takes changes.</summary>
        Open,

        /// <summary>The disk has refused it. All that it held is in memory, and is written whole when it opens again.</summary>
        ToReopen,

        /// <summary>It is damaged, deleted or given up: a new one is written beside it, and takes its place.</summary>
        ToReplace,

        /// <summary>Its games can't be played. It stays as it is until the player begins anew, and nothing is saved.</summary>
        Refused,
    }

    readonly string path, copy;
    readonly Action<string> warn;
    State state;
    Task copying = Task.CompletedTask;

    /// <summary>There while the file is open.</summary>
    Database? database;

    public StoreFile(string path, Action<string> warn, bool isRefused)
    {
        this.path = path;
        this.warn = warn;
        copy = path + ".copy";
        if (isRefused)
        {
            Found = [];
            Refuse(FileFault.Damaged);
            return;
        }
        try
        {
            if (!HoldsAnything(path) && HoldsAnything(copy)) throw Damage("Only its copy is left.");
            Found = Open().Entries;
            if (HasLostEndOfLog())
            {
                Close(State.Unread);
                throw Damage("The end of its log is missing.");
            }
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            Failure = WhyNotSaved(refusal, Folder);
            Found = ReadUnopened(refusal);
        }
    }

    /// <summary>What could be read at the start.</summary>
    public Dictionary<EntryKey, byte[]> Found { get; }

    /// <summary>Why that isn't the latest, but comes from the file's copy, or from before its damage.</summary>
    public FileSetback Setback { get; private set; }

    /// <summary>When that was saved, if there was a setback.</summary>
    public long SetbackTime { get; private set; }

    /// <summary>Why its games can't be played.</summary>
    public FileFault Fault { get; private set; }

    /// <summary>Why the last changes did not reach the disk.</summary>
    public SaveFailure Failure { get; private set; }

    public string Folder => Path.GetDirectoryName(path)!;

    /// <summary>The player has put other saved games in its place. They are kept aside with the next changes.</summary>
    public bool IsReplaced => state == State.Open && File.Exists(path) && database!.HasMoved;

    /// <summary>The name under which it would be kept.</summary>
    public string NameToKeep => Path.GetFileName(DatabaseFiles.NameToKeep(path));

    /// <summary>Stores all changes, or none.</summary>
    /// <param name="entries">All that was stored before, for a file that has to be written whole.</param>
    public bool Write(Dictionary<EntryKey, byte[]?> changes, Dictionary<EntryKey, byte[]> entries)
    {
        if (state == State.Refused) return false;
        // The folder may have been deleted under the running game, or an older one have come in its place.
        bool isGone = state == State.Open && database!.HasMoved || !File.Exists(path);
        if (isGone && state is (State.Open or State.ToReopen)) Close(State.ToReplace);
        try
        {
            if (state == State.Open) database!.Write(changes);
            else if (!WriteWhole(changes, entries)) return false;
            Failure = SaveFailure.None;
            return true;
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            if (Failure == SaveFailure.None) warn($"The game can't be saved at the moment: {refusal.Message}");
            Failure = WhyNotSaved(refusal, Folder);
            if (state is State.Open or State.ToReopen)
                Close(FaultOfFile(refusal) == FileFault.None ? State.ToReopen : State.ToReplace);
            return false;
        }
    }

    /// <summary>Writes all that is stored into a second file, for a start that finds the first one damaged. Nobody waits for it.</summary>
    /// <param name="isLast">The log then goes into the file. An older file that the player puts there has lost nothing.</param>
    public void Copy(Dictionary<EntryKey, byte[]> entries, bool isLast = false)
    {
        if (state != State.Open) return;
        KeyValuePair<EntryKey, byte[]?>[] all = [.. entries!];
        int? mark = isLast ? null : database!.MarkOfCopy;
        copying = copying.ContinueWith(_ =>
        {
            try
            {
                Database.WriteWhole(copy, all, mark);
            }
            catch (Exception refusal) when (IsRefusal(refusal))
            {
                // The last one stays.
            }
        });
    }

    /// <summary>The player does without the games that can't be played.</summary>
    public void GiveUp()
    {
        Fault = FileFault.None;
        state = State.ToReplace;
    }

    public void Dispose()
    {
        copying.Wait();
        if (state == State.Open) Close(State.ToReopen);
    }

    Database Open()
    {
        database = Database.Open(path);
        state = State.Open;
        return database;
    }

    void Close(State next)
    {
        database?.Dispose();
        database = null;
        state = next;
    }

    void Refuse(FileFault fault)
    {
        Fault = fault;
        Close(State.Refused);
    }

    /// <summary>What can be played of a file that doesn't open.</summary>
    Dictionary<EntryKey, byte[]> ReadUnopened(Exception refusal)
    {
        var fault = FaultOfFile(refusal);
        // A start on a full disk leaves an empty file.
        if (fault == FileFault.None && HoldsAnything(path))
            try
            {
                var all = Database.ReadAsItStands(path);
                state = State.ToReopen;
                return all;
            }
            catch (Exception second) when (IsRefusal(second))
            {
                fault = FaultOfFile(second) is var judged and not FileFault.None ? judged : FileFault.Unreadable;
            }

        if (fault == FileFault.Damaged && ReadDamaged() is { } rest)
        {
            Setback = File.Exists(Newest(path)) ? FileSetback.Damaged : FileSetback.Missing;
            SetbackTime = Clock.LatestIn(rest);
            warn($"{path} is damaged or gone. The game goes on with the newest that is left: {refusal.Message}");
            state = State.ToReplace;
            return rest;
        }
        warn($"Nothing can be saved, because {path} can't be used: {refusal.Message}");
        if (fault != FileFault.None) Refuse(fault);
        return [];
    }

    /// <summary>
    /// A log that was cut off or deleted looks like one that a kill has ended. But what is missing may have been copied.
    /// </summary>
    bool HasLostEndOfLog() => database!.HasCopy(copy) && Read(copy, asksForSeal: true) is { } copied
        && Clock.LatestIn(copied) > Clock.LatestIn(Found);

    /// <summary>
    /// The copy, or the file up to where its log is damaged: the newer one. If neither is sound, values that have changed are
    /// better than none.
    /// </summary>
    Dictionary<EntryKey, byte[]>? ReadDamaged() =>
        NewestOf(Read(copy, asksForSeal: true), Read(path, asksForSeal: true))
        ?? NewestOf(Read(copy, asksForSeal: false), Read(path, asksForSeal: false));

    static Dictionary<EntryKey, byte[]>? NewestOf(params Dictionary<EntryKey, byte[]>?[] found) =>
        found.OfType<Dictionary<EntryKey, byte[]>>().MaxBy(Clock.LatestIn);

    /// <summary>None if it is no help.</summary>
    static Dictionary<EntryKey, byte[]>? Read(string file, bool asksForSeal)
    {
        try
        {
            return Database.ReadAsItStands(file, asksForSeal) is { Count: > 0 } entries ? entries : null;
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            return null;
        }
    }

    /// <summary>False if it holds games that this run doesn't know.</summary>
    bool WriteWhole(Dictionary<EntryKey, byte[]?> changes, Dictionary<EntryKey, byte[]> entries)
    {
        var all = new Dictionary<EntryKey, byte[]?>(changes);
        foreach (var (key, bytes) in entries) all.TryAdd(key, bytes);

        bool isKnown = state != State.Unread;
        // While a successor can't take its place, a kill leaves nothing newer than what is in it.
        if (state == State.ToReplace || isKnown && HasSuccessor(path)) WriteSuccessor(all);
        if (Open().Entries.Count > 0 && !isKnown)
        {
            warn($"{path} could not be reached at the start, and stays as it is. Nothing is saved in this run.");
            Refuse(FileFault.Unreadable);
            return false;
        }
        database!.Write(all);
        return true;
    }

    void WriteSuccessor(Dictionary<EntryKey, byte[]?> entries)
    {
        Database.WriteWhole(SuccessorOf(path), entries);
        if (state == State.ToReplace && File.Exists(path))
            warn($"The old saved games are kept as {NameToKeep}.");
        state = State.ToReopen;
    }
}
