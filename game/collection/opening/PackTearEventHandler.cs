namespace ZazovaZido;

/// <summary>Passes the moments of the wrapper's animation on to the screen on which it is opened.</summary>
public sealed class PackTearEventHandler : Component
{
    PackOpening Screen => Owner.Above<PackOpening>()!;

    public void EventTearFinished() => Screen.EventTearFinished();
    public void EventSlideFinished() => Screen.EventSlideFinished();
}
