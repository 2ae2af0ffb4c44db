using Nimbar.Helpers;
using static Nimbar.Native.Economy.CurrencyReward;

namespace Nimbar.Economy;

/// <summary>A reward of an amount of one currency.</summary>
public sealed class CurrencyReward(nint ptr) : Reward(ptr)
{
    public Currency.CurrencyPair RewardCurrency =>
        new(CurrencyCollection.GetOrSetCurrency(tkEconomyCurrencyReward_getRewardCurrency(Ptr, out int amount)), amount);

    public override string ToString() => this.ToStringParams(("ID", ID), ("RewardCurrency", RewardCurrency));
}
