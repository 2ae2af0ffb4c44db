namespace Blueline.Platform.Economy;

/// <summary>What the store sells for money.</summary>
public sealed record ProductEntry(double Price, GrantEntry Gives, bool OnSale = false);
