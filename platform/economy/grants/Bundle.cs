namespace Blueline.Platform.Economy;

/// <summary>Several things that are given together, as with a message.</summary>
public sealed class Bundle(string id, List<Grant> entries)
{
    [Export("tkEconomyBundle_getID")]
    public string ID => id;

    [Export("tkEconomyBundle_getBundleEntryCount")]
    public int Count => entries.Count;

    [Export("tkEconomyBundle_getBundleEntryByIndex")]
    public Grant? At(int index) => entries.At(index);

    public void Give() => entries.ForEach(entry => entry.Give());
}
