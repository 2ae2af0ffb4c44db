using Nimbar.Types;
using static Nimbar.Native.Cloud.CloudPersistentData;

namespace Nimbar.Cloud;

/// <summary>The summary of a save that was found elsewhere, by which the player decides whether to take it.</summary>
public sealed class CloudPersistentData(nint pointer) : NBObject(pointer, releaseOnFinalize: false)
{
    public string? UserID => nbCloudPersistentData_getUserID(Ptr);
    public int ApiLevel => nbCloudPersistentData_getApiLevel(Ptr);
    public bool HasDeviceName => nbCloudPersistentData_hasDeviceName(Ptr);
    public string? DeviceName => nbCloudPersistentData_getDeviceName(Ptr);
    public DateTime ModifiedTime => nbCloudPersistentData_getModifiedTime(Ptr);
    public int SystemProgress => nbCloudPersistentData_getSystemProgress(Ptr);
    public int MajorProgress => nbCloudPersistentData_getMajorProgress(Ptr);
    public int MinorProgress => nbCloudPersistentData_getMinorProgress(Ptr);
}
