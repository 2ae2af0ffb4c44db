/*
 * Wraps a bundle entry that gives experience, reading the amount once, when the entry is created.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.BundleXPEntry;

namespace Nimbar.Economy;

/// <summary>Experience in a bundle.</summary>
public sealed class BundleXPEntry(nint ptr) : BundleEntry(ptr)
{
    public int GivenAmount { get; } = tkEconomyBundleXPEntry_getGivenAmount(ptr);

    public override string ToString() => this.ToStringParams(("GivenAmount", GivenAmount));
}
