using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>The heap of the C library, in which pictures are decoded and a software renderer keeps them.</summary>
static unsafe class NativeHeap
{
    const int SpareOption = -1, LargeBlockOption = -3;

    // A frame of the software renderer takes and frees less than these, and so never has to ask the system.
    const int SpareBytes = 8 << 20, LargeBlockBytes = 1 << 20;

    /// <summary>Left alone, Linux keeps what each thread has freed: hundreds of megabytes after a few stadiums.</summary>
    public static void GiveBackLargeBlocks()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out nint library)) return;
        var setOption = (delegate* unmanaged<int, int, int>)NativeLibrary.GetExport(library, "mallopt");
        setOption(LargeBlockOption, LargeBlockBytes);
        setOption(SpareOption, SpareBytes);
    }
}
