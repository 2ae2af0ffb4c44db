namespace Nimbar.Cloud.CloudSaveData;

/// <summary>A record that the store keeps. The names, types and order of its fields are its stored format.</summary>
public interface IDataObject
{
    void InitialiseToDefaults(object? parentObject);
    void OnPostDeserialisation(object? parentObject) { }
    void OnPreSerialisation() { }
}
