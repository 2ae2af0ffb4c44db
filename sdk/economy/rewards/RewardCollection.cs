using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.RewardCollection;

namespace Nimbar.Economy;

/// <summary>Finds rewards. Each has one wrapper for as long as the program runs.</summary>
public static class RewardCollection
{
    public enum RewardType { Unknown, Currency, Item }

    sealed class Caches
    {
        public readonly ObjectStringDictionaryCache<Reward> DictionaryCache = new();
        public readonly NativeList<Reward> ListCache = new(tkEconomyReward_getRewardCount, FetchByIndex);
    }

    public static int RewardCount => Cached.ListCache.Count;
    public static IEnumerable<Reward?> Rewards => Cached.ListCache.All;

    static Caches Cached => World.Shared<Caches>();

    /// <summary>An unknown ID gives none, and is never asked for again.</summary>
    public static Reward? GetReward(string id) => Cached.DictionaryCache.GetOrSetCachedObject(id, FetchByID);

    public static Reward? GetReward(int index) => Cached.ListCache.Get(index);

    static Reward? FetchByID(string id)
    {
        nint ptr = tkEconomyReward_getRewardByID(id, out int type);
        return Wrap(ptr, type)?.SafeNull(Exceptions.CreateThrowBadIDExceptionAction(nameof(id), id));
    }

    static Reward? FetchByIndex(int index)
    {
        nint ptr = tkEconomyReward_getRewardByIndex(index, out int type);
        return Cached.DictionaryCache.GetOrSetCachedObject(ptr, _ => Wrap(ptr, type).SafeNull(), reward => reward.ID);
    }

    static Reward? Wrap(nint ptr, int type) => (RewardType)type switch
    {
        RewardType.Currency => new CurrencyReward(ptr),
        RewardType.Item => new VirtualItemReward(ptr),
        _ => null,
    };
}
