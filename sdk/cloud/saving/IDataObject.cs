namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// A record that the store keeps. Its class and the game's classes in it are marked [Serializable]; their names and those of
/// their fields, except [NonSerialized] ones, are its stored format. Nothing in it may refer back to what holds it.
/// </summary>
public interface IDataObject
{
    void InitialiseToDefaults(object? parentObject);
    void OnPostDeserialisation(object? parentObject) { }
    void OnPreSerialisation() { }
}
