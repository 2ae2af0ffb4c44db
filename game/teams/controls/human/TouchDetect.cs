using TollmarkGameControls;
using TollmarkTouch;

namespace ZazovaZido;

/// <summary>A part of the screen that tells when a finger comes down in it.</summary>
public sealed class TouchDetect : Component
{
    public readonly Event TriggerEvent = new();

    protected override void WhenEnabled() => GameControls.TouchUpdateAction.Add(this, Touched);
    protected override void WhenDisabled() => GameControls.TouchUpdateAction.Remove(this);

    void Touched(TouchUpdate touch)
    {
        if (touch.Phase == TouchManager.kTouchDown && Owner.Rect.Contains(touch.Position)) TriggerEvent.Raise();
    }
}
