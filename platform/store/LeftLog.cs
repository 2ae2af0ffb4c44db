using System.Runtime.InteropServices;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Blueline.Platform;

/// <summary>The log that a killed run has left beside its file: pages that are newer than the file's.</summary>
static class LeftLog
{
    const int PageSize = Wreck.PageSize, HeaderLength = 32, SaltAt = 16, SumAt = 24;

    /// <summary>Where these stand in front of each page.</summary>
    const int PageNumberAt = 0, PageCountAt = 4, PageSaltAt = 8, PageSumAt = 16, PageAt = 24;

    /// <summary>Where a file's first page has the mark that it shares with its log.</summary>
    const int MarkAt = 68, MarkLength = 4;

    /// <summary>
    /// Whether the log was written for this file, and has its mark. Where one of them has no sound first page, that is taken for
    /// granted.
    /// </summary>
    public static bool IsOf(ReadOnlySpan<byte> pages, ReadOnlySpan<byte> log)
    {
        if (pages.Length < PageSize || !pages.StartsWith("SQLite format 3\0"u8)) return true;
        bool hasOther = false;
        for (int at = HeaderLength; at + PageAt + PageSize <= log.Length; at += PageAt + PageSize)
        {
            if (ReadInt32BigEndian(log[(at + PageNumberAt)..]) != 1) continue;
            if (log.Slice(at + PageAt + MarkAt, MarkLength).SequenceEqual(pages.Slice(MarkAt, MarkLength))) return true;
            hasOther = true;
        }
        return !hasOther;
    }

    public static int? MarkOf(ReadOnlySpan<byte> pages) =>
        pages.Length < PageSize ? null : ReadInt32BigEndian(pages[MarkAt..]);

    /// <summary>The file's pages as the last whole commit has left them.</summary>
    public static byte[] PutInto(byte[] pages, ReadOnlySpan<byte> log)
    {
        if (log.Length < HeaderLength || !IsOf(pages, log)) return pages;
        var salt = log[SaltAt..SumAt];
        var sum = Sum(default, log[..SumAt]);
        var commit = new Dictionary<int, int>();
        for (int at = HeaderLength; at + PageAt + PageSize <= log.Length; at += PageAt + PageSize)
        {
            // Each has the sum of all before it. After the last one come those of an older log, or what the kill has broken off.
            var header = log.Slice(at, PageAt);
            sum = Sum(Sum(sum, header[..PageSaltAt]), log.Slice(at + PageAt, PageSize));
            var known = (ReadUInt32BigEndian(header[PageSumAt..]), ReadUInt32BigEndian(header[(PageSumAt + 4)..]));
            if (sum != known || !header[PageSaltAt..PageSumAt].SequenceEqual(salt)) break;

            commit[ReadInt32BigEndian(header[PageNumberAt..])] = at + PageAt;
            int count = ReadInt32BigEndian(header[PageCountAt..]);
            if (count is <= 0 or > (int)(Database.MostBytes / PageSize)) continue;
            Array.Resize(ref pages, count * PageSize);
            foreach (var (number, place) in commit)
                if (number > 0 && number <= count) log.Slice(place, PageSize).CopyTo(pages.AsSpan((number - 1) * PageSize));
            commit.Clear();
        }
        return pages;
    }

    static (uint, uint) Sum((uint First, uint Second) sum, ReadOnlySpan<byte> bytes)
    {
        foreach (uint word in MemoryMarshal.Cast<byte, uint>(bytes)) sum = (sum.Second, sum.First + word + sum.Second);
        return sum;
    }
}
