/*
 * Wraps a string held by the library, either one passed in by pointer or one created from managed
 * text and owned.
 */
using Nimbar.Native;
using static Nimbar.Native.Types.NBString;

namespace Nimbar.Types;

/// <summary>A string that the library keeps.</summary>
public sealed class NBString(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize)
{
    public NBString(string value) : this(nbString_createR(value), releaseOnFinalize: true) { }

    public string? Value => ReadWhileAlive(static handle => Incoming.String(handle, isOurs: false));
}
