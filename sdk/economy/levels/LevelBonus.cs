using Nimbar.Types;
using static Nimbar.Native.Economy.LevelBonus;

namespace Nimbar.Economy;

/// <summary>Something that is given on reaching a level.</summary>
public abstract class LevelBonus(nint ptr) : NBObject(ptr, releaseOnFinalize: false)
{
    public enum LevelBonusType { None, Currency, XP, Item }

    public static LevelBonusType GetType(nint ptr) => (LevelBonusType)tkEconomyLevelBonus_getType(ptr);

    internal static LevelBonus? Wrap(nint ptr) => (ptr == 0 ? LevelBonusType.None : GetType(ptr)) switch
    {
        LevelBonusType.Currency => new CurrencyLevelBonus(ptr),
        LevelBonusType.XP => new XPLevelBonus(ptr),
        LevelBonusType.Item => new VirtualItemLevelBonus(ptr),
        _ => null,
    };
}
