/*
 * Records each event a component listens to, so that Component.Destroy can end it all through
 * StopListening without the subclass keeping count.
 */
namespace Blueline.Engine;

public abstract partial class Component
{
    List<EventBase>? listenedTo;

    /// <summary>Listens to an event until this component is destroyed.</summary>
    protected void Listen(Event to, Action call) => Remember(to).Add(this, call);
    protected void Listen<T>(Event<T> to, Action<T> call) => Remember(to).Add(this, call);
    protected void Listen<TA, TB>(Event<TA, TB> to, Action<TA, TB> call) => Remember(to).Add(this, call);
    protected void Listen<TA, TB, TC>(Event<TA, TB, TC> to, Action<TA, TB, TC> call) => Remember(to).Add(this, call);
    protected void Listen<TA, TB, TC, TD>(Event<TA, TB, TC, TD> to, Action<TA, TB, TC, TD> call) => Remember(to).Add(this, call);

    protected void StopListening()
    {
        if (listenedTo is null) return;
        foreach (var to in listenedTo) to.Remove(this);
        listenedTo = null;
    }

    /// <summary>
    /// Hands the event back so that Add can follow in the same expression. An event listened to
    /// twice is listed once, as StopListening removes by component and not by call.
    /// </summary>
    T Remember<T>(T to) where T : EventBase
    {
        listenedTo ??= [];
        if (!listenedTo.Contains(to)) listenedTo.Add(to);
        return to;
    }
}
