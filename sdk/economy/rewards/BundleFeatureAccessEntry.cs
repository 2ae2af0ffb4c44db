/*
 * Wraps a bundle entry that opens a feature: the feature is looked up once at creation, while
 * duration and permanence come from the native side on each read.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.BundleFeatureAccessEntry;

namespace Nimbar.Economy;

/// <summary>The right to a feature in a bundle.</summary>
public sealed class BundleFeatureAccessEntry(nint ptr) : BundleEntry(ptr)
{
    public FeatureAccess? GivenFeatureAccess { get; } =
        FeatureAccessCollection.GetOrSetFeatureAccess(tkEconomyBundleFeatureAccessEntry_getGivenFeatureAccess(ptr));

    /// <summary>
    /// Converted from seconds, so 86400 gives one day.
    /// </summary>
    public TimeSpan GivenDuration => TimeSpan.FromSeconds(tkEconomyBundleFeatureAccessEntry_getGivenDuration(Ptr));
    public bool IsPermanent => tkEconomyBundleFeatureAccessEntry_getGivenIsPermanent(Ptr);

    public override string ToString() => this.ToStringParams(
        ("GivenFeatureAccess", GivenFeatureAccess?.ID), ("GivenDuration", GivenDuration));
}
