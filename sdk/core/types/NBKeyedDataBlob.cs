/*
 * Gives typed access to a keyed store held by the library, with overloads of PutItem and GetItem
 * for the kinds of value it takes. Numbers and plain strings go straight to the native functions.
 * Arrays, NBString and nested blobs travel as pointers through Put and Get, which keep the managed
 * wrappers alive until the native call is done. ToString walks the items by index and lets
 * Describe pick the reader that fits each item's type.
 */
using Nimbar.Helpers;
using Nimbar.Native;
using static Nimbar.Native.Types.NBKeyedDataBlob;

namespace Nimbar.Types;

/// <summary>Typed items under text keys, which the library keeps and can write to a file.</summary>
public sealed class NBKeyedDataBlob(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize)
{
    /// <summary>
    /// GetItemType casts the library's number straight to this enum, so order and values must stay
    /// as they are. A number beyond IntArray, which is 7, ends in the unknown branch of Describe.
    /// </summary>
    public enum ItemType { Unknown, Byte, Integer, Float, NBString, UTF8String, ByteArray, IntArray }

    public NBKeyedDataBlob() : this(nbKeyedDataBlob_createR(), releaseOnFinalize: true) { }
    public NBKeyedDataBlob(string filename) : this(nbKeyedDataBlob_createWithFilenameR(filename), releaseOnFinalize: true) { }

    public int ItemCount => nbKeyedDataBlob_getItemCount(Ptr);
    public bool Modifying => nbKeyedDataBlob_getModifying(Ptr);
    public bool Modified => nbKeyedDataBlob_getModified(Ptr);

    public int DataFormatVersion
    {
        get => nbKeyedDataBlob_getDataFormatVersion(Ptr);
        set => nbKeyedDataBlob_setDataFormatVersion(Ptr, value);
    }

    public bool WriteProtected
    {
        get => nbKeyedDataBlob_getWriteProtected(Ptr);
        set => nbKeyedDataBlob_setWriteProtected(Ptr, value);
    }

    public bool ReadFromFile() => ReadWhileAlive(nbKeyedDataBlob_readFromFile);
    public bool WriteToFile() => ReadWhileAlive(nbKeyedDataBlob_writeToFile);
    public void EnableModify() => nbKeyedDataBlob_enableModify(Ptr);
    public void DisableModify() => nbKeyedDataBlob_disableModify(Ptr);
    public void ClearModified() => nbKeyedDataBlob_clearModified(Ptr);

    /// <summary>
    /// A wrapper of nothing answers Unknown without asking the library.
    /// </summary>
    public ItemType GetItemType(string key) => IsValid ? (ItemType)nbKeyedDataBlob_getItemType(Ptr, key) : ItemType.Unknown;
    public bool GetItemExists(string key) => nbKeyedDataBlob_getItemExists(Ptr, key);

    public string? GetKeyFromIndex(int index)
    {
        // The count is asked anew at each call, so the index is checked against the items as they
        // are now.
        Exceptions.CheckIndex(nameof(index), index, ItemCount);
        return nbKeyedDataBlob_getKeyFromIndexR(Ptr, index);
    }

    public void PutItem(string key, int value) => nbKeyedDataBlob_putItemInt(Ptr, key, value);
    public void PutItem(string key, byte value) => nbKeyedDataBlob_putItemByte(Ptr, key, value);
    public void PutItem(string key, float value) => nbKeyedDataBlob_putItemFloat(Ptr, key, value);
    public void PutItem(string key, string value) => nbKeyedDataBlob_putItemCString(Ptr, key, value);
    public void PutItem(string key, NBString value) => Put(nbKeyedDataBlob_putItemNBString, key, value);
    /// <summary>
    /// The temporary wrapper owns the native array; Put holds it until the call returns, and its
    /// finalizer gives the reference back later.
    /// </summary>
    public void PutItem(string key, byte[] value) => Put(nbKeyedDataBlob_putItemByteArray, key, new NBByteArray(value));
    public void PutItem(string key, int[] value) => Put(nbKeyedDataBlob_putItemIntArray, key, new NBIntArray(value));
    public void PutItem(string key, NBKeyedDataBlob value) => Put(nbKeyedDataBlob_putItemBlob, key, value);

