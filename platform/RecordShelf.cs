namespace Blueline.Platform;

/// <summary>A user's stored records, a file each. Without a folder nothing is found and nothing is written.</summary>
public sealed class RecordShelf(string? folder)
{
    public byte[]? Read(string identifier) =>
        FileOf(identifier) is { } file && File.Exists(file) ? File.ReadAllBytes(file) : null;

    /// <summary>Replaces the record whole or not at all; false when there is nowhere to keep it.</summary>
    public bool Write(string identifier, byte[] bytes)
    {
        if (FileOf(identifier) is not { } file) return false;
        Directory.CreateDirectory(folder!);
        File.WriteAllBytes(file + ".new", bytes);
        File.Move(file + ".new", file, overwrite: true);
        return true;
    }

    /// <summary>Moves a damaged record out of the way and says where it is now.</summary>
    public string KeepAside(string identifier)
    {
        string file = FileOf(identifier)!;
        File.Move(file, file + ".damaged", overwrite: true);
        return file + ".damaged";
    }

    string? FileOf(string identifier) =>
        folder is null ? null : Path.Combine(folder, Uri.EscapeDataString(identifier) + ".record");
}
