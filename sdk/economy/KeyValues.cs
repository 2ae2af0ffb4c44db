/*
 * Looks up the economy service's whole numbers by key or by position and keeps no copy of them.
 * The shorter overloads drop the success flag and forward to the longer ones. KeyValuePairs walks
 * the positions up to the count and reads each through the index overload.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.KeyValues;

namespace Nimbar.Economy;

/// <summary>Numbers that the economy service may tune. Every reader brings the default that holds without it.</summary>
public static class KeyValues
{
    public static int KeyValueCount => tkEconomyKeyValue_getKeyValueCount();

    public static IEnumerable<KeyValuePair<string?, int>> KeyValuePairs => Walk.Over(() => KeyValueCount, index =>
    {
        int value = GetKeyValue(index, out string? key);
        return KeyValuePair.Create(key, value);
    });

    public static int GetKeyValue(string key, int defaultValue) => GetKeyValue(key, defaultValue, out _);

    public static int GetKeyValue(string key, int defaultValue, out bool success)
    {
        // The default goes in by ref, so a default of 5 comes back as 5 unless the library writes
        // over it; success is the library's own answer.
        int value = defaultValue;
        success = tkEconomyKeyValue_getKeyValue(key, ref value);
        return value;
    }

    /// <summary>The value as the economy defines it, without a variation.</summary>
    public static int GetKeyValueDefault(string key, int defaultValue) => GetKeyValueDefault(key, defaultValue, out _);

    public static int GetKeyValueDefault(string key, int defaultValue, out bool success)
    {
        int value = defaultValue;
        success = tkEconomyKeyValue_getKeyValueDefault(key, ref value);
        return value;
    }

    public static bool IsKeyValueVariationSet(string key) => tkEconomyKeyValue_isKeyValueVariationSet(key);

    public static int GetKeyValue(int index, out string? key)
    {
        Exceptions.CheckIndex(nameof(index), index, KeyValueCount);
        return tkEconomyKeyValue_getKeyValueByIndex(index, out key);
    }
}
