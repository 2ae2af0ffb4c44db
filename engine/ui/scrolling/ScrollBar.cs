namespace Blueline.Engine;

/// <summary>
/// The track beside a scroll view, whose handle shows what part is seen and can be dragged. Keys stop at it where the view
/// shows no stop of its own, and come to it from the view's stops if those don't lead to both ends.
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

    internal override bool IsStop =>
        base.IsStop && IsNeeded && (!ShowsStop(View.Content.Owner) || HasFocus && !StopsReachBothEnds());

    /// <summary>Where the view shows no stop, the bar stands for all of it.</summary>
    internal override Rect PlaceForKeys => ShowsStop(View.Content.Owner) ? base.PlaceForKeys : View.Viewport.ScreenBounds;

    Vector2 Axis => Vertical ? Vector2.UnitY : Vector2.UnitX;
    bool IsNeeded => Along(View.Range) > 0;

    /// <summary>The selection is here or in the view.</summary>
    bool HasFocus => Owner.Above<FocusScope>()?.Selected is { } selected
        && (selected == this || selected.Owner.IsAtOrBelow(View.Owner));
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

    bool ShowsStop(SceneObject thing)
    {
        if (thing.Get<Widget>() is { IsStop: true } && View.Spans(thing.Rect.ScreenCenter)) return true;
        foreach (var child in thing.ChildSpan)
            if (child.ActiveSelf && ShowsStop(child)) return true;
        return false;
    }

    bool StopsReachBothEnds()
    {
        if (OutermostStop(View.Content.Owner, fromEnd: false) is not { } first) return false;
        var last = OutermostStop(View.Content.Owner, fromEnd: true)!;
        Rect content = View.PlaceOf(View.Content), start = View.PlaceOf(first.Owner.Rect), end = View.PlaceOf(last.Owner.Rect);
        float before = Vertical ? content.Max.Y - start.Max.Y : start.X - content.X;
        float after = Vertical ? end.Y - content.Y : content.Max.X - end.Max.X;
        return MathF.Max(before, after) < ScrollView.WheelStep;
    }

    /// <summary>What comes first in a list also stands first, so that two need to be placed and not hundreds.</summary>
    static Widget? OutermostStop(SceneObject thing, bool fromEnd)
    {
        if (thing.Get<Widget>() is { IsStop: true } widget) return widget;
        var children = thing.ChildSpan;
        for (int i = 0; i < children.Length; i++)
        {
            var child = children[fromEnd ? children.Length - 1 - i : i];
            if (child.ActiveSelf && OutermostStop(child, fromEnd) is { } found) return found;
        }
        return null;
    }

    float Along(Vector2 pair) => Vector2.Dot(pair, Axis);

    float ShareAt(Vector2 screenPoint)
    {
        var track = Owner.Rect;
        var share = (track.ScreenToLocal(screenPoint) - track.Bounds.Min) / track.Bounds.Size;
        return Vertical ? 1 - share.Y : share.X;
    }
}
