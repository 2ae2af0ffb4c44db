/*
 * Marshals a string to unmanaged UTF-8 memory once and frees it on Dispose, or in the finalizer if
 * nobody disposed it.
 */
using Nimbar.Native;

namespace Nimbar.Types;

/// <summary>A UTF-8 copy of a string that keeps its address over several calls.</summary>
public sealed class NativeUTF8String(string? value) : IDisposable
{
    ~NativeUTF8String() => Free();

    public nint NativePtr { get; private set; } = PluginHelpers.MarshalToUTF8Bytes(value);

    public static implicit operator nint(NativeUTF8String? text) => text?.NativePtr ?? 0;

    public static string? ConvertFromNativeUTF8(nint nativePtr, bool freeOnReturn = false) =>
        Incoming.Text(nativePtr, freeOnReturn);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    void Free()
    {
        PluginHelpers.FreeUTF8Bytes(NativePtr);
        // Zeroed so that a second Dispose doesn't hand the same address to be freed again.
        NativePtr = 0;
    }
}
