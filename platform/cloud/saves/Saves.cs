namespace Blueline.Platform.Cloud;

/// <summary>
/// The users' records, kept exactly as they were written. A data ID stays the same through its owner's writes and changes when
/// the game is told to reload, so that nothing which was read before can overwrite what came since.
/// </summary>
public sealed class Saves
{
    public enum WriteStatus
    {
        Saved, SavedForAnotherUser, InvalidIdentifier, InvalidUser, InvalidDataID, WriteFailed, NoData = 7,
    }

    internal enum ReloadReason { SwitchingUsers = 3, DownloadedData = 4 }

    readonly LocalCloud cloud;
    readonly Users users;
    readonly Store store;
    readonly Dictionary<User, int> reloads = [];

    internal Saves(LocalCloud cloud)
    {
        this.cloud = cloud;
        users = cloud.Machine.Users;
        store = cloud.Machine.Store;
        OldRecordFiles.TakeOver(cloud.Machine);
    }

    [Export("cloudServices_getDownloadedCloudSaveDataInfo")]
    public OfferedSave? Offered { get; private set; }

    [Export("cloudServices_getIsDownloadedCloudSaveDataAvailable")]
    public bool HasOffer => Offered is not null;

    [Export("cloudServices_readCurrentUserCloudSaveDataObject")]
    public SavedRecord Read(string identifier) =>
        new(users.Current.Id, DataIDOf(users.Current), store.Read(users.Current.Id, EntryName(identifier)));

    [Export("cloudServices_writeCloudSaveDataObject")]
    public WriteStatus Write(string identifier, string userID, string dataID, byte[]? bytes) =>
        bytes is null ? WriteStatus.NoData : Replace(identifier, userID, dataID, bytes);

    [Export("cloudServices_deleteCloudSaveDataObject")]
    public WriteStatus Delete(string identifier, string userID, string dataID) =>
        Replace(identifier, userID, dataID, bytes: null);

    /// <summary>If the save can't be stored, it stays on offer.</summary>
    [Export("cloudServices_acceptDownloadedCloudSaveData")]
    public void AcceptOffer()
    {
        if (Offered is not { } save) return;
        if (!store.Write(save.UserID, save.Records.Select(record => (EntryName(record.Key), (byte[]?)record.Value)))) return;
        cloud.Profiles.Edit().SystemProgress = save.SystemProgress;
        Reload(ReloadReason.DownloadedData);
    }

    internal static string EntryName(string identifier) => "record/" + identifier;

    internal void Offer(string? deviceName, Dictionary<string, byte[]> records)
    {
        var profile = cloud.Profiles.Current;
        Offered = new(users.Current.Id, deviceName, cloud.Machine.Clock.Now,
            profile.SystemProgress + 1, profile.MajorProgress, profile.MinorProgress, records);
    }

    /// <summary>Makes all that the game has read of the current user stale, and tells it to read again.</summary>
    internal void Reload(ReloadReason reason)
    {
        Offered = null;
        reloads[users.Current] = reloads.GetValueOrDefault(users.Current) + 1;
        cloud.Events.Cloud_OnCloudSaveReloadAllData(reason, users.Current.Id);
        cloud.Events.Cloud_OnCloudSaveReloadCompleted(reason, users.Current.Id);
    }

    WriteStatus Replace(string identifier, string userID, string dataID, byte[]? bytes)
    {
        if (!SafeNames.IsSafe(identifier)) return WriteStatus.InvalidIdentifier;
        if (users.Find(userID) is not { } owner) return WriteStatus.InvalidUser;
        if (dataID != DataIDOf(owner)) return WriteStatus.InvalidDataID;

        if (owner == users.Current) cloud.Profiles.Edit().MinorProgress++;
        if (!store.WriteOrOwe(owner.Id, EntryName(identifier), bytes)) return WriteStatus.WriteFailed;
        return owner == users.Current ? WriteStatus.Saved : WriteStatus.SavedForAnotherUser;
    }

    string DataIDOf(User user) => $"{user.Id}-{reloads.GetValueOrDefault(user)}";
}
