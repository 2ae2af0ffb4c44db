namespace Blueline.Engine;

/// <summary>
/// The track beside a scroll view, whose handle shows what part is seen and can be dragged. Keys stop at it only where the
/// view holds no widget by which they could scroll it.
/// </summary>
public sealed class ScrollBar : Widget, IDragHandler, IWheelHandler, IPlacementListener
{
    /// <summary>In canvas units, so that a long list's handle can still be caught.</summary>
    const float ShortestHandle = 40;

    public required ScrollView View;

    /// <summary>A child that fills the track; its anchors are moved.</summary>
    public required UiRect Handle;

    /// <summary>Is faded out while all of the content fits.</summary>
    public CanvasGroup? Group;
    public bool Vertical = true;

    /// <summary>How far from the handle's start it was caught, as a share of the track.</summary>
    float grip;

    public float DragThreshold => 0;

    internal override bool IsStop => base.IsStop && IsNeeded && View.Content.Owner.Below<Widget>() is null;

    Vector2 Axis => Vertical ? Vector2.UnitY : Vector2.UnitX;
    bool IsNeeded => Along(View.Range) > 0;
    float HandleStart => Maths.Clamp01(Along(View.Progress)) * (1 - HandleLength);

    float HandleLength => IsNeeded
        ? Maths.Clamp01(MathF.Max(
            Along(View.Viewport.Bounds.Size) / Along(View.Content.Bounds.Size), ShortestHandle / Along(Owner.Rect.Bounds.Size)))
        : 1;

    /// <summary>A press beside the handle brings its middle there.</summary>
    public override void Pressed(PointerEvent pointer)
    {
        base.Pressed(pointer);
        grip = ShareAt(pointer.Position) - HandleStart;
        if (grip < 0 || grip > HandleLength) grip = HandleLength / 2;
        Drag(pointer);
    }

    public void Drag(PointerEvent pointer)
    {
        if (!IsUsable || HandleLength >= 1) return;
        float progress = Maths.Clamp01((ShareAt(pointer.Position) - grip) / (1 - HandleLength));
        View.JumpTo(Vector2.Lerp(View.Scrolled, View.Range * progress, Axis));
        View.IsMovedByHand = true;
    }

    public void Wheel(Vector2 notches) => View.Wheel(notches);

    void IPlacementListener.Placed()
    {
        Group?.Alpha = IsNeeded ? 1 : 0;
        float start = HandleStart, end = start + HandleLength;
        Handle.AnchorMin = Vertical ? new(0, 1 - end) : new(start, 0);
        Handle.AnchorMax = Vertical ? new(1, 1 - start) : new(end, 1);
    }

    protected internal override bool Nudge(Vector2 way) =>
        Along(way) != 0 && View.GlideBy(new Vector2(way.X, -way.Y) * ScrollView.WheelStep);

    float Along(Vector2 pair) => Vector2.Dot(pair, Axis);

    float ShareAt(Vector2 screenPoint)
    {
        var track = Owner.Rect;
        var share = (track.ScreenToLocal(screenPoint) - track.Bounds.Min) / track.Bounds.Size;
        return Vertical ? 1 - share.Y : share.X;
    }
}
