/*
 * Registers two assets under fixed names: the lookups of icons, packs and flags, and the sprite
 * set for rich texts. Both draw on the same list of currencies, so an ID added there reaches the
 * two of them. Pictures are found by name, which makes IDs and enum names part of the file paths.
 */
namespace Blueline.Content;

/// <summary>Registers the pictures that menus look up by currency, pack and country.</summary>
public static class MenuAssets
{
    /// <summary>The set from which rich texts take a currency's icon, by the currency's ID.</summary>
    public const string CurrencySprites = "CurrencySprites";

    /// <summary>
    /// Must stay above Currencies: static fields are set in the order of the text, and spreading
    /// this one while it is still null would throw.
    /// </summary>
    public static readonly string[] ClubCurrencies = ["Training", "Contracts", "Medical", "Strategy", "Blueprints"];

    static readonly string[] Currencies =
        [CurrencyNames.Cash, CurrencyNames.Pucks, CurrencyNames.Shards, CurrencyNames.Energy, .. ClubCurrencies];

    public static void Register()
    {
        // The methods themselves are handed over, not their results.
        Assets.Add(nameof(MenuAssetReferences), References);
        Assets.Add(CurrencySprites, InlineSprites);
    }

    static MenuAssetReferences References()
    {
        // FlagLookup has to be registered before this runs.
        var flags = Assets.Require<FlagLookup>(nameof(FlagLookup));
        return new()
        {
            CurrencyIconLookups = [.. Currencies.Select(CurrencyIcon)],
            PackImageLookups = [.. Enum.GetValues<Pack.PackType>().Except([Pack.PackType.ClubPaid]).Select(PackImage)],
            FlagImageLookups = flags.Flags.ConvertAll(flag =>
                new MenuAssetReferences.FlagImageLookup(flag.Country, flags.GetFlag(flag.Country)!)),
        };
    }

    /// <summary>
    /// The ID is the file name: "Training" leads to Sprites/Currency/Training.
    /// </summary>
    static MenuAssetReferences.CurrencyIconLookup CurrencyIcon(string currency)
    {
        var icon = new Sprite($"Sprites/Currency/{currency}");
        return new(currency, icon, MaterialOf(icon));
    }

    /// <summary>
    /// A new PackType needs a picture of the same name, unless it is excepted in References as
    /// ClubPaid is.
    /// </summary>
    static MenuAssetReferences.PackImageLookup PackImage(Pack.PackType type)
    {
        var picture = new Sprite($"Sprites/Packs/{type}");
        return new(type, picture, MaterialOf(picture));
    }

    static Material MaterialOf(Sprite sprite) => UiMaterials.New("Unlit").With("_MainTex", sprite.Texture);

    static SpriteSet InlineSprites()
    {
        var set = new SpriteSet();
        foreach (string currency in Currencies) set[currency] = CurrencyIcon(currency).Sprite;
        return set;
    }
}
