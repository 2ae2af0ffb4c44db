namespace Blueline.Platform.Cloud;

/// <summary>What stood under one identifier when the game asked; there are no bytes where nothing is stored.</summary>
public sealed class SavedRecord(string ownerID, string dataID, byte[]? bytes)
{
    [Export("nbCloudPersistentSaveDataObject_getOwningUserID")]
    public string OwnerID => ownerID;

    [Export("nbCloudPersistentSaveDataObject_getDataID")]
    public string DataID => dataID;

    [Export("nbCloudPersistentSaveDataObject_getRawData")]
    public byte[]? Bytes => bytes;

    [Export("nbCloudPersistentSaveDataObject_hasValidRawData")]
    public bool Exists => bytes is { Length: > 0 };
}
