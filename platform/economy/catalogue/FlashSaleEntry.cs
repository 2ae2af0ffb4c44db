namespace Blueline.Platform.Economy;

/// <summary>An item at a lower price, which competes with the other sales of its group.</summary>
public sealed record FlashSaleEntry(string Group, string Item, int Price, FlashSalePriority Priority);
