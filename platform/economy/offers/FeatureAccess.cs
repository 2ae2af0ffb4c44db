namespace Blueline.Platform.Economy;

/// <summary>The right to one feature, for a time or for good.</summary>
public sealed class FeatureAccess(Shop shop, string id)
{
    public enum AccessState { Unauthorized, CheckConnection, Authorized }

    const long Forever = long.MaxValue;

    internal readonly List<Product> Products = [];

    [Export("tkEconomyFeatureAccess_getID")]
    public string ID => id;

    [Export("tkEconomyFeatureAccess_getAccessState")]
    public AccessState State => Until > shop.Now ? AccessState.Authorized : AccessState.Unauthorized;

    [Export("tkEconomyFeatureAccess_getIAPCount")]
    public int ProductCount => Products.Count;

    internal bool IsOwnedForGood => Until == Forever;

    long Until => shop.Belongings.AccessUntil.GetValueOrDefault(id);

    [Export("tkEconomyFeatureAccess_getIAPByIndex")]
    public Product? ProductAt(int index) => Products.At(index);

    /// <summary>Adds to the time that is left; no seconds mean for good.</summary>
    internal void Extend(int? seconds)
    {
        if (IsOwnedForGood) return;
        shop.Edit().AccessUntil[id] = seconds is { } more ? Math.Max(Until, shop.Now) + more : Forever;
    }
}
