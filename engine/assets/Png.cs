using System.Buffers.Binary;

namespace Blueline.Engine;

/// <summary>Checks a picture file without decoding it; the window does that only when the picture is first drawn.</summary>
static class Png
{
    const int SignatureLength = 8, ChunkFrame = 12;

    static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(Remainder)];

    public static (int Width, int Height) CheckedSize(ReadOnlySpan<byte> file)
    {
        if (file.Length < SignatureLength || !file[1..].StartsWith("PNG"u8))
            throw new InvalidDataException("it is no PNG picture.");

        // A chunk is its length, four letters, its data, and the check sum of the last two.
        for (var rest = file[SignatureLength..]; ;)
        {
            int length = rest.Length < ChunkFrame ? -1 : BinaryPrimitives.ReadInt32BigEndian(rest);
            if (length < 0 || length > rest.Length - ChunkFrame) throw new InvalidDataException("it is cut short.");
            var chunk = rest.Slice(4, 4 + length);
            if (CheckSum(chunk) != BinaryPrimitives.ReadUInt32BigEndian(rest[(8 + length)..]))
                throw new InvalidDataException("a check sum is wrong.");
            if (chunk.StartsWith("IEND"u8)) break;
            rest = rest[(ChunkFrame + length)..];
        }
        return (BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]));
    }

    static uint CheckSum(ReadOnlySpan<byte> bytes)
    {
        uint sum = uint.MaxValue;
        foreach (byte next in bytes) sum = Remainders[(byte)sum ^ next] ^ sum >> 8;
        return ~sum;
    }

    static uint Remainder(int value)
    {
        uint rest = (uint)value;
        for (int bit = 0; bit < 8; bit++) rest = rest >> 1 ^ (rest & 1) * 0xEDB88320;
        return rest;
    }
}
