/*
 * Gathers the tables, the frame and the coefficients of one JPEG picture and turns them into
 * pixels. ReadSegment takes what stands outside the scans: the frame creates the planes and their
 * blocks, while code tables and divisors go into numbered slots that later segments may overwrite.
 * ReadScan then fills the planes' coefficients, in one scan or in several. Finish comes last:
 * SamplesOf makes a byte for each position of a plane, and Paint mixes the planes into colours.
 * The frame must come before the first scan, and a Decoder serves only one picture, because its
 * fields keep what was read.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Blueline.Engine;

public static partial class Jpeg
{
    /// <summary>The brightness or one of the two colour differences, which may be coarser.</summary>
    sealed class Plane
    {
        /// <summary>
        /// Across and Down count the blocks, side by side and one below the other, that the plane
        /// gives to one patch of the picture; PlaneFrom keeps both from 1 to 4. Divisors is only a
        /// slot number, so the table itself may still follow after the frame.
        /// </summary>
        public required int ID, Across, Down, Divisors;

        /// <summary>Of blocks. A row may have more of them than the picture needs.</summary>
        public int RowLength, Rows, UsedRowLength, UsedRows;
        /// <summary>
        /// Zero until a scan writes them, and kept from scan to scan, since a later scan adds bits
        /// to what is there. Within a block they lie row by row, as the readers have already undone
        /// the zigzag order.
        /// </summary>
        public short[] Coefficients = [];
        /// <summary>
        /// The file holds averages as differences from the block before, so this is a running sum.
        /// </summary>
        public int LastAverage;
        public Huffman? Averages, Details;

        /// <summary>
        /// With a RowLength of 4, the block in column 1 of row 2 starts at (2 * 4 + 1) * 64 = 576.
        /// </summary>
        public Span<short> Block(int column, int row) => Coefficients.AsSpan((row * RowLength + column) * BlockArea, BlockArea);
    }

    sealed partial class Decoder(int longestSide)
    {
        /// <summary>
        /// Slot numbers from the file are masked with &amp; 3, which keeps them inside these four
        /// entries. An empty slot is reported only when something needs its table.
        /// </summary>
        readonly ushort[]?[] divisors = new ushort[4][];
        readonly Huffman?[] averageCodes = new Huffman[4], detailCodes = new Huffman[4];
        Plane[] planes = [];
        bool isProgressive;
        int width, height, mostAcross, mostDown, restartInterval, scans;

        public void ReadSegment(Marker marker, ReadOnlySpan<byte> segment)
        {
            switch (marker)
            {
                case Marker.Baseline or Marker.Extended or Marker.Progressive:
                    isProgressive = marker == Marker.Progressive;
                    ReadFrame(segment);
                    break;
                case Marker.HuffmanTables: ReadHuffmanTables(segment); break;
                case Marker.Divisors: ReadDivisors(segment); break;
                case Marker.RestartInterval: restartInterval = BinaryPrimitives.ReadUInt16BigEndian(Checked(segment, 2)); break;
                // HuffmanTables, 0xC4, lies in this range as well and is accepted only because its
                // case stands above. A marker that fits no case is passed over.
                case > Marker.Progressive and < Marker.FirstRestart:
                    throw new InvalidDataException("it is packed in a way that hardly anybody uses.");
            }
        }

        public (int Width, int Height, byte[] Pixels) Finish()
        {
            // ReadScan fails without a matching plane, so a finished scan also means that there is
            // a frame with a size.
            if (scans == 0) throw new InvalidDataException("it has no picture.");
            var samples = Array.ConvertAll(planes, SamplesOf);
            var pixels = new byte[width * height * 4];
            for (int y = 0; y < height; y++) Paint(y, samples, pixels.AsSpan(y * width * 4, width * 4));
            return (width, height, pixels);
        }

        static ReadOnlySpan<byte> Checked(ReadOnlySpan<byte> segment, int length) =>
            segment.Length >= length ? segment : throw new InvalidDataException("a part of it is too short.");

        static int BlocksFor(int pixels) => (pixels + BlockSide - 1) / BlockSide;

        void ReadFrame(ReadOnlySpan<byte> segment)
        {
            int count = Checked(segment, 6)[5];
            height = BinaryPrimitives.ReadUInt16BigEndian(segment[1..]);
            width = BinaryPrimitives.ReadUInt16BigEndian(segment[3..]);
            // A second frame is refused, as it would replace planes that may already hold
            // coefficients.
            if (planes is not [] || segment[0] != 8 || count is not (1 or 3))
                throw new InvalidDataException("its colours are of no known kind.");
            // This must come before Measure, which sets aside memory in proportion to these two
            // numbers.
            if (width < 1 || width > longestSide || height < 1 || height > longestSide)
                throw new InvalidDataException($"it claims to be {width} by {height} pixels.");
            var described = Checked(segment, 6 + count * 3)[6..].ToArray();
            planes = [.. described.Chunk(3).Take(count).Select(PlaneFrom)];
            mostAcross = planes.Max(plane => plane.Across);
            mostDown = planes.Max(plane => plane.Down);
            foreach (var plane in planes) Measure(plane);
        }

        static Plane PlaneFrom(byte[] description)
        {
            var plane = new Plane
            {
                ID = description[0], Across = description[1] >> 4, Down = description[1] & 15, Divisors = description[2] & 3,
            };
            return plane is { Across: >= 1 and <= 4, Down: >= 1 and <= 4 }
                ? plane
                : throw new InvalidDataException("a colour has no sound resolution.");
        }

        void Measure(Plane plane)
        {
            // A picture 17 pixels wide needs 3 blocks across. If this plane has Across 2 and so
            // has the finest, patches are 2 blocks wide, so RowLength becomes (3 + 1) / 2 * 2 = 4
            // while UsedRowLength stays 3. The fourth block is only present in scans that
            // interleave planes.
            plane.UsedRowLength = BlocksFor((width * plane.Across + mostAcross - 1) / mostAcross);
            plane.UsedRows = BlocksFor((height * plane.Down + mostDown - 1) / mostDown);
            plane.RowLength = (BlocksFor(width) + mostAcross - 1) / mostAcross * plane.Across;
            plane.Rows = (BlocksFor(height) + mostDown - 1) / mostDown * plane.Down;
            plane.Coefficients = new short[plane.RowLength * plane.Rows * BlockArea];
        }

        void ReadDivisors(ReadOnlySpan<byte> segment)
        {
            while (segment.Length > 0)
            {
                // The upper half of the first byte gives the size of the values, the lower half
                // the slot. A table thus takes 65 or 129 bytes, and several may follow each other
                // in one segment.
                int size = segment[0] >> 4 == 0 ? 1 : 2;
                var values = Checked(segment, 1 + BlockArea * size).Slice(1, BlockArea * size);
                var table = new ushort[BlockArea];
                for (int i = 0; i < BlockArea; i++)
                    table[Zigzag[i]] = size == 1 ? values[i] : BinaryPrimitives.ReadUInt16BigEndian(values[(i * 2)..]);
                divisors[segment[0] & 3] = table;
                segment = segment[(1 + BlockArea * size)..];
            }
        }

        void ReadHuffmanTables(ReadOnlySpan<byte> segment)
        {
            while (segment.Length > 0)
            {
                var tables = segment[0] >> 4 == 0 ? averageCodes : detailCodes;
                var table = new Huffman(Checked(segment, 1 + Huffman.LongestCode)[1..]);
                // Planes keep the table that Choose gave them, so a new one in this slot counts
                // from the next scan on.
                tables[segment[0] & 3] = table;
                segment = segment[(1 + table.Size)..];
            }
        }

        /// <summary>Brightness and colour differences become red, green and blue.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        void Paint(int y, byte[][] samples, Span<byte> row)
        {
            const float Middle = 128;
            bool isGrey = planes.Length == 1;
            for (int x = 0; x < width; x++)
            {
                var pixel = row.Slice(x * 4, 4);
                float light = SampleAt(0, x, y);
                float blue = isGrey ? 0 : SampleAt(1, x, y) - Middle;
                float red = isGrey ? 0 : SampleAt(2, x, y) - Middle;
                pixel[0] = ToByte(light + 1.402f * red);
                pixel[1] = ToByte(light - 0.344136f * blue - 0.714136f * red);
                pixel[2] = ToByte(light + 1.772f * blue);
                pixel[3] = byte.MaxValue;
            }

            int SampleAt(int index, int x, int y)
            {
                var plane = planes[index];
                // A coarser plane repeats its samples: with Across 1 where the finest has 2, x = 4
                // and x = 5 both read sample 2.
                int across = x * plane.Across / mostAcross, down = y * plane.Down / mostDown;
                return samples[index][down * plane.RowLength * BlockSide + across];
            }
        }

        /// <summary>
        /// The cast cuts off the fraction, so adding a half first rounds to the nearest: 99.6
        /// becomes 100.1 and then 100. Clamping catches sums outside the range, which strong
        /// colours easily give.
        /// </summary>
        static byte ToByte(float value) => (byte)Math.Clamp(value + 0.5f, 0, byte.MaxValue);

        byte[] SamplesOf(Plane plane)
        {
            var table = divisors[plane.Divisors] ?? throw new InvalidDataException("a table is missing.");
            var samples = new byte[plane.Coefficients.Length];
            Span<float> block = stackalloc float[BlockArea];
            for (int row = 0; row < plane.Rows; row++)
                for (int column = 0; column < plane.RowLength; column++)
                {
                    var coefficients = plane.Block(column, row);
                    // Both sides are in row order here, because ReadDivisors and the scans put
                    // their values through the same Zigzag.
                    for (int i = 0; i < BlockArea; i++) block[i] = coefficients[i] * table[i];
                    Waves.Sum(block);
                    // A line of samples is RowLength * 8 long and a row of blocks has 8 such
                    // lines. With a RowLength of 4, the block in column 1 of row 2 starts at (2 *
                    // 4 * 8 + 1) * 8 = 520.
                    var into = samples.AsSpan((row * plane.RowLength * BlockSide + column) * BlockSide);
                    // The sums lie around zero, so 128 moves them into the range of a byte.
                    for (int i = 0; i < BlockArea; i++)
                        into[i / BlockSide * plane.RowLength * BlockSide + i % BlockSide] = ToByte(block[i] + 128);
                }
            return samples;
        }
    }
}
