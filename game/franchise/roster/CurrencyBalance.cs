using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Keeps a text at the balance of one of the club's currencies.</summary>
public sealed class CurrencyBalance : Component
{
    public required string CurrencyName;
    public required Text Amount;

    protected override void Created() => Listen(Currency.Events.OnBalanceChange, (_, _, _) => Refresh());
    protected override void WhenEnabled() => Refresh();

    void Refresh() =>
        Amount.Value = EconomyController.Instance?.GetCurrency(CurrencyName)?.DisplayBalance.GetLocalisedString() ?? "";
}
