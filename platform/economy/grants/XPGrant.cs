namespace Blueline.Platform.Economy;

/// <summary>So much experience.</summary>
public sealed class XPGrant(Shop shop, int xp) : Grant
{
    public override int ClassType => 31;

    [Export("tkEconomyXPLevelBonus_getGivenXP")]
    [Export("tkEconomyBundleXPEntry_getGivenAmount")]
    public int XP => xp;

    public override bool Give() => shop.Experience.Award(xp, applyMultiplier: false) > 0;
}
