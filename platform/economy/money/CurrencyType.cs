namespace Blueline.Platform.Economy;

/// <summary>What sort of thing a currency is.</summary>
public enum CurrencyType { Unknown, GameCurrency, RealCurrency, Energy }
