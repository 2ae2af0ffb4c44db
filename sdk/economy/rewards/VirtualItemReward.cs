using Nimbar.Helpers;
using static Nimbar.Native.Economy.VirtualItemReward;

namespace Nimbar.Economy;

/// <summary>A reward of one item.</summary>
public sealed class VirtualItemReward(nint ptr) : Reward(ptr)
{
    public VirtualItemInfo? RewardItem =>
        VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItemReward_getRewardItem(Ptr));

    public override string ToString() => this.ToStringParams(("ID", ID), ("RewardItem", RewardItem?.ID));
}
