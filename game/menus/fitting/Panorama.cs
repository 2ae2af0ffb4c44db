namespace ZazovaZido;

/// <summary>Makes a wide picture cover its parent without stretching it, and pans it slowly as a view scrolls.</summary>
public sealed class Panorama : Component
{
    public required Image Picture;
    public ScrollView? Follows;

    protected override void WhenEnabled() => Owner.Rect.LayOutNow();

    protected override void LateStep()
    {
        if (Picture.Sprite is not { } sprite) return;
        var window = Owner.Rect.Bounds.Size;
        var size = sprite.Size * MathF.Max(window.X / sprite.Size.X, window.Y / sprite.Size.Y);
        float share = Follows is { Range.X: > 0 } view ? Maths.Clamp01(view.Scrolled.X / view.Range.X) : 0.5f;
        Picture.Rect.Size = size;
        Picture.Rect.Position.X = (0.5f - share) * (size.X - window.X);
    }
}
