/*
 * Extends a feature access by a number of seconds, or for good when there is no number, and gives
 * nothing once the feature is owned for good.
 */
namespace Blueline.Platform.Economy;

/// <summary>A feature, for so many seconds or for good.</summary>
public sealed class AccessGrant(FeatureAccess access, int? seconds) : Grant
{
    public override bool IsOfUse => !access.IsOwnedForGood;

    [Export("tkEconomyBundleFeatureAccessEntry_getGivenFeatureAccess")]
    public FeatureAccess Access => access;

    /// <summary>
    /// A permanent access gives 0 here too, so IsPermanent tells them apart.
    /// </summary>
    [Export("tkEconomyBundleFeatureAccessEntry_getGivenDuration")]
    public long Seconds => seconds ?? 0;

    [Export("tkEconomyBundleFeatureAccessEntry_getGivenIsPermanent")]
    public bool IsPermanent => seconds is null;

    public override bool Give()
    {
        if (!IsOfUse) return false;
        access.Extend(seconds);
        return true;
    }
}
