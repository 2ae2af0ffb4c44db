namespace ZazovaZido;

/// <summary>An amount of one of the club's currencies; it only exists inside a pack.</summary>
public sealed class CurrencyCard(Card.Rarity rarity) : Card(CardType.Currency, rarity)
{
    public enum CurrencyType { Cash, Pucks, Arena, Training, Medical, Contracts, Strategy }

    const int SortValueOfARarity = 100_000;

    public CurrencyType Currency;
    public int Amount;

    public override float GetSortValue() => (int)RarityType * SortValueOfARarity + Amount;

    public Nimbar.Economy.Currency? CurrencyIn(EconomyController economy) => CurrencyOf(Currency, economy);

    public static Nimbar.Economy.Currency? CurrencyOf(CurrencyType type, EconomyController economy) => type switch
    {
        CurrencyType.Cash => economy.GetCashCurrency(),
        CurrencyType.Pucks => economy.GetPucksCurrency(),
        CurrencyType.Arena => economy.GetArenaCurrency(),
        CurrencyType.Training => economy.GetTrainingCurrency(),
        CurrencyType.Medical => economy.GetMedicalCurrency(),
        CurrencyType.Contracts => economy.GetContractsCurrency(),
        CurrencyType.Strategy => economy.GetStrategyCurrency(),
        _ => null,
    };
}
