using static Nimbar.Cloud.CloudSaveData.DataObjectManager;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>The fully managed records that have been read, in one table for each user.</summary>
sealed class RecordRegistry
{
    public readonly Event OnReloaded = new();

    /// <summary>Records that were damaged and begin anew, until the player has been told.</summary>
    public readonly Queue<string> Lost = [];
    public DebugOutputLevel DebugLevel = DebugOutputLevel.Verbose;

    readonly Dictionary<string, Dictionary<string, DataObjectMetaData>> userDataObjects = [];

    public RecordRegistry() => CloudServices.Events.OnCloudSaveReloadAllData.Add(this, OnForceReload);

    /// <summary>By identifier; none while there is no user.</summary>
    public Dictionary<string, DataObjectMetaData>? OfCurrentUser() => CloudServices.CurrentUserID is { } user ? Of(user) : null;

    Dictionary<string, DataObjectMetaData> Of(string userID)
    {
        if (!userDataObjects.ContainsKey(userID)) userDataObjects[userID] = [];
        return userDataObjects[userID];
    }

    void OnForceReload(CloudServices.CloudDataChangeReason reason, string? userID)
    {
        if (userID is not null)
            foreach (var entry in Of(userID).Values) entry.RequiresReload = true;
        OnReloaded.Raise();
    }
}