    public int GetItem(string key, int defaultValue) => nbKeyedDataBlob_getItemInt(Ptr, key, defaultValue);
    public byte GetItem(string key, byte defaultValue) => nbKeyedDataBlob_getItemByte(Ptr, key, defaultValue);
    public float GetItem(string key, float defaultValue) => nbKeyedDataBlob_getItemFloat(Ptr, key, defaultValue);
    public string? GetItem(string key, string? defaultValue) => nbKeyedDataBlob_getItemCStringR(Ptr, key, defaultValue);

    /// <summary>
    /// The result is never null: a pointer of 0 gives a wrapper whose IsValid is false, so test
    /// that or use SafeNull.
    /// </summary>
    public NBString GetItem(string key, NBString? defaultValue) =>
        new(Get(nbKeyedDataBlob_getItemNBStringR, key, defaultValue), releaseOnFinalize: true);

    public NBKeyedDataBlob GetItem(string key, NBKeyedDataBlob? defaultValue) =>
        new(Get(nbKeyedDataBlob_getItemBlobR, key, defaultValue), releaseOnFinalize: true);

    public byte[]? GetItem(string key, byte[]? defaultValue)
    {
        var nativeDefault = defaultValue is null ? null : new NBByteArray(defaultValue);
        // No wrapper is made for the returned array, so isOurs is true here to have its reference
        // given back, unlike in the Value readers, which only borrow.
        return Incoming.Bytes(Get(nbKeyedDataBlob_getItemByteArrayR, key, nativeDefault), isOurs: true);
    }

    public int[]? GetItem(string key, int[]? defaultValue)
    {
        var nativeDefault = defaultValue is null ? null : new NBIntArray(defaultValue);
        return Incoming.Ints(Get(nbKeyedDataBlob_getItemIntArrayR, key, nativeDefault), isOurs: true);
    }

    /// <summary>
    /// Each item brings its own trailing comma, so a single integer 1 under the key a gives
    /// NBKeyedDataBlob['a'&lt;integer&gt;=1, ].
    /// </summary>
    public override string ToString() =>
        $"NBKeyedDataBlob[{string.Concat(Enumerable.Range(0, ItemCount).Select(index => Describe(GetKeyFromIndex(index)!)))}]";

    /// <summary>
    /// The type of each default selects the GetItem overload, so the casts on 0 and null are
    /// needed: a bare 0 would read a byte item as an integer.
    /// </summary>
    string Describe(string key) => GetItemType(key) switch
    {
        ItemType.Byte => $"'{key}'<byte> = {GetItem(key, (byte)0)}, ",
        ItemType.Integer => $"'{key}'<integer>={GetItem(key, 0)}, ",
        ItemType.Float => $"'{key}'<float>={GetItem(key, 0f)}, ",
        ItemType.NBString => $"'{key}'<NBString>={GetItem(key, new NBString("")).Value}, ",
        ItemType.UTF8String => $"'{key}'<string>={GetItem(key, "")}, ",
        ItemType.ByteArray => $"'{key}'<byte array>={GetItem(key, (byte[]?)null)}, ",
        ItemType.IntArray => $"'{key}'<integer array>={GetItem(key, (int[]?)null)}, ",
        _ => $"'{key}'<unknown type>, ",
    };

    void Put(Action<nint, string?, nint> put, string key, NBObject value)
    {
        // The collector doesn't count a raw pointer as a use of its wrapper. Without KeepAlive the
        // value could be finalized, and its reference released, while the library still reads it.
        put(Ptr, key, value.Ptr);
        GC.KeepAlive(value);
    }

    nint Get(Func<nint, string?, nint, nint> get, string key, NBObject? defaultValue)
    {
        // A missing default travels as pointer 0. Both the default and this blob must outlive the
        // call, which may be the last use of either.
        nint item = get(Ptr, key, defaultValue?.Ptr ?? 0);
        GC.KeepAlive(defaultValue);
        GC.KeepAlive(this);
        return item;
    }
}
