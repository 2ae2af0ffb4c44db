/*
 * Wraps the native bonus that gives experience, reading the amount once and keeping it, even when
 * it is 0.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.XPLevelBonus;

namespace Nimbar.Economy;

/// <summary>A level's bonus of more experience.</summary>
public sealed class XPLevelBonus(nint ptr) : LevelBonus(ptr)
{
    int? givenXP;

    public int GivenXP => givenXP ??= tkEconomyXPLevelBonus_getGivenXP(Ptr);

    public override string ToString() => this.ToStringParams(("GivenXP", GivenXP));
}
