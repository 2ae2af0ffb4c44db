using Nimbar.Helpers;

namespace Nimbar.Economy;

public sealed partial class Currency
{
    /// <summary>An amount of a currency: a price, a gift or a reward.</summary>
    public class CurrencyPair(Currency? currency, long amount)
    {
        public Currency? Currency { get; } = currency;
        public long Amount { get; } = amount;

        public override string ToString() =>
            string.IsNullOrEmpty(Currency?.ID) ? $"{Amount} <Null Currency>" : $"{Amount} {Currency.ID}";
    }

    /// <summary>A price that may be a range; its amount is then the highest.</summary>
    public sealed class CurrencyPairVariable : CurrencyPair
    {
        public CurrencyPairVariable(Currency? currency, Range<int> range) : base(currency, range.Maximum)
        {
            IsVariable = true;
            VariableAmountRange = range;
        }

        public CurrencyPairVariable(Currency? currency, int amount) : base(currency, amount) =>
            VariableAmountRange = new(amount, amount);

        public bool IsVariable { get; }
        public Range<int> VariableAmountRange { get; }

        public override string ToString() =>
            IsVariable && !string.IsNullOrEmpty(Currency?.ID) ? $"{VariableAmountRange} {Currency.ID}" : base.ToString();
    }
}
