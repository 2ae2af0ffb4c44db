namespace Blueline.Platform.Cloud;

/// <summary>A save from elsewhere that waits for the player to accept it.</summary>
public sealed record OfferedSave(
    [property: Export("nbCloudPersistentData_getUserID")] string UserID,
    [property: Export("nbCloudPersistentData_getDeviceName")] string? DeviceName,
    [property: Export("nbCloudPersistentData_getModifiedTime")] long Modified,
    [property: Export("nbCloudPersistentData_getSystemProgress")] int SystemProgress,
    [property: Export("nbCloudPersistentData_getMajorProgress")] int MajorProgress,
    [property: Export("nbCloudPersistentData_getMinorProgress")] int MinorProgress,
    Dictionary<string, byte[]> Records)
{
    [Export("nbCloudPersistentData_hasDeviceName")]
    public bool HasDeviceName => DeviceName is not null;

    /// <summary>There has been only one form of save so far.</summary>
    [Export("nbCloudPersistentData_getApiLevel")]
    public int ApiLevel => 1;
}
