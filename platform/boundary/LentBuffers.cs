using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Blueline.Platform;

/// <summary>
/// Borrowed texts and arrays, in both directions. What is lent to the game keeps its address as long as the string or
/// array that it is a copy of, and at least two pumps.
/// </summary>
public sealed unsafe class LentBuffers
{
    const int LongestKnownText = 64, MostKnownTexts = 4096;

    readonly Lock gate = new();
    readonly ConditionalWeakTable<string, byte[]> texts = [];
    readonly ConditionalWeakTable<object, byte[]> arrays = [];
    readonly Loans loans = new();

    // The game asks for the same few names in every frame, and a frame should allocate nothing.
    readonly HashSet<string> knownTexts = [];

    /// <summary>How many copies there are; exact after a garbage collection.</summary>
    public int Live => texts.Count() + arrays.Count();

    internal nint LendText(string? text)
    {
        if (text is null) return 0;
        return (nint)Lend(texts.GetValue(text, Encode));
    }

    internal T* Lend<T>(object owner, ReadOnlySpan<T> items) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(items);
        if (!arrays.TryGetValue(owner, out byte[]? copy) || copy.Length < bytes.Length)
        {
            copy = GC.AllocateArray<byte>(bytes.Length, pinned: true);
            arrays.AddOrUpdate(owner, copy);
        }
        bytes.CopyTo(copy);
        return (T*)Lend(copy);
    }

    internal string? ReadText(nint text)
    {
        if (text == 0) return null;
        var bytes = MemoryMarshal.CreateReadOnlySpanFromNullTerminated((byte*)text);
        if (bytes.Length > LongestKnownText) return Encoding.UTF8.GetString(bytes);

        Span<char> letters = stackalloc char[LongestKnownText];
        letters = letters[..Encoding.UTF8.GetChars(bytes, letters)];
        lock (gate)
        {
            if (knownTexts.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(letters, out string? known)) return known;
            if (knownTexts.Count == MostKnownTexts) knownTexts.Clear();
            string met = new(letters);
            knownTexts.Add(met);
            return met;
        }
    }

    internal string?[] ReadTexts(nint* first, int count) => [.. new Span<nint>(first, count).ToArray().Select(ReadText)];

    internal void NextPump()
    {
        lock (gate) loans.NextPump();
    }

    void* Lend(byte[] pinned)
    {
        lock (gate) loans.Add(pinned);
        return Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(pinned));
    }

    static byte[] Encode(string text)
    {
        byte[] bytes = GC.AllocateArray<byte>(Encoding.UTF8.GetByteCount(text) + 1, pinned: true);
        Encoding.UTF8.GetBytes(text, bytes);
        return bytes;
    }
}
