/*
 * Turns a PNG file into rows of red, green, blue and alpha bytes. Decode joins the data chunks,
 * hands palette and transparency to a Decoder made from the header, and lets it read the unpacked
 * stream. For each pass the Decoder reads a row, undoes its filter with the help of the row above,
 * and Spread puts the pixels in their places. Palette and Transparency must be set before Read,
 * since the colours are worked out while the rows come in.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;

namespace Blueline.Engine;

// Every form of the format is read: grey, colour and palette, at any depth, interlaced or not.
public static partial class Png
{
    /// <summary>A file from outside can't make the game set aside more than a picture with this side needs.</summary>
    public const int LongestSide = 8192;

    enum ColorType : byte { Grey = 0, Rgb = 2, Palette = 3, GreyAlpha = 4, Rgba = 6 }

    enum Filter : byte { None, Left, Above, Mean, Paeth }

    /// <summary>The pixels from x and y on, in steps across and down.</summary>
    readonly record struct Pass(int X, int Y, int Across, int Down);

    /// <summary>
    /// A picture that isn't interlaced is treated as a single pass over every pixel, so both kinds
    /// take the same path.
    /// </summary>
    static readonly Pass[] Whole = [new(0, 0, 1, 1)];

    /// <summary>
    /// The passes stand in the order in which their rows follow each other in the stream, and
    /// together they meet each pixel of an 8 by 8 square once.
    /// </summary>
    static readonly Pass[] Interlaced =
        [new(0, 0, 8, 8), new(4, 0, 8, 8), new(0, 4, 4, 8), new(2, 0, 4, 4), new(0, 2, 2, 4), new(1, 0, 2, 2), new(0, 1, 1, 2)];

    /// <summary>Red, green, blue and alpha, top row first.</summary>
    /// <param name="wasChecked">Its check sums were right when it was loaded.</param>
    /// <exception cref="InvalidDataException">It is no sound PNG picture, or larger than wanted.</exception>
    public static (int Width, int Height, byte[] Pixels) Decode(
        ReadOnlySpan<byte> file, int longestSide = LongestSide, bool wasChecked = false)
    {
        var chunks = Chunks(file, wasChecked);
        var picture = new Decoder(file[chunks[0].Data], longestSide);
        var packed = new MemoryStream(file.Length);
        foreach (var (name, data) in chunks)
        {
            // The data chunks are pieces of one packed stream, cut anywhere, so they are joined
            // before unpacking.
            if (name == DataChunk) packed.Write(file[data]);
            else if (name == "PLTE") picture.Palette = file[data].ToArray();
            else if (name == "tRNS") picture.Transparency = file[data].ToArray();
        }
        packed.Position = 0;
        using var rows = new ZLibStream(packed, CompressionMode.Decompress);
        // InvalidDataException is no IOException, so the messages from within Read pass through
        // unchanged.
        try { return (picture.Width, picture.Height, picture.Read(rows)); }
        catch (IOException fault) { throw new InvalidDataException("its rows can't be unpacked.", fault); }
    }

    sealed class Decoder
    {
        readonly int depth, channels;
        readonly ColorType type;
        readonly Pass[] passes;

        public readonly int Width, Height;

        /// <summary>The second holds an alpha for each entry of the palette, or else the one colour that is clear.</summary>
        public byte[] Palette = [], Transparency = [];

        public Decoder(ReadOnlySpan<byte> header, int longestSide)
        {
            (Width, Height) = SizeIn(header, longestSide);
            depth = header[8];
            type = (ColorType)header[9];
            passes = header[12] == 0 ? Whole : Interlaced;
            // Depths below 8 are let through only with a single channel, so a pixel is either
            // smaller than a byte or a whole number of bytes. Unfilter and Sample rely on that.
            channels = (type, depth) switch
            {
                (ColorType.Grey or ColorType.Palette, 1 or 2 or 4 or 8) or (ColorType.Grey, 16) => 1,
                (ColorType.GreyAlpha, 8 or 16) => 2,
                (ColorType.Rgb, 8 or 16) => 3,
                (ColorType.Rgba, 8 or 16) => 4,
                _ => throw new InvalidDataException("its colours are of no known kind."),
            };
        }

        public byte[] Read(Stream rows)
        {
            var pixels = new byte[Width * Height * 4];
            foreach (var pass in passes)
                if (pass.X < Width) Read(rows, pass, pixels);
            return pixels;
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        static void Unfilter(Filter filter, Span<byte> row, ReadOnlySpan<byte> above, int step)
        {
            if (filter == Filter.None) return;
            if (filter > Filter.Paeth) throw new InvalidDataException("a row has no known filter.");
            // Works in place from left to right, so row[i - step] is already restored when it is
            // needed. Sums wrap round as the format wants: 250 + 10 gives 4. Starting at step
            // leaves the leading zeros alone.
            for (int i = step; i < row.Length; i++)
                row[i] += filter switch
                {
                    Filter.Left => row[i - step],
                    Filter.Above => above[i],
                    Filter.Mean => (byte)((row[i - step] + above[i]) / 2),
                    _ => Paeth(row[i - step], above[i], above[i - step]),
                };
        }

        /// <summary>Whichever neighbour is nearest to what the three of them suggest.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        static byte Paeth(int left, int above, int corner)
        {
            // Finds the nearest without measuring distances. For left 10 and above 20, a corner of
            // 12 gives the threshold 6 and the result 20; 15 gives 15 and the corner itself; 18
            // gives 24 and the result 10.
            int threshold = 3 * corner - left - above, low = Math.Min(left, above), high = Math.Max(left, above);
            int notLow = high <= threshold ? low : corner;
            return (byte)(threshold <= low ? high : notLow);
        }

        // Each row has a pixel of zeros before it, as the filters expect.
        void Read(Stream rows, Pass pass, byte[] pixels)
        {
            // Rounds up, as a last incomplete step still has a pixel: width 10 from x = 4 in steps
            // of 8 gives (6 + 7) / 8 = 1.
            int count = (Width - pass.X + pass.Across - 1) / pass.Across;
            // Filters look back a whole pixel, or one byte where pixels are smaller. Rows end on
            // full bytes, so 10 pixels of 1 bit take 2.
            int step = Math.Max(channels * depth / 8, 1), length = (count * channels * depth + 7) / 8;
            // New for each pass, because the first row of a pass has only zeros above it.
            byte[] row = new byte[step + length], above = new byte[step + length];
            for (int y = pass.Y; y < Height; y += pass.Down)
            {
                // At the end of the stream this is -1 and becomes 255, but the missing samples are
                // reported before Unfilter sees it.
                var filter = (Filter)rows.ReadByte();
                var samples = row.AsSpan(step);
                if (rows.ReadAtLeast(samples, length, throwOnEndOfStream: false) < length)
                    throw new InvalidDataException("it has too few rows.");
                Unfilter(filter, row, above, step);
                Spread(samples, count, pixels.AsSpan((y * Width + pass.X) * 4), pass.Across * 4);
                (row, above) = (above, row);
            }
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        void Spread(ReadOnlySpan<byte> row, int count, Span<byte> into, int stride)
        {
            // The commonest forms need neither scaling nor a search for the clear colour, so their
            // bytes are copied as they are.
            bool isPlain = depth == 8 && channels >= 3 && Transparency is [];
            for (int x = 0; x < count; x++)
            {
                int at = x * channels;
                uint pixel = isPlain
                    ? Pack(row[at], row[at + 1], row[at + 2], channels == 4 ? row[at + 3] : byte.MaxValue)
                    : PixelAt(row, at);
                // Pack puts red in the lowest byte, and writing that byte first gives red, green,
                // blue, alpha on any machine.
                BinaryPrimitives.WriteUInt32LittleEndian(into[(x * stride)..], pixel);
            }
        }

        static uint Pack(int red, int green, int blue, int alpha) => (uint)(red | green << 8 | blue << 16 | alpha << 24);

        uint PixelAt(ReadOnlySpan<byte> row, int at)
        {
            if (type == ColorType.Palette) return PaletteEntry(Sample(row, at));
            bool hasAlpha = type is ColorType.GreyAlpha or ColorType.Rgba;
            // Transparency counts only where pixels have no alpha of their own.
            int alpha = hasAlpha ? Level(row, at + channels - 1) : IsClear(row, at) ? 0 : byte.MaxValue;
            int first = Level(row, at);
            return channels < 3 ? Pack(first, first, first, alpha) : Pack(first, Level(row, at + 1), Level(row, at + 2), alpha);
        }

        uint PaletteEntry(int index)
        {
            if (index >= Palette.Length / 3) throw new InvalidDataException("a colour is not in its palette.");
            // Transparency may be shorter than the palette; the entries beyond its end are opaque.
            int alpha = index < Transparency.Length ? Transparency[index] : byte.MaxValue;
            return Pack(Palette[index * 3], Palette[index * 3 + 1], Palette[index * 3 + 2], alpha);
        }

        bool IsClear(ReadOnlySpan<byte> row, int at)
        {
            // The clear colour has two bytes for each channel, whatever the depth: 2 for grey, 6
            // for colour. Any other length means that there is none.
            if (Transparency.Length != channels * 2) return false;
            // Compares the samples before they are scaled: at 16 bits, 0 and 256 both end up as
            // level 0, yet only one of them may be the clear one.
            for (int i = 0; i < channels; i++)
                if (Sample(row, at + i) != BinaryPrimitives.ReadUInt16BigEndian(Transparency.AsSpan(i * 2))) return false;
            return true;
        }

        /// <summary>
        /// Stretches the range of the depth to that of a byte: at 4 bits, 5 becomes 5 * 255 / 15 =
        /// 85.
        /// </summary>
        int Level(ReadOnlySpan<byte> row, int at) => Sample(row, at) * byte.MaxValue / ((1 << depth) - 1);

        /// <summary>
        /// The position counts samples, not bytes, and small samples fill a byte from its highest
        /// bits down. At 2 bits, sample 5 lies in byte 1 and is shifted right by 8 - 2 - 2 = 4.
        /// </summary>
        int Sample(ReadOnlySpan<byte> row, int at) => depth == 16
            ? BinaryPrimitives.ReadUInt16BigEndian(row[(at * 2)..])
            : row[at * depth / 8] >> (8 - depth - at * depth % 8) & (1 << depth) - 1;
    }
}
