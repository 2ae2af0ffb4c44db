namespace Blueline.Platform.Economy;

/// <summary>
/// All that the shop knows of, as the designers wrote it. Entries are named by their keys and keep their order.
/// </summary>
public sealed class Catalogue
{
    public const string TableName = "Catalogue";

    /// <summary>
    /// Lists of names. A currency, exchange or item with "{List}" in its key stands for one entry for each name.
    /// </summary>
    public Dictionary<string, List<string>> Series { get; set; } = [];

    public Dictionary<string, CurrencyEntry> Currencies { get; set; } = [];
    public Dictionary<string, ExchangeEntry> Exchanges { get; set; } = [];
    public Dictionary<string, ItemEntry> Items { get; set; } = [];

    /// <summary>The slots of each inventory by group. "Root" is the player's own; the others stand beside it.</summary>
    public Dictionary<string, Dictionary<string, SlotsEntry>> Inventories { get; set; } = [];

    public List<string> FeatureAccesses { get; set; } = [];
    public Dictionary<string, ProductEntry> Products { get; set; } = [];

    /// <summary>The currency, in cents, that products are paid with. Without one they cost nothing.</summary>
    public string? PlayMoney { get; set; }

    /// <summary>The prices of products that give nothing by themselves, by their ID in the store.</summary>
    public Dictionary<string, double> CustomProducts { get; set; } = [];

    public Dictionary<string, FlashSaleEntry> FlashSales { get; set; } = [];
    public Dictionary<string, LevelEntry> Levels { get; set; } = [];
    public Dictionary<string, GrantEntry> Rewards { get; set; } = [];
    public Dictionary<string, List<GrantEntry>> Bundles { get; set; } = [];
    public Dictionary<string, int> KeyValues { get; set; } = [];

    /// <exception cref="PlatformException">Names the file, the entry and the field of the first mistake.</exception>
    public static Catalogue Parse(string json)
    {
        var catalogue = Tables.Parse(TableName, json, CatalogueJson.Default.Catalogue);
        CatalogueSeries.Expand(catalogue);
        new CatalogueCheck(catalogue).Run();
        return catalogue;
    }
}
