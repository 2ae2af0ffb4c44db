/*
 * Defines the entries that a bundle can hold, one subclass for each kind of gift. Bundle picks the
 * subclass; the entry then reads what it gives from its native pointer. Most of that is read at
 * creation and kept, but a feature's duration and permanence are asked anew on each read.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.BundleCurrencyEntry;
using static Nimbar.Native.Economy.BundleFeatureAccessEntry;
using static Nimbar.Native.Economy.BundleVItemEntry;
using static Nimbar.Native.Economy.BundleXPEntry;

namespace Nimbar.Economy;

/// <summary>One of the things in a bundle.</summary>
public abstract class BundleEntry(nint ptr) : NBObject(ptr, releaseOnFinalize: false);

/// <summary>An amount of a currency in a bundle.</summary>
public sealed class BundleCurrencyEntry(nint ptr) : BundleEntry(ptr)
{
    /// <summary>
    /// An initializer runs before the base constructor and can't use Ptr, hence the ptr parameter.
    /// The call fills amount before the pair takes it.
    /// </summary>
    public Currency.CurrencyPair GivenCurrency { get; } =
        new(CurrencyCollection.GetOrSetCurrency(tkEconomyBundleCurrencyEntry_getGivenCurrency(ptr, out long amount)), amount);

    public override string ToString() => this.ToStringParams(("GivenCurrency", GivenCurrency));
}

/// <summary>Copies of an item in a bundle, and the inventory that they go to.</summary>
public sealed class BundleVItemEntry : BundleEntry
{
    public BundleVItemEntry(nint ptr) : base(ptr)
    {
        // One native call yields all three values, so item, amount and inventory come from the
        // same reading.
        nint item = tkEconomyBundleVItemEntry_getGivenVItem(ptr, out int amount, out nint inventory);
        GivenItem = VirtualItemInfoCollection.GetOrSetVirtualItemInfo(item);
        GivenAmount = amount;
        TargetInventory = InventoryCollection.GetOrSetInventory(inventory);
    }

    public VirtualItemInfo? GivenItem { get; }
    public int GivenAmount { get; }
    public Inventory? TargetInventory { get; }

    public override string ToString() => this.ToStringParams(
        ("GivenItem", GivenItem?.ID), ("GivenAmount", GivenAmount), ("TargetInventory", TargetInventory?.ID));
}

/// <summary>The right to a feature in a bundle.</summary>
public sealed class BundleFeatureAccessEntry(nint ptr) : BundleEntry(ptr)
{
    /// <summary>
    /// Looked up through the collection, so it is the same wrapper that other lookups of this
    /// feature give.
    /// </summary>
    public FeatureAccess? GivenFeatureAccess { get; } =
        FeatureAccessCollection.GetOrSetFeatureAccess(tkEconomyBundleFeatureAccessEntry_getGivenFeatureAccess(ptr));

    /// <summary>
    /// The native duration is in seconds: 3600 gives one hour. Check IsPermanent as well, since the
    /// two are read separately.
    /// </summary>
    public TimeSpan GivenDuration => TimeSpan.FromSeconds(tkEconomyBundleFeatureAccessEntry_getGivenDuration(Ptr));
    public bool IsPermanent => tkEconomyBundleFeatureAccessEntry_getGivenIsPermanent(Ptr);

    public override string ToString() => this.ToStringParams(
        ("GivenFeatureAccess", GivenFeatureAccess?.ID), ("GivenDuration", GivenDuration));
}

/// <summary>Experience in a bundle.</summary>
public sealed class BundleXPEntry(nint ptr) : BundleEntry(ptr)
{
    /// <summary>
    /// Read once at creation; later reads make no native call.
    /// </summary>
    public int GivenAmount { get; } = tkEconomyBundleXPEntry_getGivenAmount(ptr);

    public override string ToString() => this.ToStringParams(("GivenAmount", GivenAmount));
}
