using System.Runtime.CompilerServices;

namespace Blueline.Engine;

public static partial class Jpeg
{
    /// <summary>Reads the data of a scan bit by bit, up to the next marker.</summary>
    ref struct BitReader(ReadOnlySpan<byte> data)
    {
        readonly ReadOnlySpan<byte> data = data;
        uint bits;
        int count;

        public int Position { get; private set; }

        /// <param name="length">At most 16.</param>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public int Read(int length)
        {
            while (count < length) Fill();
            count -= length;
            return (int)(bits >> count) & (1 << length) - 1;
        }

        /// <summary>The lower half of what fits stands for the negative numbers.</summary>
        public int ReadSigned(int length)
        {
            int value = Read(length);
            return length == 0 || value >= 1 << length - 1 ? value : value - (1 << length) + 1;
        }

        public void SkipRestart()
        {
            count = 0;
            if (MarkerAt(data, Position) is < Marker.FirstRestart or > Marker.LastRestart)
                throw new InvalidDataException("it is damaged.");
            Position += 2;
        }

        void Fill()
        {
            if (Position + 1 >= data.Length) throw new InvalidDataException("it is cut short.");
            byte next = data[Position];
            if (next == 0xFF && data[Position + 1] != 0) throw new InvalidDataException("a scan is cut short.");
            Position += next == 0xFF ? 2 : 1;
            bits = bits << 8 | next;
            count += 8;
        }
    }

    /// <summary>Codes of different lengths; in each length they are consecutive numbers.</summary>
    sealed class Huffman
    {
        public const int LongestCode = 16;

        readonly int[] ends = new int[LongestCode + 1], offsets = new int[LongestCode + 1];
        readonly byte[] values;

        /// <param name="table">How many codes there are of each length, and then what they stand for.</param>
        public Huffman(ReadOnlySpan<byte> table)
        {
            int code = 0, index = 0;
            for (int length = 1; length <= LongestCode; length++)
            {
                code *= 2;
                offsets[length] = index - code;
                code += table[length - 1];
                index += table[length - 1];
                ends[length] = code;
            }
            if (table.Length < LongestCode + index) throw new InvalidDataException("a table is too short.");
            values = table.Slice(LongestCode, index).ToArray();
        }

        public int Size => LongestCode + values.Length;

        public int Read(ref BitReader bits)
        {
            int code = 0;
            for (int length = 1; length <= LongestCode; length++)
            {
                code = code << 1 | bits.Read(1);
                if (code < ends[length]) return values[offsets[length] + code];
            }
            throw new InvalidDataException("a code is unknown.");
        }
    }

    /// <summary>A block is a sum of cosine waves, across and down.</summary>
    static class Waves
    {
        static readonly float[] Heights = [.. Enumerable.Range(0, BlockSide).Select(i => MathF.Cos(i * MathF.PI / 16) / 2)];

        /// <summary>Turns the strengths of the waves into the samples that they add up to.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public static void Sum(Span<float> block)
        {
            for (int row = 0; row < BlockSide; row++) Sum(block[(row * BlockSide)..], 1);
            for (int column = 0; column < BlockSide; column++) Sum(block[column..], BlockSide);
        }

        // Waves of even number are the same seen from both ends, the others are turned over.
        static void Sum(Span<float> line, int step)
        {
            float w1 = line[step], w2 = line[2 * step], w3 = line[3 * step];
            float w5 = line[5 * step], w6 = line[6 * step], w7 = line[7 * step];
            var h = Heights;
            float sum = (line[0] + line[4 * step]) * h[4], difference = (line[0] - line[4 * step]) * h[4];
            float outer = w2 * h[2] + w6 * h[6], inner = w2 * h[6] - w6 * h[2];
            Put(0, sum + outer, w1 * h[1] + w3 * h[3] + w5 * h[5] + w7 * h[7], line, step);
            Put(1, difference + inner, w1 * h[3] - w3 * h[7] - w5 * h[1] - w7 * h[5], line, step);
            Put(2, difference - inner, w1 * h[5] - w3 * h[1] + w5 * h[7] + w7 * h[3], line, step);
            Put(3, sum - outer, w1 * h[7] - w3 * h[5] + w5 * h[3] - w7 * h[1], line, step);
        }

        static void Put(int at, float even, float odd, Span<float> line, int step)
        {
            line[at * step] = even + odd;
            line[(BlockSide - 1 - at) * step] = even - odd;
        }
    }
}
