using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Money and a card pack that are sold together for a while. There are none yet.</summary>
public abstract class SpecialOffer
{
    public abstract string UniqueId { get; }
    public abstract VirtualItemInfo RewardPackVirtualItemInfo { get; }

    public abstract void AwardCurrencyRewards();
}
