using System.Runtime.InteropServices;
using System.Text;

namespace Blueline.Platform;

/// <summary>Texts and arrays that are the game's to free.</summary>
public static unsafe class OwnedBlocks
{
    static int live;

    /// <summary>How many blocks the game has been given and not yet freed.</summary>
    public static int Live => live;

    internal static nint Text(string? text) => text is null ? 0 : (nint)Copy<byte>(Encoding.UTF8.GetBytes(text + '\0'));

    internal static T* Copy<T>(ReadOnlySpan<T> items) where T : unmanaged
    {
        var block = (T*)NativeMemory.Alloc((nuint)items.Length, (nuint)sizeof(T));
        items.CopyTo(new(block, items.Length));
        Interlocked.Increment(ref live);
        return block;
    }

    [Export("freeUnmanagedArray")]
    internal static void Free(nint block)
    {
        if (block == 0) return;
        NativeMemory.Free((void*)block);
        Interlocked.Decrement(ref live);
    }
}
