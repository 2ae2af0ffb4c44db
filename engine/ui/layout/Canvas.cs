namespace Blueline.Engine;

/// <summary>The root of a screen: it covers the whole picture and is hidden while it is disabled.</summary>
public sealed class Canvas : Component
{
    static readonly Vector2 UsualReferenceSize = new(1280, 720);

    /// <summary>Higher ones lie on top.</summary>
    public int SortOrder;
    public ScaleMode ScaleMode;
    public Vector2 ReferenceSize = UsualReferenceSize;

    /// <summary>While it is off, the pointer goes through the canvas and keys do nothing on it.</summary>
    public bool ReceivesPointer = true;

    /// <summary>On most canvases.</summary>
    public static float UsualPixelsPerUnit => Fit(UsualReferenceSize);

    public float PixelsPerUnit => ScaleMode == ScaleMode.ConstantPixelSize ? 1 : Fit(ReferenceSize);

    public Vector2 Size => Pixels / PixelsPerUnit;

    static Vector2 Pixels => Vector2.Max(World.Current.ScreenSize, Vector2.One);

    static float Fit(Vector2 size) => MathF.Min(Pixels.X / size.X, Pixels.Y / size.Y);

    internal UiRect CoverScreen()
    {
        var rect = Owner.Rect;
        rect.Bounds = Rect.Between(-Size / 2, Size / 2);
        rect.ToScreen = Matrix3x2.CreateScale(PixelsPerUnit) * Matrix3x2.CreateTranslation(Pixels / 2);
        return rect;
    }
}

/// <summary>How large a unit of a canvas is: a pixel, or so large that the reference size just fits the screen.</summary>
public enum ScaleMode { ConstantPixelSize, ScaleWithScreenSize }
