using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Shows how long a pack still takes to unlock, and what it costs not to wait.</summary>
public sealed record RushOffer(Text Timer, Text Price, Image CurrencyIcon)
{
    public void Show(VirtualItem timer)
    {
        Timer.Value = timer.RemainingDeliveryTime.GetCountdownString();
        if (timer.RushCurrency is not { Currency: { } currency } price) return;
        Price.Value = price.Amount.GetLocalisedString();
        CurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(currency.ID);
    }
}
