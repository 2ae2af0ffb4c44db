namespace Blueline.Platform.Economy;

/// <summary>The slots that an inventory has for one group of items, and the item that is usual there.</summary>
public sealed record SlotsEntry(int Count, string? Default = null);
