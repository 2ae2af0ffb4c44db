using static Nimbar.Helpers.EventManager;

namespace Nimbar.Economy;

/// <summary>A product that gives nothing by itself: what it stands for is up to the game.</summary>
public sealed class CustomInAppPurchase : InAppPurchase
{
    /// <summary>The success of any purchase of this kind.</summary>
    public new sealed class ClassEvents
    {
        public readonly Event<CustomInAppPurchase?> OnBuySuccess = new();

        public ClassEvents() => RegisterEvent<nint>(EventID.Economy_OnCustomIAPBuySuccess, ptr =>
        {
            var purchase = GetOrAddInAppPurchase(ptr) as CustomInAppPurchase;
            purchase?.OnBuySuccess.Raise();
            OnBuySuccess.Raise(purchase);
        });
    }

    public new static ClassEvents Events => World.Shared<ClassEvents>();

    public CustomInAppPurchase(nint ptr, bool releaseOnFinalize) : base(ptr, releaseOnFinalize) => _ = Events;

    public new readonly Event OnBuySuccess = new();

    public static CustomInAppPurchase? GetCustomInAppPurchase(string? identifier) =>
        InAppPurchaseCollection.GetCustomInAppPurchase(identifier);

    public static CustomInAppPurchase? GetOrCreateCustomInAppPurchase(string? identifier, string? appStoreID) =>
        InAppPurchaseCollection.GetOrCreateCustomInAppPurchase(identifier, appStoreID);
}
