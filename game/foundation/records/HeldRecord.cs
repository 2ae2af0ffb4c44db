using Nimbar.Cloud.CloudSaveData;
using static Nimbar.Cloud.CloudSaveData.DataObjectManager;
using Status = Nimbar.Cloud.CloudServices.WriteCloudSaveDataObjectStatus;

namespace ZazovaZido;

/// <summary>A record that its owner holds, with what the store needs to write it back.</summary>
/// <param name="owner">Is handed to the record when it is made or read.</param>
public sealed class HeldRecord<T>(object? owner = null) where T : class, IDataObject, new()
{
    DataObjectMetaData? metaData;
    bool isReloading;

    /// <summary>A blank one until it is loaded. Loading replaces it.</summary>
    public T Data { get; private set; } = new();

    /// <summary>Says whether it was stored. One that wasn't has its defaults, and is not written yet.</summary>
    public bool Load(string identifier)
    {
        bool exists = DoesDataObjectExistForCurrentUser(identifier);
        var record = exists
            ? LoadDataObjectForCurrentUser<T>(identifier, owner, createIfNotExist: true, ref metaData)
            : CreateNewDataObject<T>(identifier, owner, writeOnCreate: false, ref metaData);
        Data = record ?? new();
        return exists;
    }

    /// <summary>
    /// Says whether it was written. When the store has moved on, <paramref name="reload"/> has to load it again.
    /// </summary>
    public bool Save(Action reload)
    {
        if (isReloading) return false;
        var status = SaveDataObject(Data, metaData);
        if (DoesWriteStatusRequireReload(status)) Reload(reload);
        return IsSuccess(status);
    }

    /// <summary>Says whether it is gone from the store.</summary>
    public bool Delete() => IsSuccess(DeleteDataObject(metaData));

    static bool IsSuccess(Status status) => status is Status.SaveSuccessful or Status.SaveSuccessful_NotCurrentUser;

    /// <summary>Nothing is saved meanwhile, or a store that keeps refusing would be asked without end.</summary>
    void Reload(Action reload)
    {
        isReloading = true;
        try { reload(); }
        finally { isReloading = false; }
    }
}
