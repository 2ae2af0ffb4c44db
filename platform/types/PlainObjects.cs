namespace Blueline.Platform;

/// <summary>Native strings and arrays are plain strings and arrays that have been given a handle.</summary>
static class PlainObjects
{
    [Export("nbString_createR"), Export("nbString_getBuffer")]
    public static string Text(string units) => units;

    [Export("nbByteArray_createWithDataR"), Export("nbByteArray_getBuffer")]
    public static byte[] Bytes(byte[] bytes) => bytes;

    [Export("nbIntArray_createWithDataR")]
    public static int[] Ints(int[] ints) => ints;

    [Export("nbIntArray_getBuffer")]
    public static unsafe nint BufferOf(int[] ints, out int length)
    {
        length = ints.Length;
        return (nint)LocalPlatform.Current.Buffers.Lend<int>(ints, ints);
    }
}
