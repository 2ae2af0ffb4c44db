using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>Marks up to eight fingers on the screen, for developers.</summary>
public sealed class DebugVisualiseTouches : Component
{
    const int kMaxNumberDebugTouches = 8;
    static readonly Color[] Colours = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(1, 1, 0), new(1, 0, 1), new(0, 1, 1)];

    public Image[] TouchImages = [];

    readonly TouchUpdate?[] slots = new TouchUpdate?[kMaxNumberDebugTouches];

    public void ProcessTouch(in TouchUpdate touch)
    {
        if (touch.Phase == TouchManager.kTouchStationary) return;
        int? wanted = touch.Phase == TouchManager.kTouchDown ? null : touch.PointerID;
        foreach (ref var slot in slots.AsSpan())
        {
            if (slot?.PointerID != wanted) continue;
            slot = touch.Ends ? null : touch;
            return;
        }
    }

    protected override void Step()
    {
        int used = 0;
        for (int slot = 0; slot < slots.Length && used < TouchImages.Length; slot++)
        {
            if (slots[slot] is not { } touch) continue;
            var marker = TouchImages[used++];
            marker.Rect.MoveToScreenPoint(touch.Position);
            marker.Color = Colours[slot % Colours.Length];
            marker.Enabled = true;
        }
        foreach (var marker in TouchImages.AsSpan(used)) marker.Enabled = false;
    }
}
