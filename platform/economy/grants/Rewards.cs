/*
 * Builds the catalogue's rewards and bundles once and looks them up by id or index. Grant.Of
 * resolves names during construction, so the shop's wallet, items, stock and feature accesses have
 * to be there first.
 */
namespace Blueline.Platform.Economy;

/// <summary>The rewards and bundles that can be given by name.</summary>
public sealed class Rewards
{
    readonly OrderedDictionary<string, Reward> rewards;
    readonly OrderedDictionary<string, Bundle> bundles;

    internal Rewards(Shop shop, Catalogue catalogue)
    {
        rewards = catalogue.Rewards.Build((id, entry) => new Reward(id, Grant.Of(shop, entry)));
        bundles = catalogue.Bundles.Build((id, entries) => new Bundle(id, entries.ConvertAll(entry => Grant.Of(shop, entry))));
    }

    [Export("tkEconomyReward_getRewardCount")]
    public int Count => rewards.Count;

    public Reward? Find(string id) => rewards.GetValueOrDefault(id);
    public Bundle? FindBundle(string id) => bundles.GetValueOrDefault(id);

    [Export("tkEconomyReward_getRewardByID")]
    public Reward? Find(string id, out int type) => Typed(Find(id), out type);

    [Export("tkEconomyReward_getRewardByIndex")]
    public Reward? At(int index, out int type) => Typed(rewards.At(index), out type);

    /// <summary>
    /// The type tells the caller which of Reward's exports applies; a reward that isn't found gives
    /// null and Unknown, which is 0.
    /// </summary>
    static Reward? Typed(Reward? reward, out int type)
    {
        type = (int)(reward?.Type ?? Reward.Kind.Unknown);
        return reward;
    }
}
