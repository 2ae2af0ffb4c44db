namespace Blueline.Platform.Cloud;

/// <summary>The first version of the game kept each record in a file. They become the first user's, once.</summary>
static class OldRecordFiles
{
    const string Folder = "records", User = "local", Pattern = "*.record", TakenOver = ".taken-over";

    /// <summary>Of all together. The folder may come from somebody else.</summary>
    const long MostBytes = 64 << 20;

    public static void TakeOver(Machine machine)
    {
        if (machine.DataFolder is null) return;
        string folder = Path.Combine(machine.DataFolder, Folder, User);
        if (!Directory.Exists(folder)) return;
        try
        {
            string owner = machine.Users.All[0].Id;
            // What the store has is newer: an earlier start may have been killed before it renamed the files.
            string[] files = [.. Directory.GetFiles(folder, Pattern).Where(file => new FileInfo(file).Length > 0)];
            var records = files.Where(file => machine.Store.Read(owner, EntryNameOf(file)) is null)
                .Select(file => (EntryNameOf(file), (byte[]?)File.ReadAllBytes(file)));
            if (files.Length == 0 || files.Sum(file => new FileInfo(file).Length) > MostBytes) return;
            if (!machine.Store.Write(owner, records)) return;
            foreach (string file in files) File.Move(file, file + TakenOver, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            machine.Warn($"The records in {folder} could not be taken over: {fault.Message}");
        }
    }

    static string EntryNameOf(string file) => Saves.EntryName(Uri.UnescapeDataString(Path.GetFileNameWithoutExtension(file)));
}
