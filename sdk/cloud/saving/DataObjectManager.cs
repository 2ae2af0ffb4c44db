using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>The store of the user's records: each is loaded on first use and written at every change.</summary>
public static class DataObjectManager
{
    sealed class Loaded : Dictionary<string, IDataObject>;

    /// <summary>The record, or a new one with defaults where none is stored; none at all without a user.</summary>
    public static T? GetOrCreateFullyManagedDataObject<T>(string identifier, object? loadingObject = null)
        where T : class, IDataObject, new()
    {
        var loaded = World.Shared<Loaded>();
        if (CloudServices.Cloud is null) return Refuse<T>("no cloud user is set.");
        if (!loaded.TryGetValue(identifier, out var record)) loaded[identifier] = record = Load<T>(identifier, loadingObject);
        return record as T ?? Refuse<T>($"\"{identifier}\" was loaded as {record.GetType().Name}.");
    }

    /// <summary>Writes a record that was fetched before; says whether it is stored now.</summary>
    public static bool SetModifiedFullyManagedDataObject<T>(string identifier) where T : class, IDataObject
    {
        if (CloudServices.Cloud is not { } cloud || World.Shared<Loaded>().GetValueOrDefault(identifier) is not T record)
            return false;
        record.OnPreSerialisation();
        try { return cloud.Records.Write(identifier, RecordWriter.Write(record)); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The record \"{identifier}\" could not be saved: {fault.Message}");
            return false;
        }
    }

    static T Load<T>(string identifier, object? loadingObject) where T : class, IDataObject, new()
    {
        try
        {
            if (Read<T>(identifier) is { } stored)
            {
                stored.OnPostDeserialisation(loadingObject);
                return stored;
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The record \"{identifier}\" could not be read; going on with defaults: {fault.Message}");
        }
        var record = new T();
        record.InitialiseToDefaults(loadingObject);
        return record;
    }

    static T? Read<T>(string identifier) where T : class
    {
        var shelf = CloudServices.Cloud!.Records;
        try { return shelf.Read(identifier) is { } bytes ? RecordReader.Read<T>(bytes) : null; }
        catch (SerializationException)
        {
            string kept = shelf.KeepAside(identifier);
            Log.Warning($"The record \"{identifier}\" was damaged and is kept as {kept}; going on with defaults.");
            return null;
        }
    }

    static T? Refuse<T>(string reason) where T : class
    {
        Log.Error("[CloudSaveData.DataObjectManager.GetOrCreateFullyManagedDataObject] ERROR: " + reason);
        return null;
    }
}
