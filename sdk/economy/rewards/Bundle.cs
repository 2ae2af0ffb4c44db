/*
 * Wraps a native bundle and creates its entries one by one as they are first walked. Each entry's
 * native class number decides which BundleEntry subclass stands for it.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.Bundle;

namespace Nimbar.Economy;

/// <summary>Several things that are given together, as with a message.</summary>
public sealed class Bundle : NBObject
{
    /// <summary>
    /// These are native class numbers counting up from 28, so XP is 31; inserting a member shifts
    /// those after it.
    /// </summary>
    enum EntryClass { Currency = 28, FeatureAccess, Item, XP }

    readonly BundleEntry?[] entries;

    /// <summary>
    /// The count is fixed here; entries are filled in later.
    /// </summary>
    public Bundle(nint ptr, bool releaseOnFinalize) : base(ptr, releaseOnFinalize) =>
        entries = new BundleEntry?[tkEconomyBundle_getBundleEntryCount(ptr)];

    public string ID => field ??= tkEconomyBundle_getID(Ptr)!;

    /// <summary>An entry of a kind that isn't known here is none.</summary>
    public IEnumerable<BundleEntry?> Entries => Walk.Over(() => entries.Length, EntryAt);

    public override string ToString() => this.ToStringParams(("ID", ID), ("EntryCount", entries.Length));

    /// <summary>
    /// An unknown kind stays null in the array and is looked up again on the next walk.
    /// </summary>
    BundleEntry? EntryAt(int index) => entries[index] ??= Wrap(tkEconomyBundle_getBundleEntryByIndex(Ptr, index));

    static BundleEntry? Wrap(nint ptr) => (EntryClass)new NBObject(ptr, releaseOnFinalize: false).ClassType switch
    {
        EntryClass.Currency => new BundleCurrencyEntry(ptr),
        EntryClass.FeatureAccess => new BundleFeatureAccessEntry(ptr),
        EntryClass.Item => new BundleVItemEntry(ptr),
        EntryClass.XP => new BundleXPEntry(ptr),
        _ => null,
    };
}
