/*
 * Wraps one native level, reading its number, ID and experience range on first use and keeping
 * them, while its bonuses go through a NativeList that LevelBonus.Wrap fills.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.Level;

namespace Nimbar.Economy;

/// <summary>One rung of the ladder of experience, and what is given on reaching it.</summary>
public sealed class Level : NBObject
{
    readonly NativeList<LevelBonus> bonusCache;
    /// <summary>
    /// Nullable so that a level number of 0 still counts as read.
    /// </summary>
    int? number;
    Range<int>? xpRange;

    internal Level(nint ptr) : base(ptr, releaseOnFinalize: false) =>
        bonusCache = new(() => tkEconomyLevel_getBonusCount(ptr), index => LevelBonus.Wrap(tkEconomyLevel_getBonus(ptr, index)));

    public int Number => number ??= tkEconomyLevel_getNumber(Ptr);
    public string ID => field ??= tkEconomyLevel_getID(Ptr)!;

    /// <summary>Both ends belong to this level.</summary>
    public Range<int> XPRange => FieldCache.GetSetValue(ref xpRange, ReadRange)!.Value;

    public int BonusCount => bonusCache.Count;
    public IEnumerable<LevelBonus?> Bonuses => bonusCache.All;

    public LevelBonus? GetBonus(int bonusIndex) => bonusCache.GetUnchecked(bonusIndex);

    public override string ToString() => this.ToStringParams(("Number", Number), ("ID", ID), ("XPRange", XPRange));

    Range<int>? ReadRange()
    {
        tkEconomyLevel_getRange(Ptr, out int minimum, out int maximum);
        // The native maximum is one past the end, so 100 and 200 become the range 100 to 199.
        return new(minimum, maximum - 1);
    }
}
