/*
 * Maps currencies, card packs and countries to their sprites and materials, from three lists that
 * are filled as content. Currencies and countries are matched exactly, packs by the first letters
 * of their name, and the first fitting entry wins. The getters for a single sprite or material go
 * through the lookups, so they fail in the same way, with a ContentException that names what was
 * missing.
 */
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The pictures of currencies, card packs and countries. Asking for one that it lacks is an error.</summary>
public sealed class MenuAssetReferences
{
    public sealed record CurrencyIconLookup(string EconomyName, Sprite Sprite, Material ParticleMaterial);

    public sealed record PackImageLookup(Pack.PackType PackType, Sprite Sprite, Material Material);

    public sealed record FlagImageLookup(HockeyConstants.Country Country, Sprite Sprite);

    /// <summary>A pack is known by so many letters of its name, with which the ID of a store item for it begins too.</summary>
    const int PackKeyLength = 4;

    public required List<CurrencyIconLookup> CurrencyIconLookups;
    public required List<PackImageLookup> PackImageLookups;
    public required List<FlagImageLookup> FlagImageLookups;

    /// <summary>
    /// Asks for the asset under the class's own name, so renaming the class means renaming the
    /// asset too.
    /// </summary>
    public static MenuAssetReferences Instance => Assets.Require<MenuAssetReferences>(nameof(MenuAssetReferences));

    /// <summary>
    /// The comparison is case-sensitive.
    /// </summary>
    public CurrencyIconLookup GetCurrencyIconLookup(string currencyName) =>
        CurrencyIconLookups.Find(entry => entry.EconomyName == currencyName) ?? throw Missing("currency", currencyName);

    public Sprite GetCurrencyIcon(string currencyName) => GetCurrencyIconLookup(currencyName).Sprite;
    public Material GetCurrencyParticleMaterial(string currencyName) => GetCurrencyIconLookup(currencyName).ParticleMaterial;

    public PackImageLookup GetPackImageLookup(Pack.PackType packType) => PackNamed($"{packType}");
    public PackImageLookup GetPackImageLookup(VirtualItemInfo itemInfo) => PackNamed(itemInfo.ID);
    /// <summary>
    /// An item without info is looked up under an empty name, which no entry fits, so it ends in
    /// the same exception as an unknown pack.
    /// </summary>
    public PackImageLookup GetPackImageLookup(VirtualItem item) => PackNamed(item.Info?.ID ?? "");
    public Sprite GetPackSprite(Pack.PackType packType) => GetPackImageLookup(packType).Sprite;
    public Sprite GetPackSprite(VirtualItemInfo itemInfo) => GetPackImageLookup(itemInfo).Sprite;
    public Sprite GetPackSprite(VirtualItem item) => GetPackImageLookup(item).Sprite;
    public Material GetPackMaterial(Pack.PackType packType) => GetPackImageLookup(packType).Material;

    public FlagImageLookup GetFlagImageLookup(HockeyConstants.Country country) =>
        FlagImageLookups.Find(entry => entry.Country == country) ?? throw Missing("country", country);

    public Sprite GetFlagSprite(HockeyConstants.Country country) => GetFlagImageLookup(country).Sprite;

    /// <summary>
    /// An entry whose type were written "Abcdef" would fit each name that starts with "Abcd", in
    /// that case only. Types must therefore differ within their first four letters, or the earlier
    /// entry hides the later, and a type name shorter than four letters makes the slice throw.
    /// </summary>
    PackImageLookup PackNamed(string name) =>
        PackImageLookups.Find(entry => name.StartsWith($"{entry.PackType}"[..PackKeyLength], StringComparison.Ordinal))
        ?? throw Missing("pack", name);

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can throw it on the right of
    /// "??".
    /// </summary>
    static ContentException Missing(string kind, object name) => new($"The menus have no picture for the {kind} \"{name}\".");
}
