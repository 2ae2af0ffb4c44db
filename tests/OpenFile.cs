namespace Blueline.Tests;

/// <summary>A file that the game has open. Windows lets nobody else at it who doesn't share it.</summary>
static class OpenFile
{
    const FileShare WithAll = FileShare.ReadWrite | FileShare.Delete;

    public static byte[] Read(string path)
    {
        using var file = File.OpenHandle(path, share: WithAll);
        byte[] bytes = new byte[RandomAccess.GetLength(file)];
        return bytes[..RandomAccess.Read(file, bytes, 0)];
    }

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, WithAll);
        file.Write(bytes);
    }
}
