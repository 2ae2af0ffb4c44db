using System.Buffers.Binary;

namespace Blueline.Engine;

/// <summary>Reads the photographs that other programs write: grey or coloured, at once or in ever finer scans.</summary>
public static partial class Jpeg
{
    /// <summary>Usual files have a dozen; each costs as much time as a picture.</summary>
    const int MostScans = 64;

    const int BlockSide = 8, BlockArea = BlockSide * BlockSide;

    enum Marker : byte
    {
        Baseline = 0xC0, Extended = 0xC1, Progressive = 0xC2, HuffmanTables = 0xC4, FirstRestart = 0xD0, LastRestart = 0xD7,
        Start = 0xD8, End = 0xD9, Scan = 0xDA, Divisors = 0xDB, RestartInterval = 0xDD,
    }

    /// <summary>Where in a block the coefficients lie, from the coarsest to the finest.</summary>
    static readonly int[] Zigzag = [.. Enumerable.Range(0, BlockArea).OrderBy(DiagonalOf).ThenBy(AlongDiagonal)];

    public static bool IsJpeg(ReadOnlySpan<byte> file) => file.StartsWith<byte>([0xFF, (byte)Marker.Start, 0xFF]);

    /// <summary>Red, green, blue and alpha, top row first.</summary>
    /// <exception cref="InvalidDataException">It is no sound JPEG picture, or larger than wanted.</exception>
    public static (int Width, int Height, byte[] Pixels) Decode(ReadOnlySpan<byte> file, int longestSide)
    {
        if (!IsJpeg(file)) throw new InvalidDataException("it is no JPEG picture.");
        var picture = new Decoder(longestSide);
        int at = 2;
        while (true)
        {
            // Any number of these may stand before a marker, to fill up.
            while (at + 1 < file.Length && file[at] == 0xFF && file[at + 1] == 0xFF) at++;
            var marker = MarkerAt(file, at);
            if (marker == Marker.End) return picture.Finish();
            at += 2;
            int length = at + 2 <= file.Length ? BinaryPrimitives.ReadUInt16BigEndian(file[at..]) : 0;
            if (length < 2 || at + length > file.Length) throw new InvalidDataException("it is cut short.");
            var segment = file.Slice(at + 2, length - 2);
            at += length;
            if (marker == Marker.Scan) at += picture.ReadScan(segment, file[at..]);
            else picture.ReadSegment(marker, segment);
        }
    }

    static Marker MarkerAt(ReadOnlySpan<byte> file, int at) => at + 2 <= file.Length && file[at] == 0xFF
        ? (Marker)file[at + 1]
        : throw new InvalidDataException("it is cut short or damaged.");

    static int DiagonalOf(int at) => at / BlockSide + at % BlockSide;
    static int AlongDiagonal(int at) => DiagonalOf(at) % 2 == 0 ? at % BlockSide : at / BlockSide;
}
