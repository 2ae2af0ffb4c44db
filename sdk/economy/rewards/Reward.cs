using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.CurrencyReward;
using static Nimbar.Native.Economy.Reward;
using static Nimbar.Native.Economy.VirtualItemReward;

namespace Nimbar.Economy;

/// <summary>Something that the economy gives by name.</summary>
public class Reward(nint ptr) : NBObject(ptr, releaseOnFinalize: false)
{
    public string ID => field ??= tkEconomyReward_getID(Ptr)!;

    /// <summary>Returns whether it was given.</summary>
    public bool Award() => tkEconomyReward_awardReward(Ptr);

    public override string ToString() => this.ToStringParams(("ID", ID));
}

/// <summary>A reward of an amount of one currency.</summary>
public sealed class CurrencyReward(nint ptr) : Reward(ptr)
{
    public Currency.CurrencyPair RewardCurrency =>
        new(CurrencyCollection.GetOrSetCurrency(tkEconomyCurrencyReward_getRewardCurrency(Ptr, out int amount)), amount);

    public override string ToString() => this.ToStringParams(("ID", ID), ("RewardCurrency", RewardCurrency));
}

/// <summary>A reward of one item.</summary>
public sealed class VirtualItemReward(nint ptr) : Reward(ptr)
{
    public VirtualItemInfo? RewardItem =>
        VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItemReward_getRewardItem(Ptr));

    public override string ToString() => this.ToStringParams(("ID", ID), ("RewardItem", RewardItem?.ID));
}
