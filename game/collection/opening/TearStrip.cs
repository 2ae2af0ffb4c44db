namespace ZazovaZido;

/// <summary>Tears a pack bit by bit as the pointer is dragged across it, in either direction.</summary>
public sealed class TearStrip : Component, IDragHandler
{
    /// <summary>In units of the canvas.</summary>
    public float SwipeSegmentWidth = 50;

    PackOpening? screen;
    float swiped;

    public void Drag(PointerEvent pointer)
    {
        swiped += MathF.Abs(pointer.Delta.X) / Owner.Above<Canvas>()!.PixelsPerUnit;
        int tornSegments = (int)(swiped / SwipeSegmentWidth);
        if (tornSegments > 0) screen?.TearSegment(tornSegments);
    }

    protected override void WhenEnabled()
    {
        screen = Owner.Above<PackOpening>();
        swiped = 0;
    }
}
