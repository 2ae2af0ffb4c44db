using System.Reflection;

namespace Blueline.Platform;

/// <summary>The platform's C functions, which the boundary's generator writes into this class.</summary>
public static partial class Exports
{
    /// <summary>The address of a function, as a library's loader would give it; 0 when there is none.</summary>
    public static nint Find(string name) =>
        typeof(Exports).GetMethod(name, BindingFlags.NonPublic | BindingFlags.Static)?.MethodHandle.GetFunctionPointer() ?? 0;
}
