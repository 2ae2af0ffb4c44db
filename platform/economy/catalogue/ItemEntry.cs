namespace Blueline.Platform.Economy;

/// <summary>A kind of item of the catalogue.</summary>
public sealed class ItemEntry
{
    public required string Group { get; set; }

    /// <summary>Without one the item can only be given or bought in the store.</summary>
    public string? Currency { get; set; }
    public int Price { get; set; }

    /// <summary>With one the buyer names the price, from <see cref="Price"/> up to this.</summary>
    public int? HighestPrice { get; set; }
    public bool OnSale { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>An item that has to be in the same inventory first.</summary>
    public string? Requires { get; set; }
    public bool Multiple { get; set; }

    /// <summary>It is bought for what the game then does, and leaves the inventory as soon as it has come.</summary>
    public bool Fleeting { get; set; }

    public int DeliverySeconds { get; set; }
    public string? RushCurrency { get; set; }

    /// <summary>What a consumable's <see cref="Life"/> counts.</summary>
    public string? Units { get; set; }
    public int Life { get; set; }

    /// <summary>With these each copy has an inventory of its own.</summary>
    public Dictionary<string, SlotsEntry>? Slots { get; set; }

    /// <summary>Numbers whose meaning is the game's.</summary>
    public int[]? Data { get; set; }

    // What it adds to awards while it is equipped.
    public float XPMultiplier { get; set; } = 1;
    public Dictionary<string, float> CurrencyMultipliers { get; set; } = [];
    public Dictionary<string, int> CurrencyBonuses { get; set; } = [];
}
