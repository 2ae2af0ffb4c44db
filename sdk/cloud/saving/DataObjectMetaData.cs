namespace Nimbar.Cloud.CloudSaveData;

/// <summary>What the store knows of a loaded record; its owner hands it back with every write and delete.</summary>
public sealed class DataObjectMetaData
{
    internal DataObjectMetaData(string identifier, CloudPersistentSaveDataObject stored, IDataObject record)
    {
        Identifier = identifier;
        OwningUserID = stored.OwningUserID;
        DeserialisedDataID = stored.DataID;
        DeserialisedData = record;
    }

    public string Identifier { get; }
    public string? OwningUserID { get; }

    /// <summary>By this the platform refuses a write over data that has been replaced since it was read.</summary>
    public string? DeserialisedDataID { get; }

    public IDataObject DeserialisedData { get; }
    public Type DeserialisedType => DeserialisedData.GetType();
    public bool RequiresReload { get; internal set; }

    /// <summary>Damaged bytes that the record replaces and that could not be kept aside yet.</summary>
    internal byte[]? Unreadable { get; set; }
}
