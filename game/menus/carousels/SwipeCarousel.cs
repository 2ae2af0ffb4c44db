namespace ZazovaZido;

/// <summary>A display that the player turns by dragging over this box, and that coasts on when it is let go.</summary>
public sealed class SwipeCarousel : BaseCarousel, IDragHandler
{
    /// <summary>One on the same display, which stands still from the first swipe on.</summary>
    public AutoCarousel? AutoCarousel;
    public Vector2 DragDirectionFactors = Vector2.UnitX;

    /// <summary>How fast the remembered movement follows the finger; 1 is at once.</summary>
    public float Rigidity = 1;
    public float Deceleration = 1;

    bool dragging;
    Vector2 lastPositionDelta;
    int lastDragFrame;

    public bool CanSwipe => AutoCarousel?.CanInterrupt != false;

    /// <summary>Turns the display as a drag over this share of the screen would.</summary>
    public void DoMove(Vector2 screenFraction) => DoRotate(Vector2.Dot(DragDirectionFactors, screenFraction));

    public void BeginDrag(PointerEvent pointer)
    {
        if (!CanSwipe) return;
        lastPositionDelta = Vector2.Zero;
        dragging = true;
        AutoCarousel?.Enabled = false;
    }

    public void Drag(PointerEvent pointer)
    {
        if (!CanSwipe) return;
        var fraction = pointer.Delta / World.Current.ScreenSize;
        DoMove(fraction);
        lastPositionDelta = Maths.Lerp(lastPositionDelta, fraction, Rigidity);
        dragging = true;
        lastDragFrame = Time.Frame;
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (CanSwipe) dragging = false;
    }

    protected override void WhenEnabled()
    {
        AutoCarousel?.Enabled = true;
        lastPositionDelta = Vector2.Zero;
    }

    protected override void WhenDisabled()
    {
        AutoCarousel?.Enabled = true;
        dragging = false;
    }

    protected override void Step()
    {
        if (dragging) return;
        lastPositionDelta = Maths.MoveTowards(lastPositionDelta, Vector2.Zero, Deceleration * Time.Delta);
        DoMove(lastPositionDelta);
    }

    /// <summary>A finger that is held still takes the momentum away.</summary>
    protected override void LateStep()
    {
        if (dragging && lastDragFrame != Time.Frame) lastPositionDelta = Maths.Lerp(lastPositionDelta, Vector2.Zero, Rigidity);
    }
}
