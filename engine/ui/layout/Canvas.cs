namespace Blueline.Engine;

/// <summary>The root of a screen: it covers the whole picture and is hidden while it is disabled.</summary>
public sealed class Canvas : Component
{
    /// <summary>Higher ones lie on top.</summary>
    public int SortOrder;

    /// <summary>The canvas is scaled so that this size just fits; without one a unit is a pixel.</summary>
    public Vector2? ReferenceSize;
    public bool ReceivesPointer = true;

    public float PixelsPerUnit => ReferenceSize is { } size ? MathF.Min(Pixels.X / size.X, Pixels.Y / size.Y) : 1;
    public Vector2 Size => Pixels / PixelsPerUnit;

    static Vector2 Pixels => Vector2.Max(World.Current.ScreenSize, Vector2.One);

    internal UiRect CoverScreen()
    {
        var rect = Owner.Rect;
        rect.Bounds = new(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y);
        rect.ToScreen = Matrix3x2.CreateScale(PixelsPerUnit) * Matrix3x2.CreateTranslation(Pixels / 2);
        return rect;
    }
}
