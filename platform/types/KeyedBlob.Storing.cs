using System.Runtime.InteropServices;

namespace Blueline.Platform;

// Stored form: the version, the number of items, then each item's key, type and value.
public sealed partial class KeyedBlob
{
    const int DeepestNesting = 32;

    internal string? FilePath { get; init; }

    /// <summary>None when the bytes are no blob.</summary>
    public static KeyedBlob? FromBytes(byte[] bytes)
    {
        try { return Read(new(new MemoryStream(bytes)), depth: 0); }
        catch (Exception fault) when (fault is IOException or FormatException) { return null; }
    }

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        Write(new(bytes));
        return bytes.ToArray();
    }

    [Export("nbKeyedDataBlob_readFromFile")]
    public bool ReadFromFile()
    {
        try
        {
            if (FilePath is null || FromBytes(File.ReadAllBytes(FilePath)) is not { } stored) return false;
            items = stored.items;
            DataFormatVersion = stored.DataFormatVersion;
            Modified = false;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>Replaces the file whole or not at all.</summary>
    [Export("nbKeyedDataBlob_writeToFile")]
    public bool WriteToFile()
    {
        if (FilePath is null) return false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
            File.WriteAllBytes(FilePath + ".new", ToBytes());
            File.Move(FilePath + ".new", FilePath, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return false; }
    }

    void Write(BinaryWriter output)
    {
        output.Write(DataFormatVersion);
        output.Write(items.Count);
        foreach (var (key, item) in items)
        {
            output.Write(key);
            output.Write((byte)item.Type);
            switch (item.Value)
            {
                case byte small: output.Write(small); break;
                case int whole: output.Write(whole); break;
                case float real: output.Write(real); break;
                case string text: output.Write(text); break;
                case byte[] bytes: WriteBytes(output, bytes); break;
                case int[] ints: WriteBytes(output, MemoryMarshal.AsBytes(ints.AsSpan())); break;
                case KeyedBlob inner: inner.Write(output); break;
            }
        }
    }

    static KeyedBlob Read(BinaryReader input, int depth)
    {
        var blob = new KeyedBlob { DataFormatVersion = input.ReadInt32() };
        for (int left = input.ReadInt32(); left > 0; left--)
        {
            string key = input.ReadString();
            var type = (ItemType)input.ReadByte();
            blob.items[key] = new(type, ReadValue(input, type, depth));
        }
        return blob;
    }

    static object ReadValue(BinaryReader input, ItemType type, int depth) => type switch
    {
        ItemType.Byte => input.ReadByte(),
        ItemType.Integer => input.ReadInt32(),
        ItemType.Float => input.ReadSingle(),
        ItemType.NBString or ItemType.UTF8String => input.ReadString(),
        ItemType.ByteArray => ReadBytes(input),
        ItemType.IntArray => MemoryMarshal.Cast<byte, int>(ReadBytes(input)).ToArray(),
        ItemType.Blob when depth < DeepestNesting => Read(input, depth + 1),
        _ => throw new FormatException("An item is of no known type, or nested too deep."),
    };

    static void WriteBytes(BinaryWriter output, ReadOnlySpan<byte> bytes)
    {
        output.Write(bytes.Length);
        output.Write(bytes);
    }

    static byte[] ReadBytes(BinaryReader input)
    {
        int length = input.ReadInt32();
        bool fits = length >= 0 && length <= input.BaseStream.Length - input.BaseStream.Position;
        return fits ? input.ReadBytes(length) : throw new EndOfStreamException();
    }
}
