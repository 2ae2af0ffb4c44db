namespace Blueline.Engine;

/// <summary>The place of an object on a canvas, in canvas units with y upwards. At first it fills its parent.</summary>
public sealed class UiRect : Component
{
    public Vector2 AnchorMin, AnchorMax = Vector2.One, Pivot = Anchor.Center;

    /// <summary>Where the pivot lies, counted from the anchors.</summary>
    public Vector2 Position;

    /// <summary>What is added to the space between the anchors: the whole size when they meet in a point.</summary>
    public Vector2 Size;

    /// <summary>A passing displacement for motion, which leaves the layout alone.</summary>
    public Vector2 Shift;
    public Vector2 Scale = Vector2.One;

    /// <summary>Degrees, anticlockwise.</summary>
    public float Rotation;

    /// <summary>Leans to the right by this much for each unit of height.</summary>
    public float Slant;

    /// <summary>The rectangle around the pivot, as last laid out.</summary>
    public Rect Bounds { get; internal set; }
    public Matrix3x2 ToScreen { get; internal set; } = Matrix3x2.Identity;
    public Vector2 ScreenCenter => LocalToScreen(Bounds.Center);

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

    public Vector2 LocalToScreen(Vector2 local) => Vector2.Transform(local, ToScreen);

    public Vector2 ScreenToLocal(Vector2 screenPoint) =>
        Matrix3x2.Invert(ToScreen, out var inverse) ? Vector2.Transform(screenPoint, inverse) : new(float.MaxValue);

    public bool Contains(Vector2 screenPoint) => Bounds.Contains(ScreenToLocal(screenPoint));

    /// <summary>Brings the pivot to a screen point, such as the one at which a camera sees a point of the world.</summary>
    public void MoveToScreenPoint(Vector2 screenPoint)
    {
        if (Owner.Parent?.Above<UiRect>() is not { } parent) return;
        parent.LayOutNow();
        Position = parent.ScreenToLocal(screenPoint) - AnchorPoint(parent.Bounds);
    }

    /// <summary>Lays out this rectangle and those above it now.</summary>
    public void LayOutNow()
    {
        if (Owner.Get<Canvas>() is { } canvas) canvas.CoverScreen();
        else if (Owner.Parent?.Above<UiRect>() is { } parent)
        {
            parent.LayOutNow();
            PlaceIn(parent);
        }
    }

    internal void PlaceIn(UiRect parent)
    {
        var size = parent.Bounds.Size * (AnchorMax - AnchorMin) + Size;
        Bounds = new(-size.X * Pivot.X, -size.Y * Pivot.Y, size.X, size.Y);
        var local = new Matrix3x2(Scale.X, 0, Slant * Scale.Y, Scale.Y, 0, 0);
        if (Rotation != 0) local *= Matrix3x2.CreateRotation(Rotation * Maths.DegreesToRadians);
        local.Translation = AnchorPoint(parent.Bounds) + Position + Shift;
        ToScreen = local * parent.ToScreen;
    }

    Vector2 AnchorPoint(Rect parent) => parent.Min + parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    void SetOffsets(Vector2 min, Vector2 max)
    {
        Size = max - min;
        Position = min + (max - min) * Pivot;
    }
}
