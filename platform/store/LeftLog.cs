using System.Runtime.InteropServices;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Blueline.Platform;

/// <summary>The log that a killed run has left beside its file: pages that are newer than the file's.</summary>
static class LeftLog
{
    /// <summary>What a file begins with, before its first table.</summary>
    public const int FileHeaderLength = 100;

    const int PageSize = 4096, HeaderLength = 32, SaltAt = 16, SumAt = 24;

    /// <summary>Where these stand in front of each page.</summary>
    const int PageNumberAt = 0, PageCountAt = 4, PageSaltAt = 8, PageSumAt = 16, PageAt = 24;

    /// <summary>Where a file's first page has the mark that it shares with its log.</summary>
    const int MarkAt = 68;

    public static int? MarkOf(ReadOnlySpan<byte> file) =>
        file.Length < FileHeaderLength ? null : ReadInt32BigEndian(file[MarkAt..]);

    /// <summary>
    /// Whether the log was written for this file, and has its mark. Where one of them has no sound first page, that is taken for
    /// granted.
    /// </summary>
    public static bool IsOf(ReadOnlySpan<byte> file, ReadOnlySpan<byte> log)
    {
        if (file.Length < FileHeaderLength || !file.StartsWith("SQLite format 3\0"u8)) return true;
        bool hasOther = false;
        for (int at = HeaderLength; at + PageAt + PageSize <= log.Length; at += PageAt + PageSize)
        {
            if (ReadInt32BigEndian(log[(at + PageNumberAt)..]) != 1) continue;
            if (MarkOf(log[(at + PageAt)..]) == MarkOf(file)) return true;
            hasOther = true;
        }
        return !hasOther;
    }

    /// <summary>
    /// Whether a commit stands behind something damaged, where SQLite passes over it in silence. What a kill has broken off has
    /// none behind it.
    /// </summary>
    public static bool IsDamaged(ReadOnlySpan<byte> log)
    {
        if (log.Length < HeaderLength) return false;
        var sum = Sum(default, log[..SumAt]);
        bool isSound = sum == SumIn(log[SumAt..]);
        for (int at = HeaderLength; at + PageAt + PageSize <= log.Length; at += PageAt + PageSize)
        {
            // Each has the sum of all before it.
            var header = log.Slice(at, PageAt);
            sum = Sum(Sum(sum, header[..PageSaltAt]), log.Slice(at + PageAt, PageSize));
            isSound &= sum == SumIn(header[PageSumAt..]) && header[PageSaltAt..PageSumAt].SequenceEqual(log[SaltAt..SumAt]);
            if (!isSound && ReadInt32BigEndian(header[PageCountAt..]) != 0) return true;
        }
        return false;
    }

    static (uint, uint) SumIn(ReadOnlySpan<byte> bytes) => (ReadUInt32BigEndian(bytes), ReadUInt32BigEndian(bytes[4..]));

    static (uint, uint) Sum((uint First, uint Second) sum, ReadOnlySpan<byte> bytes)
    {
        foreach (uint word in MemoryMarshal.Cast<byte, uint>(bytes)) sum = (sum.Second, sum.First + word + sum.Second);
        return sum;
    }
}
