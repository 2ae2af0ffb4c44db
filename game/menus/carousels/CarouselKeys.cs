namespace ZazovaZido;

/// <summary>Lets left and right flick a swipe carousel while this widget is selected.</summary>
public sealed class CarouselKeys : Widget
{
    public required SwipeCarousel Carousel;

    /// <summary>The share of the screen's width that one key press stands for.</summary>
    public float Swipe = 0.04f;

    protected override bool Nudge(Vector2 way)
    {
        if (way.X == 0) return false;
        var flick = new PointerEvent { Delta = way * Swipe * World.Current.ScreenSize };
        Carousel.BeginDrag(flick);
        Carousel.Drag(flick);
        Carousel.EndDrag(flick);
        return true;
    }
}
