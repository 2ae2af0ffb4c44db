namespace ZazovaZido;

/// <summary>The currencies of the catalogue that the game asks for by name.</summary>
public static class CurrencyNames
{
    public const string Cash = "Cash", Pucks = "Pucks", Shards = "AbilityShards", Energy = "Energy";
}
