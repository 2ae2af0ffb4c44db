using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.Reward;

namespace Nimbar.Economy;

/// <summary>Something that the economy gives by name.</summary>
public class Reward(nint ptr) : NBObject(ptr, releaseOnFinalize: false)
{
    public string ID => field ??= tkEconomyReward_getID(Ptr)!;

    /// <summary>Returns whether it was given.</summary>
    public bool Award() => tkEconomyReward_awardReward(Ptr);

    public override string ToString() => this.ToStringParams(("ID", ID));
}
