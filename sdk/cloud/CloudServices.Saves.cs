/*
 * Passes reads, writes and deletions of single records to the native service, along with the
 * progress counters and the save that was downloaded from elsewhere. A record is read as an object
 * with an owner and a data ID; a later write or deletion takes a user ID and the data ID from that
 * reading, and reports its outcome as a status.
 */
using static Nimbar.Native.Cloud.CloudServices;

namespace Nimbar.Cloud;

// The bytes of the user's records, and a newer save that was found elsewhere. The game goes through DataObjectManager.
public static partial class CloudServices
{
    public enum CloudDataChangeReason { None, InitialLoad, MigratingGuest, SwitchingUsers, DownloadedData }

    /// <summary>
    /// Cast from the native number, so the order matters. The first two, 0 and 1, are both
    /// successes: a test for SaveSuccessful alone takes a write for another user as failed.
    /// </summary>
    public enum WriteCloudSaveDataObjectStatus
    {
        SaveSuccessful, SaveSuccessful_NotCurrentUser, SaveFailed_InvalidIdentifier, SaveFailed_InvalidUserID,
        SaveFailed_InvalidDataID, SaveFailed_WriteDataFailed, SaveFailed_TypeMismatch, SaveFailed_NullDataParameters,
    }

    public static int CloudSaveSystemProgress => cloudServices_getCurrentCloudSaveSystemProgress();
    public static int CloudSaveMajorProgress => cloudServices_getCurrentCloudSaveMajorProgress();
    public static int CloudSaveMinorProgress => cloudServices_getCurrentCloudSaveMinorProgress();

    public static bool DownloadedCloudSaveDataAvailable => cloudServices_getIsDownloadedCloudSaveDataAvailable();
    /// <summary>
    /// Makes a new wrapper at each reading, so ask DownloadedCloudSaveDataAvailable first and keep
    /// the result while using it.
    /// </summary>
    public static CloudPersistentData DownloadedCloudSaveDataInfo => new(cloudServices_getDownloadedCloudSaveDataInfo());

    public static void IncrementCloudSaveMajorProgress() => cloudServices_incrementCloudSaveMajorProgress();
    public static void AcceptDownloadedCloudSaveData() => cloudServices_acceptDownloadedCloudSaveData();

    /// <summary>There is an object for every identifier, also where nothing is stored yet.</summary>
    public static CloudPersistentSaveDataObject ReadCurrentUserCloudSaveDataObject(string identifier) =>
        new(cloudServices_readCurrentUserCloudSaveDataObject(identifier));

    public static WriteCloudSaveDataObjectStatus WriteCloudSaveDataObject(
        string identifier, string? userID, string? dataIDWhenRead, byte[] data) =>
        (WriteCloudSaveDataObjectStatus)cloudServices_writeCloudSaveDataObject(identifier, userID, dataIDWhenRead, data);

    public static WriteCloudSaveDataObjectStatus DeleteCloudSaveDataObject(
        string identifier, string? userID, string? dataIDWhenRead) =>
        (WriteCloudSaveDataObjectStatus)cloudServices_deleteCloudSaveDataObject(identifier, userID, dataIDWhenRead);
}
