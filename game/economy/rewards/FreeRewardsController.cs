using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Offers rewards for watching adverts. As yet no scene holds one.</summary>
public abstract class FreeRewardsController : Singleton<FreeRewardsController>
{
    public abstract bool HasCurrencyRewardAvailable(Currency currency);
}
