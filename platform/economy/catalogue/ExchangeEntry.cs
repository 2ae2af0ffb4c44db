namespace Blueline.Platform.Economy;

/// <summary>An offer of so much of one currency for a price in another.</summary>
public sealed record ExchangeEntry(string Gives, int Amount, string Takes, int Price);
