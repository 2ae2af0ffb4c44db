namespace Blueline.Engine;

// What moves the content: a drag and the rolling after it, the spring at the ends, and the glide of wheel and keys.
public sealed partial class ScrollView : IDragHandler, IWheelHandler, IPlacementListener
{
    /// <summary>Canvas units for one notch of the wheel.</summary>
    public const float WheelStep = 100;

    // How quickly each of these fades or arrives: the exponent for one second.
    const float RollingFriction = 2.5f, EndFriction = 30, SpringRate = 14, GlideRate = 18, VelocityRate = 30;

    /// <summary>The share of a pull beyond the end that the content follows at first.</summary>
    const float Stretch = 0.5f;
    const float LeastSpeed = 4, CloseEnough = 0.25f;

    (Vector2 Pointer, Vector2 Scrolled, SceneObject? Dragged)? grip;
    Vector2? goal;
    Vector2 velocity, lastScrolled, lastPosition, announcedPosition;
    int advancedInFrame = -1;

    /// <summary>The pointer moves it, and not code that shows the player something.</summary>
    internal bool IsMovedByHand { get; set; }

    public void StopMovement()
    {
        IsMovedByHand = false;
        velocity = Vector2.Zero;
        goal = null;
    }

    /// <summary>Glides on by so much, to the right and downwards. False if it is at that end already.</summary>
    public bool GlideBy(Vector2 way)
    {
        var from = goal ?? Scrolled;
        GlideTo(from + way * Axes);
        return Vector2.Distance(goal!.Value, from) > CloseEnough;
    }

    public void ExpectDrag(PointerEvent pointer) => StopMovement();

    public void BeginDrag(PointerEvent pointer)
    {
        StopMovement();
        grip = (Viewport.ScreenToLocal(pointer.Position - pointer.Delta), Scrolled, pointer.Dragged);
        IsMovedByHand = true;
    }

    public void Drag(PointerEvent pointer)
    {
        if (grip is not { } start) return;
        var wanted = start.Scrolled + Flipped(Viewport.ScreenToLocal(pointer.Position) - start.Pointer) * Axes;
        var inside = WithinRange(wanted);
        Scrolled = Movement == ScrollMovement.Elastic ? inside + Stretched(wanted - inside) : inside;
    }

    public void EndDrag(PointerEvent pointer)
    {
        grip = null;
        if (!Inertia) StopMovement();
    }

    /// <summary>A view that only scrolls sideways takes the ordinary wheel as well.</summary>
    public void Wheel(Vector2 notches)
    {
        GlideBy(-WheelStep * (Vertical ? notches : new(notches.X + notches.Y, 0)));
        IsMovedByHand = true;
    }

    // It moves during the layout, so that it never judges the ends by a size that the content no longer has.
    void IPlacementListener.Placed()
    {
        Content.PlaceByAnchors(Viewport);
        if (Content.Position != lastPosition) StopMovement();
        if (advancedInFrame != Time.Frame && Time.UnscaledDelta > 0) Advance(Time.UnscaledDelta);
        advancedInFrame = Time.Frame;
        var springy = Movement == ScrollMovement.Elastic ? Axes : Vector2.Zero;
        Scrolled = Vector2.Lerp(WithinRange(Scrolled), Scrolled, springy);
        lastScrolled = Scrolled;
    }

    protected internal override void Step()
    {
        if (Content.Position == announcedPosition) return;
        announcedPosition = Content.Position;
        if (IsMovedByHand) Owner.Above<FocusScope>()?.KeepSelectionInView(this);
        OnScrolled.Raise();
    }

    protected internal override void WhenDisabled()
    {
        grip = null;
        StopMovement();
    }

    static float Share(float rate, float seconds) => 1 - MathF.Exp(-rate * seconds);

    static Vector2 Approach(Vector2 from, Vector2 to, float share) =>
        Vector2.Distance(from, to) < CloseEnough ? to : Vector2.Lerp(from, to, share);

    /// <summary>The further the pull, the less it gives, and never more than the window's size.</summary>
    Vector2 Stretched(Vector2 pull) =>
        pull * Stretch / (Vector2.One + Vector2.Abs(pull) * Stretch / Vector2.Max(Viewport.Bounds.Size, Vector2.One));

    void GlideTo(Vector2 scrolled)
    {
        IsMovedByHand = false;
        velocity = Vector2.Zero;
        goal = WithinRange(scrolled);
        lastPosition = Content.Position;
    }

    void Advance(float seconds)
    {
        // A card that handed its drag on and is gone can't hand on the end of it.
        if (grip is { Dragged.ActiveInHierarchy: false }) grip = null;
        if (grip is not null)
            velocity = Vector2.Lerp(velocity, (Scrolled - lastScrolled) / seconds, Share(VelocityRate, seconds));
        else if (goal is { } wanted) Glide(WithinRange(wanted), seconds);
        else Roll(seconds);
    }

    void Glide(Vector2 to, float seconds)
    {
        var next = Approach(Scrolled, to, Share(GlideRate, seconds));
        Scrolled = next;
        if (next == to) goal = null;
    }

    void Roll(float seconds)
    {
        var next = Scrolled + velocity * seconds;
        var inside = WithinRange(next);
        bool pastAnEnd = Vector2.Distance(next, inside) > CloseEnough;
        velocity *= 1 - Share(pastAnEnd ? EndFriction : RollingFriction, seconds);
        if (velocity.Length() < LeastSpeed) velocity = Vector2.Zero;
        Scrolled = Approach(next, inside, Share(SpringRate, seconds));
    }
}
