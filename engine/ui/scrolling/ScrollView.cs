namespace Blueline.Engine;

/// <summary>
/// Its box is a window on a larger child, which wheel, drag and keys move. Where the content stands is that child's
/// <see cref="UiRect.Position"/>, which code may set as well. It runs on real time.
/// </summary>
public sealed partial class ScrollView : Component
{
    /// <summary>What keys leave free beyond the widget that they bring into view.</summary>
    const float RevealMargin = 24;

    public required UiRect Content;

    /// <summary>The directions in which the player can move it.</summary>
    public bool Horizontal, Vertical = true;
    public ScrollMovement Movement = ScrollMovement.Elastic;

    /// <summary>A drag that is let go rolls on.</summary>
    public bool Inertia = true;

    /// <summary>Raised in each frame in which the content has moved.</summary>
    public readonly Event OnScrolled = new();

    public UiRect Viewport => field ??= Owner.Rect;

    /// <summary>From 0 to 1: x is 0 at the left end, y is 1 at the top. Setting it jumps there.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            Content.LayOutNow();
            return new(Progress.X, 1 - Progress.Y);
        }
        set
        {
            Content.LayOutNow();
            JumpTo(new Vector2(value.X, 1 - value.Y) * Range);
        }
    }

    /// <summary>How far the content can be scrolled, as last laid out.</summary>
    public Vector2 Range => Vector2.Max(Content.Bounds.Size - Viewport.Bounds.Size, Vector2.Zero);

    /// <summary>How far it is scrolled from its top left corner, to the right and downwards.</summary>
    public Vector2 Scrolled
    {
        get
        {
            var pivot = Content.AnchorPoint(Viewport.Bounds) + Content.Position;
            return new(Viewport.Bounds.X - pivot.X - Content.Bounds.X, pivot.Y + Content.Bounds.Max.Y - Viewport.Bounds.Max.Y);
        }
        private set
        {
            // Each position is worked out from the last, so one that is no number would stay for ever.
            var way = Flipped(value - Scrolled);
            if (float.IsFinite(way.X) && float.IsFinite(way.Y)) Content.Position += way;
            else StopMovement();
            lastPosition = Content.Position;
        }
    }

    /// <summary>What is scrolled, as a share of the range.</summary>
    internal Vector2 Progress => new(Range.X > 0 ? Scrolled.X / Range.X : 0, Range.Y > 0 ? Scrolled.Y / Range.Y : 0);

    Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>The nearest scroll view above an object.</summary>
    public static ScrollView? Around(SceneObject thing) => thing.Parent?.Above<ScrollView>();

    /// <summary>Lets every scroll view around a box glide just far enough to show it.</summary>
    public static void Reveal(UiRect item)
    {
        for (var view = Around(item.Owner); view is not null; view = Around(view.Owner))
        {
            view.GlideToShow(item);
            item = view.Viewport;
        }
    }

    public void ScrollToTop() => NormalizedPosition = NormalizedPosition with { Y = 1 };

    /// <summary>Where a box lies in the space of the viewport, after laying it out.</summary>
    public Rect PlaceOf(UiRect item)
    {
        item.LayOutNow();
        return Viewport.BoundsOf(item);
    }

    /// <summary>Whether a screen point lies within the window, along the directions in which it scrolls.</summary>
    internal bool Spans(Vector2 screenPoint) =>
        Viewport.Bounds.Contains(Vector2.Lerp(Viewport.Bounds.Center, Viewport.ScreenToLocal(screenPoint), Axes));

    internal void JumpTo(Vector2 scrolled)
    {
        StopMovement();
        Scrolled = scrolled;
    }

    /// <summary>Scrolling to the right moves the content to the left, and scrolling down moves it up.</summary>
    static Vector2 Flipped(Vector2 way) => new(-way.X, way.Y);

    Vector2 WithinRange(Vector2 scrolled) =>
        Movement == ScrollMovement.Unrestricted ? scrolled : Vector2.Clamp(scrolled, Vector2.Zero, Range);

    // Of an item that is larger than the window, the top left corner is shown.
    void GlideToShow(UiRect item)
    {
        var place = PlaceOf(item);
        var window = Viewport.Bounds;
        var margin = Vector2.Clamp((window.Size - place.Size) / 2, Vector2.Zero, new(RevealMargin));
        var most = new Vector2(place.X - window.X, window.Max.Y - place.Max.Y) - margin;
        var least = new Vector2(place.Max.X - window.Max.X, window.Y - place.Y) + margin;
        GlideTo(Scrolled + Vector2.Min(Vector2.Max(Vector2.Zero, least), most) * Axes);
    }
}

/// <summary>What the content of a scroll view does at its ends: goes on, stretches and springs back, or stops.</summary>
public enum ScrollMovement { Unrestricted, Elastic, Clamped }
