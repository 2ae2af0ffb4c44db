/*
 * Finds a country's sprite by a linear search; a country without an entry yields the default pair,
 * whose null name gives no sprite.
 */
namespace ZazovaZido;

/// <summary>The flags of the countries.</summary>
public sealed class FlagLookup
{
    public readonly record struct FlagPair(HockeyConstants.Country Country, string SpriteName);

    public const string kDirectory = "Flags";

    public List<FlagPair> Flags = [];

    public Sprite? GetFlag(HockeyConstants.Country country)
    {
        string? name = Flags.Find(pair => pair.Country == country).SpriteName;
        return string.IsNullOrEmpty(name) ? null : new($"{kDirectory}/{name}");
    }
}
