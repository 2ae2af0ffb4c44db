/*
 * Awards experience without the multiplier of equipped items, and reports whether any was added.
 */
namespace Blueline.Platform.Economy;

/// <summary>So much experience.</summary>
public sealed class XPGrant(Shop shop, int xp) : Grant
{
    [Export("tkEconomyXPLevelBonus_getGivenXP")]
    [Export("tkEconomyBundleXPEntry_getGivenAmount")]
    public int XP => xp;

    public override bool Give() => shop.Experience.Award(xp, applyMultiplier: false) > 0;
}
