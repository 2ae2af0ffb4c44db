namespace Blueline.Engine;

/// <summary>The place of an object on a canvas, in canvas units with y upwards. At first it fills its parent.</summary>
public sealed partial class UiRect : Component
{
    public Vector2 AnchorMin, AnchorMax = Vector2.One, Pivot = Anchor.Center;

    /// <summary>Where the pivot lies, counted from the anchors.</summary>
    public Vector2 Position;

    /// <summary>
    /// What is added to the space between the anchors. Where they meet it is the whole size, and 0 stands for what the
    /// content needs.
    /// </summary>
    public Vector2 Size;

    /// <summary>In a row or column: the box's share of the room that the others leave.</summary>
    public float Growth;

    /// <summary>The place that the layout of the parent has given it; below a layout it counts in place of the anchors.</summary>
    public Rect Slot;

    /// <summary>A passing displacement for motion, which leaves the layout alone.</summary>
    public Vector2 Shift;
    public Vector2 Scale = Vector2.One;

    /// <summary>Degrees, anticlockwise.</summary>
    public float Rotation;

    /// <summary>Leans to the right by this much for each unit of height.</summary>
    public float Slant;

    /// <summary>Degrees about the level and the upright axis, as of a card that is tipped in the hand.</summary>
    public Vector2 Tilt;

    Vector2 localPosition;

    /// <summary>The rectangle around the pivot, as last laid out.</summary>
    public Rect Bounds { get; internal set; }
    public Matrix3x2 ToScreen { get; internal set; } = Matrix3x2.Identity;
    public Vector2 ScreenCenter => LocalToScreen(Bounds.Center);
    public Rect ScreenBounds => Bounds.Transformed(ToScreen);

    /// <summary>Where the pivot lies from the parent's pivot, as last laid out. Setting it moves the box there.</summary>
    public Vector2 LocalPosition
    {
        get => localPosition;
        set
        {
            if (Parent is not { } parent) return;
            parent.LayOutNow();
            Position = value - AnchorPoint(parent.Bounds);
            localPosition = value;
        }
    }

    public Vector2 OffsetMin
    {
        get => Position - Size * Pivot;
        set => SetOffsets(value, OffsetMax);
    }

    public Vector2 OffsetMax
    {
        get => OffsetMin + Size;
        set => SetOffsets(OffsetMin, value);
    }

    UiRect? Parent => Owner.Parent?.Above<UiRect>();

    public Vector2 LocalToScreen(Vector2 local) => Vector2.Transform(local, ToScreen);

    public Vector2 ScreenToLocal(Vector2 screenPoint) =>
        Matrix3x2.Invert(ToScreen, out var inverse) ? Vector2.Transform(screenPoint, inverse) : new(float.MaxValue);

    public bool Contains(Vector2 screenPoint) => Bounds.Contains(ScreenToLocal(screenPoint));

    /// <summary>The upright rectangle that another box takes up in this one's space.</summary>
    public Rect BoundsOf(UiRect other) =>
        Matrix3x2.Invert(ToScreen, out var inverse) ? other.Bounds.Transformed(other.ToScreen * inverse) : default;

    /// <summary>Brings the pivot to a screen point, such as the one at which a camera sees a point of the world.</summary>
    public void MoveToScreenPoint(Vector2 screenPoint)
    {
        if (Parent is not { } parent) return;
        parent.LayOutNow();
        Position = parent.ScreenToLocal(screenPoint) - AnchorPoint(parent.Bounds);
    }

    /// <summary>Lays out this box and those above it now, shown or not.</summary>
    public void LayOutNow()
    {
        if (Owner.Get<Canvas>() is { } canvas) canvas.CoverScreen();
        else if (Parent is { } parent)
        {
            parent.LayOutNow();
            if (Owner.Parent!.Get<Layout>() is { Enabled: true } layout)
            {
                layout.Arrange(parent.Bounds);
                PlaceInSlot(parent);
            }
            else PlaceByAnchors(parent);
        }
    }

    internal void PlaceInSlot(UiRect parent) => Place(parent, Slot.Min + Slot.Size * Pivot, Slot.Size);

    internal void PlaceByAnchors(UiRect parent)
    {
        var size = parent.Bounds.Size * (AnchorMax - AnchorMin) + Size;
        if (!SpansWidth) size.X = PreferredWidth;
        if (!SpansHeight) size.Y = PreferredHeight(size.X);
        Place(parent, AnchorPoint(parent.Bounds) + Position, size);
    }

    void Place(UiRect parent, Vector2 pivotPlace, Vector2 size)
    {
        localPosition = pivotPlace;
        Bounds = new(-size.X * Pivot.X, -size.Y * Pivot.Y, size.X, size.Y);
        var local = new Matrix3x2(Scale.X, 0, Slant * Scale.Y, Scale.Y, 0, 0);
        if (Tilt != Vector2.Zero) local *= Tilted();
        if (Rotation != 0) local *= Matrix3x2.CreateRotation(Rotation * Maths.DegreesToRadians);
        local.Translation = pivotPlace + Shift;
        ToScreen = local * parent.ToScreen;
    }

    // A canvas has no perspective, so what leans back is shifted a little up and to the right, or a small tilt would not show.
    Matrix3x2 Tilted()
    {
        const float ShiftByDepth = 0.4f;
        var turn = Matrix4x4.CreateFromQuaternion(Rotations.Euler(Tilt.X, Tilt.Y, 0));
        var right = turn.X.AsVector2() + new Vector2(turn.X.Z * ShiftByDepth);
        var up = turn.Y.AsVector2() + new Vector2(turn.Y.Z * ShiftByDepth);
        return new(right.X, right.Y, up.X, up.Y, 0, 0);
    }

    internal Vector2 AnchorPoint(Rect parent) =>
        parent.Min + parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    void SetOffsets(Vector2 min, Vector2 max)
    {
        Size = max - min;
        Position = min + (max - min) * Pivot;
    }
}
