using System.Runtime.InteropServices;
using static Nimbar.Native.PluginHelpers;

namespace Nimbar.Native;

/// <summary>An argument's native copy, which lasts for one call.</summary>
readonly unsafe ref struct Outgoing
{
    enum Kind { Text, Texts, Object }

    readonly Kind kind;
    readonly int count;

    Outgoing(Kind kind, nint pointer, int count = 0)
    {
        this.kind = kind;
        this.count = count;
        Pointer = pointer;
    }

    public nint Pointer { get; }

    public static Outgoing Text(string? text) => new(Kind.Text, MarshalToUTF8Bytes(text));

    public static Outgoing Text(string?[] texts)
    {
        var block = (nint*)NativeMemory.Alloc((nuint)texts.Length, (nuint)sizeof(nint));
        for (int i = 0; i < texts.Length; i++) block[i] = MarshalToUTF8Bytes(texts[i]);
        return new(Kind.Texts, (nint)block, texts.Length);
    }

    public static Outgoing Object(string? text) => new(Kind.Object, text is null ? 0 : Types.NBString.nbString_createR(text));

    public static Outgoing Object(byte[]? bytes) =>
        new(Kind.Object, bytes is null ? 0 : Types.NBByteArray.nbByteArray_createWithDataR(bytes));

    public void Dispose()
    {
        if (Pointer == 0) return;
        switch (kind)
        {
            case Kind.Text: FreeUTF8Bytes(Pointer); break;
            case Kind.Object: Types.NBObject.nbObject_release(Pointer); break;
            case Kind.Texts:
                foreach (nint text in new Span<nint>((void*)Pointer, count)) FreeUTF8Bytes(text);
                NativeMemory.Free((void*)Pointer);
                break;
        }
    }
}
