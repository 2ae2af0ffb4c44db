namespace Blueline.Platform.Economy;

/// <summary>Something that is given: exactly one of a currency, an item, a feature access and experience.</summary>
public sealed class GrantEntry
{
    public string? Currency { get; set; }
    public string? Item { get; set; }
    public string? FeatureAccess { get; set; }
    public int? XP { get; set; }

    /// <summary>Units of the currency, or copies of the item.</summary>
    public int Amount { get; set; } = 1;

    /// <summary>Where the item goes.</summary>
    public string Inventory { get; set; } = Stock.RootID;

    /// <summary>How long the feature access lasts; without it, for good.</summary>
    public int? Seconds { get; set; }
}
