namespace TollmarkTitleSafe;

/// <summary>Moves anchors or edges of its box by the unsafe margins of the display, once, when it is created.</summary>
public sealed class TitleSafeConstraint : Component
{
    public enum ConstraintSource { LeftPad, RightPad, TopPad, BottomPad }

    public enum ConstraintTarget
    {
        LeftAnchor, RightAnchor, TopAnchor, BottomAnchor, LeftPosition, RightPosition, TopPosition, BottomPosition,
    }

    public readonly record struct Constraint(ConstraintSource Source, ConstraintTarget Target);

    public Constraint[]? Constraints =
    [
        new(ConstraintSource.LeftPad, ConstraintTarget.LeftAnchor),
        new(ConstraintSource.RightPad, ConstraintTarget.RightAnchor),
        new(ConstraintSource.TopPad, ConstraintTarget.TopAnchor),
        new(ConstraintSource.BottomPad, ConstraintTarget.BottomAnchor),
    ];

    protected override void Created()
    {
        if (Constraints is null) return;
        var full = TitleSafeManager.FullScreenRegion;
        var safe = TitleSafeManager.TitleSafeRegion;
        if (Owner.Above<Canvas>() is not { } canvas) return;

        var unitsPerPixel = canvas.ScaleMode == ScaleMode.ScaleWithScreenSize ? canvas.ReferenceSize / full.Size : Vector2.One;
        foreach (var (source, target) in Constraints)
        {
            var pixels = Margin(source, full, safe);
            Move(target, distance: Vector2.Sum(pixels * unitsPerPixel), fraction: Vector2.Sum(pixels / full.Size));
        }
    }

    /// <summary>The way from an edge of the screen to the same edge of the safe region.</summary>
    static Vector2 Margin(ConstraintSource source, Rect full, Rect safe) => source switch
    {
        ConstraintSource.LeftPad => new(safe.X - full.X, 0),
        ConstraintSource.RightPad => new(safe.Max.X - full.Max.X, 0),
        ConstraintSource.TopPad => new(0, safe.Max.Y - full.Max.Y),
        ConstraintSource.BottomPad => new(0, safe.Y - full.Y),
        _ => Vector2.Zero,
    };

    void Move(ConstraintTarget target, float distance, float fraction)
    {
        var box = Owner.Rect;
        switch (target)
        {
            case ConstraintTarget.LeftAnchor: box.AnchorMin.X += fraction; break;
            case ConstraintTarget.RightAnchor: box.AnchorMax.X += fraction; break;
            case ConstraintTarget.TopAnchor: box.AnchorMax.Y += fraction; break;
            case ConstraintTarget.BottomAnchor: box.AnchorMin.Y += fraction; break;
            case ConstraintTarget.LeftPosition: box.OffsetMin += new Vector2(distance, 0); break;
            case ConstraintTarget.RightPosition: box.OffsetMax += new Vector2(distance, 0); break;
            case ConstraintTarget.TopPosition: box.OffsetMax += new Vector2(0, distance); break;
            case ConstraintTarget.BottomPosition: box.OffsetMin += new Vector2(0, distance); break;
        }
    }
}
