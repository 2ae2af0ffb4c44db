using Nimbar.Native;
using static Nimbar.Native.Types.NBIntArray;

namespace Nimbar.Types;

/// <summary>Whole numbers that the library keeps.</summary>
public sealed class NBIntArray(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize)
{
    public NBIntArray(int[] value) : this(nbIntArray_createWithDataR(value), releaseOnFinalize: true) { }

    public int[]? Value => ReadWhileAlive(static handle => Incoming.Ints(handle, isOurs: false));

    /// <summary>The library's own buffer, which lasts only as long as the array.</summary>
    public nint GetUnsafeBuffer(out int length)
    {
        length = 0;
        return IsValid ? nbIntArray_getBuffer(Ptr, out length) : 0;
    }
}
