using System.Runtime.Serialization;
using Status = Nimbar.Cloud.CloudServices.WriteCloudSaveDataObjectStatus;

namespace Nimbar.Cloud.CloudSaveData;

// From the platform's bytes to a record and back.
public static partial class DataObjectManager
{
    static DataObjectMetaData? InternalReadOrCreateDataObjectForCurrentUser<T>(
        string identifier, object? parentObject, bool createIfNotExist) where T : class, IDataObject, new()
    {
        var stored = CloudServices.ReadCurrentUserCloudSaveDataObject(identifier);
        byte[]? bytes = stored.HasValidRawData ? stored.RawData : null;
        if (bytes is not null && DeserialiseData<T>(identifier, bytes) is { } record)
        {
            record.OnPostDeserialisation(parentObject);
            return new(identifier, stored, record);
        }
        if (!createIfNotExist) return null;

        if (bytes is not null) Registry.Lost.Enqueue(identifier);
        Remark($"Data object with identifier {identifier} currently has no data so creating default object");
        return InternalCreateNewDataObject<T>(identifier, parentObject, writeOnCreate: true, unreadable: bytes);
    }

    static DataObjectMetaData InternalCreateNewDataObject<T>(
        string identifier, object? parentObject, bool writeOnCreate, byte[]? unreadable = null) where T : IDataObject, new()
    {
        var record = new T();
        record.InitialiseToDefaults(parentObject);
        var stored = CloudServices.ReadCurrentUserCloudSaveDataObject(identifier);
        var metaData = new DataObjectMetaData(identifier, stored, record) { Unreadable = unreadable };
        if (writeOnCreate) InternalWriteDataObject(record, metaData);
        return metaData;
    }

    static Status InternalWriteDataObject(IDataObject? record, DataObjectMetaData? metaData)
    {
        if (record is null || metaData is null) return Status.SaveFailed_NullDataParameters;
        record.OnPreSerialisation();
        if (SerialiseData(record) is not { } bytes || !KeepUnreadableAside(metaData)) return Status.SaveFailed_WriteDataFailed;
        return CloudServices.WriteCloudSaveDataObject(
            metaData.Identifier, metaData.OwningUserID, metaData.DeserialisedDataID, bytes);
    }

    static Status InternalDeleteDataObject(DataObjectMetaData? metaData)
    {
        if (metaData is null) return Status.SaveFailed_NullDataParameters;
        if (!KeepUnreadableAside(metaData)) return Status.SaveFailed_WriteDataFailed;
        return CloudServices.DeleteCloudSaveDataObject(metaData.Identifier, metaData.OwningUserID, metaData.DeserialisedDataID);
    }

    static byte[]? SerialiseData(IDataObject record)
    {
        try
        {
            return RecordWriter.Write(record);
        }
        catch (Exception fault) when (fault is SerializationException or ArgumentException)
        {
            Complain($"Exceptioned attempting to serialise data! Exception: {fault}");
            return null;
        }
    }

    static T? DeserialiseData<T>(string identifier, byte[] bytes) where T : class
    {
        if (bytes.Length == 0) return Refuse<T>("Attempted to deserialse null or zero length data!");
        try
        {
            return RecordReader.Read<T>(bytes);
        }
        catch (SerializationException fault)
        {
            return Refuse<T>($"Exceptioned attempting to deserialse data! Exception: {fault.Message} The record \"{identifier}\" "
                + $"is damaged; it is kept as \"{FreeNameForDamaged(identifier)}\" and the game goes on with defaults.");
        }
    }

    /// <summary>False while the damaged bytes that a record replaces have no copy and must not be overwritten.</summary>
    static bool KeepUnreadableAside(DataObjectMetaData metaData)
    {
        if (metaData.Unreadable is not { } bytes) return true;
        if (metaData.OwningUserID != CloudServices.CurrentUserID) return false;

        string name = FreeNameForDamaged(metaData.Identifier);
        string? dataID = CloudServices.ReadCurrentUserCloudSaveDataObject(name).DataID;
        var status = CloudServices.WriteCloudSaveDataObject(name, metaData.OwningUserID, dataID, bytes);
        if (status == Status.SaveSuccessful) metaData.Unreadable = null;
        return metaData.Unreadable is null;
    }

    static string FreeNameForDamaged(string identifier) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{identifier}.damaged-{number}")
            .First(name => !DoesDataObjectExistForCurrentUser(name));
}
