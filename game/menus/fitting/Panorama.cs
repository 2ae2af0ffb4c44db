namespace ZazovaZido;

/// <summary>Makes a wide picture cover its parent without stretching it, and pans it slowly as a view scrolls.</summary>
public sealed class Panorama : Component
{
    public required Image Picture;
    public ScrollView? Follows;

    /// <summary>Its size in any window that is not too large for it.</summary>
    public Vector2 LeastSize;

    protected override void WhenEnabled() => Owner.Rect.LayOutNow();

    protected override void LateStep()
    {
        if (Picture.Sprite is not { } sprite) return;
        var window = Owner.Rect.Bounds.Size;
        var least = Vector2.Max(window, LeastSize) / sprite.Size;
        var size = sprite.Size * MathF.Max(least.X, least.Y);
        float share = Follows is { Range.X: > 0 } view ? Maths.Clamp01(view.Scrolled.X / view.Range.X) : 0.5f;
        Picture.Rect.Size = size;
        Picture.Rect.Position.X = (0.5f - share) * (size.X - window.X);
    }
}
