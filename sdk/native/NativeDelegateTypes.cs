using System.Runtime.InteropServices;
using static Nimbar.Helpers.DelegateWrapper;

namespace Nimbar.Native;

/// <summary>
/// The entry points through which the library calls back, on any thread. The letters name what follows the callback's ID:
/// nothing (V), or bools, ints, longs and pointers.
/// </summary>
static unsafe class NativeDelegateTypes
{
    public static void HandToLibrary() => PluginInterface.setupDelegates(
        (nint)(delegate* unmanaged<int, void>)&NativeDelegateFunctionV,
        (nint)(delegate* unmanaged<int, int, void>)&NativeDelegateFunctionB,
        (nint)(delegate* unmanaged<int, int, void>)&NativeDelegateFunctionI,
        (nint)(delegate* unmanaged<int, nint, void>)&NativeDelegateFunctionP,
        (nint)(delegate* unmanaged<int, int, int, void>)&NativeDelegateFunctionII,
        (nint)(delegate* unmanaged<int, int, nint, void>)&NativeDelegateFunctionIP,
        (nint)(delegate* unmanaged<int, long, long, void>)&NativeDelegateFunctionLL,
        (nint)(delegate* unmanaged<int, nint, int, void>)&NativeDelegateFunctionPB,
        (nint)(delegate* unmanaged<int, nint, int, void>)&NativeDelegateFunctionPI,
        (nint)(delegate* unmanaged<int, nint, long, void>)&NativeDelegateFunctionPL,
        (nint)(delegate* unmanaged<int, nint, nint, void>)&NativeDelegateFunctionPP,
        (nint)(delegate* unmanaged<int, int, nint, int, void>)&NativeDelegateFunctionIPI,
        (nint)(delegate* unmanaged<int, nint, long, long, void>)&NativeDelegateFunctionPLL,
        (nint)(delegate* unmanaged<int, nint, nint, nint, void>)&NativeDelegateFunctionPPP,
        (nint)(delegate* unmanaged<int, nint, int, int, void>)&NativeDelegateFunctionPII,
        (nint)(delegate* unmanaged<int, nint, int, int, int, void>)&NativeDelegateFunctionPIII);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionV(int id) =>
        DelayCallDelegate(id, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionB(int id, int a) =>
        DelayCallDelegate(id, a != 0, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionI(int id, int a) =>
        DelayCallDelegate(id, a, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionP(int id, nint a) =>
        DelayCallDelegate(id, a, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionII(int id, int a, int b) =>
        DelayCallDelegate(id, a, b, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionIP(int id, int a, nint b) =>
        DelayCallDelegate(id, a, b, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionLL(int id, long a, long b) =>
        DelayCallDelegate(id, a, b, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPB(int id, nint a, int b) =>
        DelayCallDelegate(id, a, b != 0, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPI(int id, nint a, int b) =>
        DelayCallDelegate(id, a, b, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPL(int id, nint a, long b) =>
        DelayCallDelegate(id, a, b, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPP(int id, nint a, nint b) =>
        DelayCallDelegate(id, a, b, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionIPI(int id, int a, nint b, int c) =>
        DelayCallDelegate(id, a, b, c, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPLL(int id, nint a, long b, long c) =>
        DelayCallDelegate(id, a, b, c, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPPP(int id, nint a, nint b, nint c) =>
        DelayCallDelegate(id, a, b, c, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPII(int id, nint a, int b, int c) =>
        DelayCallDelegate(id, a, b, c, forceRemoveDelegate: false);

    [UnmanagedCallersOnly]
    static void NativeDelegateFunctionPIII(int id, nint a, int b, int c, int d) =>
        DelayCallDelegate(id, a, b, c, d, forceRemoveDelegate: false);
}
