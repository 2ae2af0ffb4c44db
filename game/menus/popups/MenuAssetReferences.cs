namespace ZazovaZido;

/// <summary>The pictures of currencies, card packs and countries. Asking for one that it lacks is an error.</summary>
public sealed class MenuAssetReferences
{
    public sealed record CurrencyIconLookup(string EconomyName, Sprite Sprite, Material ParticleMaterial);

    public sealed record FlagImageLookup(HockeyConstants.Country Country, Sprite Sprite);

    public required List<CurrencyIconLookup> CurrencyIconLookups;
    public required List<FlagImageLookup> FlagImageLookups;

    public static MenuAssetReferences Instance => Assets.Require<MenuAssetReferences>(nameof(MenuAssetReferences));

    public CurrencyIconLookup GetCurrencyIconLookup(string currencyName) =>
        CurrencyIconLookups.Find(entry => entry.EconomyName == currencyName) ?? throw Missing("currency", currencyName);

    public Sprite GetCurrencyIcon(string currencyName) => GetCurrencyIconLookup(currencyName).Sprite;
    public Material GetCurrencyParticleMaterial(string currencyName) => GetCurrencyIconLookup(currencyName).ParticleMaterial;

    public FlagImageLookup GetFlagImageLookup(HockeyConstants.Country country) =>
        FlagImageLookups.Find(entry => entry.Country == country) ?? throw Missing("country", country);

    public Sprite GetFlagSprite(HockeyConstants.Country country) => GetFlagImageLookup(country).Sprite;

    static ContentException Missing(string kind, object name) => new($"The menus have no picture for the {kind} \"{name}\".");
}
