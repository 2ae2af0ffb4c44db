namespace Nimbar.Economy;

/// <summary>Numbers that a server may tune. There is no economy service yet, so every key has its default.</summary>
public static class KeyValues
{
    public static int GetKeyValue(string key, int defaultValue) => defaultValue;
}
