using Nimbar.Types;
using static Nimbar.Native.Cloud.CloudPersistentSaveDataObject;

namespace Nimbar.Cloud;

/// <summary>What the platform holds under one record identifier for the current user.</summary>
public sealed class CloudPersistentSaveDataObject(nint pointer) : NBObject(pointer, releaseOnFinalize: false)
{
    public string? OwningUserID => nbCloudPersistentSaveDataObject_getOwningUserID(Ptr);
    public string? DataID => nbCloudPersistentSaveDataObject_getDataID(Ptr);
    public bool HasValidRawData => nbCloudPersistentSaveDataObject_hasValidRawData(Ptr);
    public byte[]? RawData => nbCloudPersistentSaveDataObject_getRawData(Ptr);
}
