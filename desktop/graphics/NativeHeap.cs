using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>The heap of the C library, in which a software renderer keeps its pictures and meshes.</summary>
static unsafe class NativeHeap
{
    static readonly nint trim =
        NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "malloc_trim", out nint found)
            ? found : 0;

    /// <summary>On Linux it would keep what is freed for good: hundreds of megabytes after a few stadiums.</summary>
    public static void GiveBackFreed()
    {
        if (trim != 0) ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
