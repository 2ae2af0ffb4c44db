namespace Blueline.Platform;

/// <summary>Typed items under text keys, in the order of their arrival. While it is write-protected a put does nothing.</summary>
public sealed partial class KeyedBlob
{
    public enum ItemType { Unknown, Byte, Integer, Float, NBString, UTF8String, ByteArray, IntArray, Blob }

    readonly record struct Item(ItemType Type, object Value);

    OrderedDictionary<string, Item> items = [];

    [Export("nbKeyedDataBlob_getDataFormatVersion"), Export("nbKeyedDataBlob_setDataFormatVersion")]
    public int DataFormatVersion { get; set; }

    [Export("nbKeyedDataBlob_getWriteProtected"), Export("nbKeyedDataBlob_setWriteProtected")]
    public bool WriteProtected { get; set; }

    [Export("nbKeyedDataBlob_getModifying")]
    public bool Modifying { get; private set; }

    [Export("nbKeyedDataBlob_getModified")]
    public bool Modified { get; private set; }

    [Export("nbKeyedDataBlob_getItemCount")]
    public int Count => items.Count;

    [Export("nbKeyedDataBlob_enableModify")]
    public void EnableModify() => Modifying = true;

    [Export("nbKeyedDataBlob_disableModify")]
    public void DisableModify() => Modifying = false;

    [Export("nbKeyedDataBlob_clearModified")]
    public void ClearModified() => Modified = false;

    [Export("nbKeyedDataBlob_getKeyFromIndexR")]
    public string? KeyAt(int index) => items.Keys.ElementAtOrDefault(index);

    [Export("nbKeyedDataBlob_getItemExists")]
    public bool Has(string key) => items.ContainsKey(key);

    /// <summary>The game has no name for the type of a nested blob.</summary>
    [Export("nbKeyedDataBlob_getItemType")]
    public ItemType TypeOf(string key) =>
        items.TryGetValue(key, out var item) && item.Type != ItemType.Blob ? item.Type : ItemType.Unknown;

    [Export("nbKeyedDataBlob_putItemByte")]
    public void Put(string key, byte value) => Put(key, ItemType.Byte, value);

    [Export("nbKeyedDataBlob_putItemInt")]
    public void Put(string key, int value) => Put(key, ItemType.Integer, value);

    [Export("nbKeyedDataBlob_putItemFloat")]
    public void Put(string key, float value) => Put(key, ItemType.Float, value);

    [Export("nbKeyedDataBlob_putItemCString")]
    public void Put(string key, string value) => Put(key, ItemType.UTF8String, value);

    [Export("nbKeyedDataBlob_putItemNBString")]
    public void PutNativeString(string key, string value) => Put(key, ItemType.NBString, value);

    [Export("nbKeyedDataBlob_putItemByteArray")]
    public void Put(string key, byte[] value) => Put(key, ItemType.ByteArray, value);

    [Export("nbKeyedDataBlob_putItemIntArray")]
    public void Put(string key, int[] value) => Put(key, ItemType.IntArray, value);

    /// <summary>Keeps a copy, so that no blob can come to hold itself.</summary>
    [Export("nbKeyedDataBlob_putItemBlob")]
    public void Put(string key, KeyedBlob value) => Put(key, ItemType.Blob, value.Copy());

    [Export("nbKeyedDataBlob_getItemByte")]
    public byte Get(string key, byte otherwise) => Find(key, otherwise);

    [Export("nbKeyedDataBlob_getItemInt")]
    public int Get(string key, int otherwise) => Find(key, otherwise);

    [Export("nbKeyedDataBlob_getItemFloat")]
    public float Get(string key, float otherwise) => Find(key, otherwise);

    [Export("nbKeyedDataBlob_getItemCStringR"), Export("nbKeyedDataBlob_getItemNBStringR")]
    public string? Get(string key, string? otherwise) => Find(key, otherwise);

    [Export("nbKeyedDataBlob_getItemByteArrayR")]
    public byte[]? Get(string key, byte[]? otherwise) => Find(key, otherwise);

    [Export("nbKeyedDataBlob_getItemIntArrayR")]
    public int[]? Get(string key, int[]? otherwise) => Find(key, otherwise);

    [Export("nbKeyedDataBlob_getItemBlobR")]
    public KeyedBlob? Get(string key, KeyedBlob? otherwise) => Find(key, otherwise);

    public KeyedBlob Copy()
    {
        var copy = new KeyedBlob { DataFormatVersion = DataFormatVersion };
        foreach (var (key, item) in items)
            copy.items[key] = item.Value is KeyedBlob inner ? item with { Value = inner.Copy() } : item;
        return copy;
    }

    T Find<T>(string key, T otherwise) => items.GetValueOrDefault(key).Value is T value ? value : otherwise;

    void Put(string key, ItemType type, object value)
    {
        if (WriteProtected) return;
        items[key] = new(type, value);
        Modified = true;
    }
}
