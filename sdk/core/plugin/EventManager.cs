namespace Nimbar.Helpers;

/// <summary>Binds a handler to one of the library's events (boundary/events.api) for the rest of the run.</summary>
public static partial class EventManager
{
    public static void RegisterEvent(EventID eventID, Action handler) => Register(eventID, handler);
    public static void RegisterEvent<TA>(EventID eventID, Action<TA> handler) => Register(eventID, handler);
    public static void RegisterEvent<TA, TB>(EventID eventID, Action<TA, TB> handler) => Register(eventID, handler);
    public static void RegisterEvent<TA, TB, TC>(EventID eventID, Action<TA, TB, TC> handler) => Register(eventID, handler);

    public static void RegisterEvent<TA, TB, TC, TD>(EventID eventID, Action<TA, TB, TC, TD> handler) =>
        Register(eventID, handler);

    static void Register<T>(EventID eventID, T handler) where T : Delegate
    {
        // A handler of another shape would never be called, and nothing would say why.
        if (typeof(T) != HandlerTypeOf(eventID))
            throw new ArgumentException($"{eventID} needs a handler of type {HandlerTypeOf(eventID)}.", nameof(handler));
        PluginInterface.BeforeCall();
        int eventCallbackID = DelegateWrapper.CacheDelegate(handler, oneShot: false);
        Native.Helpers.EventManager.eventManager_registerEvent((int)eventID, eventCallbackID);
    }
}
