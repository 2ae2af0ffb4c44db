/*
 * Wraps a byte array held by the library, either one passed in by pointer or one created from
 * managed bytes and owned.
 */
using Nimbar.Native;
using static Nimbar.Native.Types.NBByteArray;

namespace Nimbar.Types;

/// <summary>Bytes that the library keeps.</summary>
public sealed class NBByteArray(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize)
{
    public NBByteArray(byte[] value) : this(nbByteArray_createWithDataR(value), releaseOnFinalize: true) { }

    public byte[]? Value => ReadWhileAlive(static handle => Incoming.Bytes(handle, isOurs: false));
}
