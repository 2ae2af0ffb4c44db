/*
 * Unpacks the data of a scan into the coefficients of the planes that the frame has made. ReadScan
 * checks the header, lets Choose give the planes their code tables, and hands one BitReader by
 * reference from block to block. A lone plane is walked by its own blocks, several are interleaved
 * patch by patch, and both ways lead to ReadBlock, which treats the average and the details apart.
 * Progressive scans may return to the same blocks to add lower bits. LastAverage and emptyBlocks
 * carry over between blocks until RestartIfDue clears them.
 */
namespace Blueline.Engine;

public static partial class Jpeg
{
    sealed partial class Decoder
    {
        /// <summary>Which coefficients a scan brings, and how many bits they lacked before and lack after it.</summary>
        readonly record struct Part(int First, int Last, int MissingBefore, int Missing);

        /// <summary>How many more blocks bring nothing new.</summary>
        int emptyBlocks;

        /// <summary>Says how long the scan's data is.</summary>
        public int ReadScan(ReadOnlySpan<byte> header, ReadOnlySpan<byte> data)
        {
            int count = Checked(header, 1)[0];
            // A count, two bytes for each plane and three closing bytes make 4 + count * 2.
            Checked(header, 4 + count * 2);
            scans++;
            if (count is < 1 or > 3 || scans > MostScans) throw new InvalidDataException("its scans make no sense.");
            var scanned = new Plane[count];
            for (int i = 0; i < count; i++) scanned[i] = Choose(header[1 + i * 2], header[2 + i * 2]);
            var end = header[(1 + count * 2)..];
            // The closing bytes only matter to progressive pictures; otherwise a scan brings all
            // 64 coefficients with no bits missing.
            var part = isProgressive ? new Part(end[0], end[1], end[2] >> 4, end[2] & 15) : new(0, BlockArea - 1, 0, 0);
            if (part.First > part.Last || part.Last >= BlockArea || part.First > 0 && count > 1 || part.Missing > 13)
                throw new InvalidDataException("its scans make no sense.");

            var bits = new BitReader(data);
            if (count == 1) ReadAlone(scanned[0], part, ref bits);
            else ReadTogether(scanned, part, ref bits);
            // The data passed in runs to the end of the file, so only the reader knows where the
            // scan stopped. Decode looks for the next marker from there.
            return bits.Position;
        }

        Plane Choose(int id, int codes)
        {
            var plane = Array.Find(planes, plane => plane.ID == id) ?? throw new InvalidDataException("a colour is missing.");
            // The upper half of the byte picks the averages' table, the lower half the details'.
            // Either may be null here, since a scan need not use both; the readers complain once
            // they need one.
            plane.Averages = averageCodes[codes >> 4 & 3];
            plane.Details = detailCodes[codes & 3];
            return plane;
        }

        void ReadAlone(Plane plane, Part part, ref BitReader bits)
        {
            // Only blocks that the picture covers are stored when a plane comes alone, so the
            // padding at the right and at the bottom must not be counted.
            for (int i = 0; i < plane.UsedRowLength * plane.UsedRows; i++)
            {
                RestartIfDue(i, ref bits);
                ReadBlock(plane, plane.Block(i % plane.UsedRowLength, i / plane.UsedRowLength), part, ref bits);
            }
        }

        /// <summary>The planes take turns, each with the blocks of the same patch of the picture.</summary>
        void ReadTogether(Plane[] scanned, Part part, ref BitReader bits)
        {
            // Measure multiplies the same number of patches by each plane's own Across and Down,
            // so the first plane can speak for the others.
            int across = planes[0].RowLength / planes[0].Across, down = planes[0].Rows / planes[0].Down;
            for (int i = 0; i < across * down; i++)
            {
                RestartIfDue(i, ref bits);
                foreach (var plane in scanned)
                    for (int block = 0; block < plane.Across * plane.Down; block++)
                    {
                        // With 3 patches across and a plane of 2 by 2 blocks, patch 5 is the last
                        // of the second row: its blocks lie in columns 4 and 5 of rows 2 and 3.
                        int column = i % across * plane.Across + block % plane.Across;
                        int row = i / across * plane.Down + block / plane.Across;
                        ReadBlock(plane, plane.Block(column, row), part, ref bits);
                    }
            }
        }

