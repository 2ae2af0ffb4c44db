using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Blueline.Engine;

/// <summary>Checks, reads and writes picture files.</summary>
public static partial class Png
{
    /// <summary>A chunk is its length, four letters, its data, and the check sum of the last two.</summary>
    const int ChunkFrame = 12, HeaderLength = 13;
    const string HeaderChunk = "IHDR", DataChunk = "IDAT", EndChunk = "IEND";

    static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(Remainder)];

    static ReadOnlySpan<byte> Signature => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Checks a file without decoding it.</summary>
    public static (int Width, int Height) CheckedSize(ReadOnlySpan<byte> file) => SizeIn(file[Chunks(file)[0].Data], LongestSide);

    /// <param name="pixels">Red, green, blue and alpha, top row first.</param>
    public static byte[] Encode(int width, int height, ReadOnlySpan<byte> pixels)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        header[8] = 8;
        header[9] = (byte)ColorType.Rgba;
        return
        [
            .. Signature, .. Chunk(HeaderChunk, header), .. Chunk(DataChunk, Packed(width * 4, height, pixels)),
            .. Chunk(EndChunk, []),
        ];
    }

    static byte[] Packed(int rowLength, int rows, ReadOnlySpan<byte> pixels)
    {
        var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Optimal))
        {
            var differences = new byte[rowLength];
            for (int y = 0; y < rows; y++)
            {
                var row = pixels.Slice(y * rowLength, rowLength);
                for (int i = 0; i < rowLength; i++) differences[i] = (byte)(i < 4 ? row[i] : row[i] - row[i - 4]);
                packer.WriteByte((byte)Filter.Left);
                packer.Write(differences);
            }
        }
        return packed.ToArray();
    }

    static byte[] Chunk(string name, ReadOnlySpan<byte> data)
    {
        var chunk = new byte[ChunkFrame + data.Length];
        BinaryPrimitives.WriteInt32BigEndian(chunk, data.Length);
        Encoding.ASCII.GetBytes(name, chunk.AsSpan(4));
        data.CopyTo(chunk.AsSpan(8));
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(^4), CheckSum(chunk.AsSpan(4..^4)));
        return chunk;
    }

    /// <summary>The first is the header.</summary>
    static List<(string Name, Range Data)> Chunks(ReadOnlySpan<byte> file, bool wasChecked = false)
    {
        if (!file.StartsWith(Signature)) throw new InvalidDataException("it is no PNG picture.");
        List<(string Name, Range Data)> chunks = [];
        int start = Signature.Length;
        while (chunks is not [.., (EndChunk, _)])
        {
            var rest = file[start..];
            int length = rest.Length < ChunkFrame ? -1 : BinaryPrimitives.ReadInt32BigEndian(rest);
            if (length < 0 || length > rest.Length - ChunkFrame) throw new InvalidDataException("it is cut short.");
            if (!wasChecked && CheckSum(rest.Slice(4, 4 + length)) != BinaryPrimitives.ReadUInt32BigEndian(rest[(8 + length)..]))
                throw new InvalidDataException("a check sum is wrong.");
            chunks.Add((Encoding.ASCII.GetString(rest[4..8]), (start + 8)..(start + 8 + length)));
            start += ChunkFrame + length;
        }
        if (chunks[0].Name != HeaderChunk || file[chunks[0].Data].Length != HeaderLength)
            throw new InvalidDataException("it has no header.");
        return chunks;
    }

    static (int Width, int Height) SizeIn(ReadOnlySpan<byte> header, int longestSide)
    {
        int width = BinaryPrimitives.ReadInt32BigEndian(header), height = BinaryPrimitives.ReadInt32BigEndian(header[4..]);
        if (width < 1 || width > longestSide || height < 1 || height > longestSide)
            throw new InvalidDataException($"it claims to be {width} by {height} pixels.");
        return (width, height);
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
