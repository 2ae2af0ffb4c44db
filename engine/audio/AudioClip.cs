using System.Buffers.Binary;

namespace Blueline.Engine;

/// <summary>A sound in an Ogg Vorbis file. The engine knows its length; only the window decodes it.</summary>
public sealed record AudioClip(string Name, string Path, float Length) : IFileAsset<AudioClip>
{
    const int LongestPage = 65307;

    public static string[] Extensions => [".ogg"];

    // The first page holds the sample rate, the last one the count of samples.
    public static AudioClip Read(string name, string path)
    {
        using var file = File.OpenRead(path);
        var head = new byte[44];
        file.ReadExactly(head);
        var tail = new byte[Math.Min(file.Length, LongestPage)];
        file.Seek(-tail.Length, SeekOrigin.End);
        file.ReadExactly(tail);
        int lastPage = tail.AsSpan().LastIndexOf("OggS"u8);
        if (!head.AsSpan(29).StartsWith("vorbis"u8) || lastPage < 0) throw new InvalidDataException("it is no Ogg Vorbis file.");
        if (!IsWholeLastPage(tail.AsSpan(lastPage))) throw new InvalidDataException("it is cut short.");
        long samples = BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(lastPage + 6));
        return new(name, path, samples / (float)BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan(40)));
    }

    // A page's header ends with the count of its segments and the length of each.
    static bool IsWholeLastPage(ReadOnlySpan<byte> page)
    {
        const int Flags = 5, EndOfStream = 4, HeaderLength = 27;
        if (page.Length < HeaderLength || (page[Flags] & EndOfStream) == 0) return false;
        int segments = page[HeaderLength - 1], length = HeaderLength + segments;
        for (int i = 0; i < segments && length <= page.Length; i++) length += page[HeaderLength + i];
        return length <= page.Length;
    }
}
