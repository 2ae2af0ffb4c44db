namespace Blueline.Engine;

/// <summary>
/// Shows what a camera in a <see cref="Diorama"/> sees, cut out, as one more layer of a canvas. Its picture is as fine as the
/// screen, is drawn only while the box is in view, and is released when that is hidden.
/// </summary>
public sealed class DioramaView : Graphic, IPlacementListener
{
    /// <summary>A picture of up to so many pixels is drawn twice as fine, to smooth its edges, even in the low class.</summary>
    const int SmallPicture = 200_000;

    readonly Material plain = UiMaterials.New("CutOut"), softening = UiMaterials.New("SoftCutOut");

    public required Camera Camera;

    // A rehearsal readies what is set here, so it should be what most views will need.
    public DioramaView() => Material = GraphicsDevice.Current.IsRich ? plain : softening;

    void IPlacementListener.Placed()
    {
        var size = PictureSize(out bool isFine);

        // A smaller one is softened as it is stretched.
        Material = isFine || GraphicsDevice.Current.SceneScale < 1 ? plain : softening;
        if (size is not { X: >= 1, Y: >= 1 }) return;
        if (Camera.Target?.Size != size)
        {
            Camera.Target?.Release();
            Camera.Target = Texture.RenderTarget(Owner.Name, (int)size.X, (int)size.Y);
        }
        Camera.RenderRequested = true;
    }

    protected internal override void Created()
    {
        Camera.Target = Texture.RenderTarget(Owner.Name, 1, 1);
        Camera.Background = Color.Clear;
        Camera.OnDemand = true;
    }

    protected internal override void WhenDisabled() => Camera.Target?.Release();

    protected override void Build(UiMesh mesh)
    {
        mesh.Use(new(Camera.Target, Material));
        mesh.Quad(Corner(Anchor.BottomLeft), Corner(Anchor.BottomRight), Corner(Anchor.TopRight), Corner(Anchor.TopLeft));
    }

    UiVertex Corner(Vector2 point) => new(Rect.Bounds.Min + Rect.Bounds.Size * point, new(point.X, 1 - point.Y), Color);

    // The scale of the box is left out, or an entrance would want a new picture in every frame.
    Vector2 PictureSize(out bool isFine)
    {
        var graphics = GraphicsDevice.Current;
        var pixels = Vector2.Round(Rect.Bounds.Size * Owner.Above<Canvas>()!.PixelsPerUnit);
        isFine = graphics.IsRich || pixels.X * pixels.Y <= SmallPicture;
        return Vector2.Round((isFine ? pixels * 2 : pixels) * graphics.SceneScale);
    }
}
