using static Nimbar.Native.PluginHelpers;

namespace Nimbar.Native;

/// <summary>Copies a result at once and, where it is ours, gives it back right then, so that no caller can leak it.</summary>
static unsafe class Incoming
{
    const int LongestKnownText = 64, MostKnownTexts = 1024;

    public static string? Text(nint text, bool isOurs)
    {
        string? copy = MarshalFromUTF8Bytes(text);
        if (isOurs) freeUnmanagedArray(text);
        return copy;
    }

    public static T[]? Array<T>(T* first, int length, bool isOurs) where T : unmanaged
    {
        var copy = first is null ? null : new Span<T>(first, Math.Max(0, length)).ToArray();
        if (isOurs) FreeNativeObjectArray((nint)first);
        return copy;
    }

    /// <summary>A short string that has come before is not made again: the user's ID is asked for in every frame.</summary>
    public static string Units(char* first, int length)
    {
        var units = new ReadOnlySpan<char>(first, length);
        if (length > LongestKnownText) return new(units);

        var known = PluginSession.Current.KnownTexts;
        if (known.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(units, out string? text)) return text;
        if (known.Count == MostKnownTexts) known.Clear();
        text = new(units);
        known.Add(text);
        return text;
    }

    public static string? String(nint handle, bool isOurs) => Read(handle, isOurs, Types.NBString.nbString_getBuffer);
    public static byte[]? Bytes(nint handle, bool isOurs) => Read(handle, isOurs, Types.NBByteArray.nbByteArray_getBuffer);

    public static int[]? Ints(nint handle, bool isOurs) => Read(handle, isOurs, static ints =>
        Array((int*)Types.NBIntArray.nbIntArray_getBuffer(ints, out int length), length, isOurs: false));

    static T? Read<T>(nint handle, bool isOurs, Func<nint, T?> copy) where T : class
    {
        if (handle == 0) return null;
        try { return copy(handle); }
        finally
        {
            if (isOurs) Types.NBObject.nbObject_release(handle);
        }
    }
}
