/*
 * Passes the native outcome of any purchase on to the game. Each handler turns the pointer into a
 * wrapper, raises that purchase's event, then the class event.
 */
using static Nimbar.Helpers.EventManager;

namespace Nimbar.Economy;

public partial class InAppPurchase
{
    /// <summary>How purchases of any kind end. A purchase's own event is raised first.</summary>
    public sealed class ClassEvents
    {
        public readonly Event<InAppPurchase?> OnBuySuccess = new();
        public readonly Event<InAppPurchase?, int> OnBuyFailure = new();

        public ClassEvents()
        {
            RegisterEvent<nint>(EventID.Economy_OnIAPBuySuccess, ptr =>
            {
                var purchase = GetOrAddInAppPurchase(ptr);
                // This is the base class's event; the subclasses hide it with their own, which
                // their own handlers raise.
                purchase?.OnBuySuccess.Raise();
                OnBuySuccess.Raise(purchase);
            });
            // The error code equals CancelledByPlayer, 1, when the player called it off.
            RegisterEvent<nint, int>(EventID.Economy_OnIAPBuyFailure, (ptr, errorCode) =>
            {
                var purchase = GetOrAddInAppPurchase(ptr);
                purchase?.OnBuyFailure.Raise(errorCode);
                OnBuyFailure.Raise(purchase, errorCode);
            });
        }
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();
}