        void RestartIfDue(int index, ref BitReader bits)
        {
            // The index counts blocks in ReadAlone but patches in ReadTogether. Index 0 has no
            // restart marker to skip, yet still clears what the scan before left behind.
            bool isDue = restartInterval > 0 && index > 0 && index % restartInterval == 0;
            if (!isDue && index > 0) return;
            if (isDue) bits.SkipRestart();
            emptyBlocks = 0;
            foreach (var plane in planes) plane.LastAverage = 0;
        }

        void ReadBlock(Plane plane, Span<short> block, Part part, ref BitReader bits)
        {
            if (part.First == 0) ReadAverage(plane, ref block[0], part, ref bits);
            int first = Math.Max(part.First, 1);
            // A scan of averages alone, from 0 to 0, ends here and so needs no table for details.
            if (first > part.Last) return;
            var codes = plane.Details ?? throw new InvalidDataException("a table is missing.");
            if (part.MissingBefore == 0) ReadDetails(codes, block, first, part, ref bits);
            else RefineDetails(codes, block, first, part, ref bits);
        }

        static void ReadAverage(Plane plane, ref short average, Part part, ref BitReader bits)
        {
            if (part.MissingBefore > 0)
            {
                // The shift left this bit empty, so it can be set directly, in negative numbers
                // too: 5 with one bit missing is stored as 10, and a 1 makes it 11.
                average |= (short)(bits.Read(1) << part.Missing);
                return;
            }
            var codes = plane.Averages ?? throw new InvalidDataException("a table is missing.");
            plane.LastAverage += bits.ReadSigned(codes.Read(ref bits) & 15);
            average = (short)(plane.LastAverage << part.Missing);
        }

        void ReadDetails(Huffman codes, Span<short> block, int first, Part part, ref BitReader bits)
        {
            if (emptyBlocks > 0)
            {
                emptyBlocks--;
                return;
            }
            for (int i = first; i <= part.Last; i++)
            {
                // Code 0x35 skips 3 zeros and then reads a coefficient of 5 bits. 0xF0 is no end
                // but 16 zeros: it skips 15 here and the loop steps over one more.
                int code = codes.Read(ref bits), zeros = code >> 4, length = code & 15;
                if (length == 0 && zeros < 15)
                {
                    // This block is part of the run and already done, hence the - 1.
                    emptyBlocks = ReadRun(zeros, ref bits) - 1;
                    return;
                }
                i += zeros;
                if (i > part.Last) throw new InvalidDataException("a block is too long.");
                block[Zigzag[i]] = (short)(bits.ReadSigned(length) << part.Missing);
            }
        }

        /// <summary>How many blocks, from this one on, bring nothing more.</summary>
        static int ReadRun(int length, ref BitReader bits) => (1 << length) + bits.Read(length);

        /// <summary>What is known already gets one more bit, and between it stand new coefficients.</summary>
        void RefineDetails(Huffman codes, Span<short> block, int first, Part part, ref BitReader bits)
        {
            int i = first;
            while (emptyBlocks == 0 && i <= part.Last)
            {
                int code = codes.Read(ref bits), zeros = code >> 4;
                bool isNew = (code & 15) != 0;
                if (!isNew && zeros < 15)
                {
                    // This block stays in the count, unlike in ReadDetails, because its known
                    // coefficients still need their bits; the end of the method takes it off.
                    emptyBlocks = ReadRun(zeros, ref bits);
                    break;
                }
                // The sign bit stands before the bits that refine the coefficients passed on the
                // way, so it has to be read before RefineUntil.
                int value = !isNew ? 0 : bits.Read(1) == 1 ? 1 << part.Missing : -1 << part.Missing;
                i = RefineUntil(zeros, block, i, part, ref bits);
                if (i <= part.Last) block[Zigzag[i]] = (short)value;
                i++;
            }
            if (emptyBlocks == 0) return;
            // A block has at most 63 details, so a count of 64 can't run out and the walk goes on
            // to part.Last.
            RefineUntil(BlockArea, block, i, part, ref bits);
            emptyBlocks--;
        }

        /// <summary>Stops at the unknown coefficient that comes after so many others.</summary>
        static int RefineUntil(int unknown, Span<short> block, int i, Part part, ref BitReader bits)
        {
            for (; i <= part.Last; i++)
            {
                ref short known = ref block[Zigzag[i]];
                // The bit moves the value away from zero: -12 with one bit still missing becomes
                // -14. Setting the bit as ReadAverage does would give -10.
                if (known != 0) known += (short)(bits.Read(1) * Math.Sign(known) << part.Missing);
                else if (unknown == 0) return i;
                else unknown--;
            }
            return i;
        }
    }
}
