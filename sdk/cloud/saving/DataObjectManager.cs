using System.Runtime.CompilerServices;
using Status = Nimbar.Cloud.CloudServices.WriteCloudSaveDataObjectStatus;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// The store of the user's records. An owner either holds its record and metadata itself and loads again when told to, or
/// leaves both to the store ("fully managed") and asks for the record at every use.
/// </summary>
public static partial class DataObjectManager
{
    public enum DebugOutputLevel { Disabled, Normal, Verbose }

    const string NoIdentifier = "Parameter dataObjectIdentifier is NULL.";
    const string NoUser = "Cloud UserID is not current set.";

    /// <summary>The user or their data has changed: whoever holds a record loads it again.</summary>
    public static Event OnDataObjectsReloaded => Registry.OnReloaded;

    public static DebugOutputLevel DebugLevel
    {
        get => Registry.DebugLevel;
        set => Registry.DebugLevel = value;
    }

    static RecordRegistry Registry => World.Shared<RecordRegistry>();

    public static bool DoesDataObjectExistForCurrentUser(string dataObjectIdentifier) =>
        CloudServices.ReadCurrentUserCloudSaveDataObject(dataObjectIdentifier) is { HasValidRawData: true, RawData: not null };

    public static bool DoesWriteStatusRequireReload(Status status) =>
        status is >= Status.SaveSuccessful_NotCurrentUser and <= Status.SaveFailed_InvalidDataID;

    /// <summary>A record with its defaults; none when one is stored already.</summary>
    public static T? CreateNewDataObject<T>(
        string? dataObjectIdentifier, object? loadingObject, bool writeOnCreate, ref DataObjectMetaData? metaData)
        where T : class, IDataObject, new()
    {
        metaData = null;
        if (dataObjectIdentifier is null) Complain(NoIdentifier);
        else if (DoesDataObjectExistForCurrentUser(dataObjectIdentifier))
            Remark($"Data object with identifier {dataObjectIdentifier} already exists.");
        else metaData = InternalCreateNewDataObject<T>(dataObjectIdentifier, loadingObject, writeOnCreate);
        return (T?)metaData?.DeserialisedData;
    }

    /// <param name="createIfNotExist">Replace a missing or unreadable record by a default one, written at once.</param>
    public static T? LoadDataObjectForCurrentUser<T>(
        string? dataObjectIdentifier, object? loadingObject, bool createIfNotExist, ref DataObjectMetaData? metaData)
        where T : class, IDataObject, new()
    {
        metaData = null;
        if (dataObjectIdentifier is null) return Refuse<T>(NoIdentifier);
        metaData = InternalReadOrCreateDataObjectForCurrentUser<T>(dataObjectIdentifier, loadingObject, createIfNotExist);
        if (metaData is null) return Refuse<T>($"Failed to load data object with identifier {dataObjectIdentifier}");
        Remark($"Successfully loaded data object with identifier {dataObjectIdentifier}");
        return (T)metaData.DeserialisedData;
    }

    public static Status SaveDataObject<T>(T? dataToSave, DataObjectMetaData? metaData) where T : class, IDataObject
    {
        var status = InternalWriteDataObject(dataToSave, metaData);
        Remark(metaData is null
            ? $"Saving data object with NULL identifier returned a status of {status}"
            : $"Saving data object with identifier {metaData.Identifier} returned a status of {status}");
        return status;
    }

    public static Status DeleteDataObject(DataObjectMetaData? metaData)
    {
        var status = InternalDeleteDataObject(metaData);
        Remark($"Deleting data object with identifier returned a status of {status}");
        return status;
    }

    /// <summary>The current user's record, read or created at first use and whenever it has gone stale.</summary>
    public static T? GetOrCreateFullyManagedDataObject<T>(string? dataObjectIdentifier, object? loadingObject = null)
        where T : class, IDataObject, new()
    {
        if (dataObjectIdentifier is null) return Refuse<T>(NoIdentifier);
        if (Registry.OfCurrentUser() is not { } records) return Refuse<T>(NoUser);
        if (!records.TryGetValue(dataObjectIdentifier, out var entry) || entry.RequiresReload)
        {
            entry = InternalReadOrCreateDataObjectForCurrentUser<T>(dataObjectIdentifier, loadingObject, createIfNotExist: true)!;
            records[dataObjectIdentifier] = entry;
        }
        return entry.DeserialisedType == typeof(T)
            ? (T)entry.DeserialisedData
            : Refuse<T>("Attempting to get Cloud Save Data that has not been registered previously "
                + "OR is of a dfferent data type than when it was initially loaded!");
    }

    /// <summary>Writes a fully managed record now.</summary>
    public static Status SetModifiedFullyManagedDataObject<T>(string dataObjectIdentifier) where T : class, IDataObject
    {
        var status = WriteFullyManaged<T>(dataObjectIdentifier);
        Remark($"Saving data object with identifier returned a status of {status}");
        return status;
    }

    static Status WriteFullyManaged<T>(string identifier, [CallerMemberName] string operation = "")
    {
        if (Registry.OfCurrentUser() is not { } records)
        {
            Complain(NoUser, operation);
            return Status.SaveFailed_InvalidUserID;
        }
        if (!records.TryGetValue(identifier, out var entry))
        {
            Complain("Attempting to save a persitent file that has not been retrived previously!", operation);
            return Status.SaveFailed_InvalidIdentifier;
        }
        if (entry.RequiresReload)
        {
            LogError("Data object needs reloading before it can be written!", operation);
            return Status.SaveFailed_InvalidDataID;
        }
        if (entry.DeserialisedType != typeof(T))
        {
            LogError($"{identifier} is written as {typeof(T).Name} but was read as {entry.DeserialisedType.Name}!", operation);
            return Status.SaveFailed_TypeMismatch;
        }
        var status = InternalWriteDataObject(entry.DeserialisedData, entry);
        entry.RequiresReload = DoesWriteStatusRequireReload(status);
        return status;
    }

    static T? Refuse<T>(string reason, [CallerMemberName] string operation = "") where T : class
    {
        Complain(reason, operation);
        return null;
    }

    static void Remark(string text, [CallerMemberName] string operation = "")
    {
        if (DebugLevel == DebugOutputLevel.Verbose) Log.Info($"[CloudSaveData.DataObjectManager.{operation}] {text}");
    }

    static void Complain(string text, [CallerMemberName] string operation = "")
    {
        if (DebugLevel != DebugOutputLevel.Disabled) LogError(text, operation);
    }

    static void LogError(string text, string operation) =>
        Log.Error($"[CloudSaveData.DataObjectManager.{operation}] ERROR: {text}");
}
