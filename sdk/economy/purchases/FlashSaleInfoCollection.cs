using Nimbar.Cloud;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.FlashSaleInfoCollection;

namespace Nimbar.Economy;

/// <summary>Finds the flash sale that the platform prefers in a group.</summary>
public static class FlashSaleInfoCollection
{
    sealed class Caches
    {
        public readonly ObjectFlatCache<FlashSaleInfo> FlatCache = new();

        public Caches() => CloudServices.Events.OnClearCloudCache.Add(this, FlatCache.ClearCache);
    }

    /// <exception cref="ArgumentException">The group has no sale to offer.</exception>
    public static FlashSaleInfo GetPreferredFlashSale(string groupID, bool overrideDependency) =>
        World.Shared<Caches>().FlatCache.GetOrAddCachedObject(
            tkEconomyFlashSaleInfo_getPreferredFlashSale(groupID, overrideDependency),
            ptr => new FlashSaleInfo(ptr).SafeNull(Exceptions.CreateThrowBadIDExceptionAction(nameof(groupID), groupID)))!;
}
