/*
 * Turns native level bonuses into typed wrappers. Level hands each bonus pointer to Wrap, which
 * asks the native side for the kind and picks the subclass. Each subclass then reads what it gives
 * on first use, through the Ptr of its base.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.CurrencyLevelBonus;
using static Nimbar.Native.Economy.LevelBonus;
using static Nimbar.Native.Economy.VirtualItemLevelBonus;
using static Nimbar.Native.Economy.XPLevelBonus;

namespace Nimbar.Economy;

/// <summary>Something that is given on reaching a level.</summary>
public abstract class LevelBonus(nint ptr) : NBObject(ptr, releaseOnFinalize: false)
{
    /// <summary>
    /// GetType casts the native number straight to this enum, so the order must match the native
    /// one: None is 0 and Item is 3.
    /// </summary>
    public enum LevelBonusType { None, Currency, XP, Item }

    public static LevelBonusType GetType(nint ptr) => (LevelBonusType)tkEconomyLevelBonus_getType(ptr);

    /// <summary>
    /// A zero pointer counts as None without a native call. None and kinds not listed here give
    /// null, so callers must expect gaps.
    /// </summary>
    internal static LevelBonus? Wrap(nint ptr) => (ptr == 0 ? LevelBonusType.None : GetType(ptr)) switch
    {
        LevelBonusType.Currency => new CurrencyLevelBonus(ptr),
        LevelBonusType.XP => new XPLevelBonus(ptr),
        LevelBonusType.Item => new VirtualItemLevelBonus(ptr),
        _ => null,
    };
}

/// <summary>A level's bonus of a currency.</summary>
public sealed class CurrencyLevelBonus(nint ptr) : LevelBonus(ptr)
{
    /// <summary>
    /// The native call runs first and fills amount, which the second argument then reads.
    /// </summary>
    public Currency.CurrencyPair GivenCurrency => field ??=
        new(CurrencyCollection.GetOrSetCurrency(tkEconomyCurrencyLevelBonus_getGivenCurrency(Ptr, out int amount)), amount);

    public override string ToString() => this.ToStringParams(("GivenCurrency", GivenCurrency));
}

/// <summary>A level's bonus of an item.</summary>
public sealed class VirtualItemLevelBonus(nint ptr) : LevelBonus(ptr)
{
    /// <summary>
    /// A null result isn't kept, so the next read asks again.
    /// </summary>
    public VirtualItemInfo? GivenItemInfo =>
        field ??= VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItemLevelBonus_getGivenVirtualItem(Ptr));

    public override string ToString() => this.ToStringParams(("GivenItemInfo", GivenItemInfo?.ID));
}

/// <summary>A level's bonus of more experience.</summary>
public sealed class XPLevelBonus(nint ptr) : LevelBonus(ptr)
{
    int? givenXP;

    public int GivenXP => givenXP ??= tkEconomyXPLevelBonus_getGivenXP(Ptr);

    public override string ToString() => this.ToStringParams(("GivenXP", GivenXP));
}
