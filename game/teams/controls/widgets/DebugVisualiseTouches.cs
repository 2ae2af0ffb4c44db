using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>Marks up to eight fingers on the screen, for developers.</summary>
public sealed class DebugVisualiseTouches : Component
{
    public const int kMaxNumberDebugTouches = 8, kMaxNumberTouchColours = 6;

    static readonly Color[] Colours =
        [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(1, 1, 0), new(1, 0, 1), new(0, 1, 1)];

    /// <summary>The markers; when there are fewer than fingers, the last fingers go without.</summary>
    public Image[] TouchImages = [];

    readonly DebugTouchInfo[] debugTouches = new DebugTouchInfo[kMaxNumberDebugTouches];

    public DebugVisualiseTouches() => InitialiseDebugTouches();

    public void InitialiseDebugTouches()
    {
        foreach (ref var slot in debugTouches.AsSpan()) slot = new();
    }

    public DebugTouchInfo? FindFreeTouchSlot() => Array.Find(debugTouches, static slot => !slot.IsActive);

    public DebugTouchInfo? FindDebugTouch(int touchID)
    {
        foreach (var slot in debugTouches)
            if (slot.IsActive && slot.TouchID == touchID) return slot;
        return null;
    }

    public void ProcessTouch(in TouchUpdate touch)
    {
        var finger = FindDebugTouch(touch.PointerID);
        if (touch.Phase == TouchManager.kTouchDown) Begin(finger ?? FindFreeTouchSlot(), touch);
        else if (touch.Phase == TouchManager.kTouchMove) finger?.CurrentTouchPosition = touch.Position;
        else if (touch.Ends) finger?.IsActive = false;
    }

    protected override void Step()
    {
        int used = 0;
        for (int slot = 0; slot < debugTouches.Length && used < TouchImages.Length; slot++)
        {
            if (!debugTouches[slot].IsActive) continue;
            var marker = TouchImages[used++];
            marker.Rect.MoveToScreenPoint(debugTouches[slot].CurrentTouchPosition);
            marker.Color = Colours[slot % kMaxNumberTouchColours];
            marker.Enabled = true;
        }
        foreach (var marker in TouchImages.AsSpan(used)) marker.Enabled = false;
    }

    // While the controls are off they don't see fingers lift.
    protected override void WhenDisabled() => InitialiseDebugTouches();

    static void Begin(DebugTouchInfo? slot, in TouchUpdate touch)
    {
        if (slot is null) return;
        slot.IsActive = true;
        slot.TouchID = touch.PointerID;
        slot.InitialTouchPosition = touch.Position;
        slot.CurrentTouchPosition = touch.Position;
    }
}

/// <summary>A place for one finger that is shown to developers; positions are pixels from the bottom left.</summary>
public sealed class DebugTouchInfo
{
    public const int NoFinger = -1;

    public bool IsActive;
    public int TouchID = NoFinger;
    public Vector2 InitialTouchPosition, CurrentTouchPosition;
}
