namespace Blueline.Platform.Economy;

/// <summary>All rights to features that can be bought.</summary>
public sealed class FeatureAccesses
{
    readonly List<FeatureAccess> all;

    internal FeatureAccesses(Shop shop, Catalogue catalogue) =>
        all = [.. catalogue.FeatureAccesses.Distinct().Select(id => new FeatureAccess(shop, id))];

    [Export("tkEconomyFeatureAccess_getFeatureAccessCount")]
    public int Count => all.Count;

    [Export("tkEconomyFeatureAccess_getFeatureAccessByIndex")]
    public FeatureAccess? At(int index) => all.At(index);

    [Export("tkEconomyFeatureAccess_getFeatureAccessByID")]
    public FeatureAccess? Find(string? id) => all.Find(access => access.ID == id);
}
