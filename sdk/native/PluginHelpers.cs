using System.Runtime.InteropServices;

namespace Nimbar.Native;

/// <summary>How texts, arrays and times cross the boundary.</summary>
public static unsafe partial class PluginHelpers
{
    public static readonly DateTime TOLLMARK_EPOCH = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    public static nint MarshalToUTF8Bytes(string? stringValue) => Marshal.StringToCoTaskMemUTF8(stringValue);
    public static void FreeUTF8Bytes(nint utf8Value) => Marshal.FreeCoTaskMem(utf8Value);
    public static string? MarshalFromUTF8Bytes(nint utf8Value) => Marshal.PtrToStringUTF8(utf8Value);

    public static void FreeNativeObjectArray(nint block) => freeUnmanagedArray(block);

    /// <summary>Copies all values at the first step; the block stays the caller's.</summary>
    public static IEnumerable<nint> EnumerateNativeObjectArray(nint block, int length)
    {
        if (block == 0) yield break;
        nint[] values = new nint[length];
        Marshal.Copy(block, values, 0, length);
        foreach (nint value in values) yield return value;
    }

    public static DateTime MarshalFromSecondsSinceEpoch(double seconds) =>
        TOLLMARK_EPOCH.AddMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));

    public static double MarshalToSecondsSinceEpoch(DateTime time) => (time - TOLLMARK_EPOCH).TotalSeconds;
}
