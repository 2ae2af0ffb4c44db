namespace Blueline.Desktop;

/// <summary>Runs the main camera's image effects, and lends them the pictures that they work on.</summary>
sealed class ImageEffects(Painter painter) : IImageProcessor
{
    readonly List<ImageEffect> due = [];
    readonly List<Texture> spare = [];
    readonly Material copy = new("Copy") { DepthTest = false };
    Texture? scene;
    Vector2 screenSize;

    /// <summary>Gives what the scene is to be drawn into: none, which is the screen, when no effect is due.</summary>
    /// <param name="all">Also the effects that are switched off.</param>
    public RenderTarget? Begin(Camera camera, bool all)
    {
        due.Clear();
        var components = camera.Owner.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ImageEffect { IsSupported: true } effect && (all || effect.ActiveAndEnabled)) due.Add(effect);
        if (due.Count == 0) return null;

        if (screenSize != camera.PixelSize) DiscardPictures();
        screenSize = camera.PixelSize;
        var size = screenSize * due[0].SourceScale;
        scene = Borrow((int)size.X, (int)size.Y, depths: true);
        return painter[scene].Target;
    }

    /// <summary>Takes the scene through the effects to the screen.</summary>
    public void Finish()
    {
        var source = scene!;
        foreach (var effect in due)
        {
            var destination = effect == due[^1] ? null : Borrow(source.Width, source.Height);
            effect.Render(this, source, destination);
            Return(source);
            source = destination ?? source;
        }

        // Left in the list, they would keep their stadium alive.
        due.Clear();
    }

    public Texture Borrow(int width, int height) => Borrow(width, height, depths: false);

    public void Return(Texture borrowed) => spare.Add(borrowed);

    public void Blit(Texture source, Texture? destination, Material? material = null) =>
        painter.Fill(destination is null ? null : painter[destination].Target, material ?? copy, painter[source].Target);

    Texture Borrow(int width, int height, bool depths)
    {
        var size = Vector2.Max(new(width, height), Vector2.One);
        foreach (var picture in spare)
        {
            if (picture.Size != size || picture.HasDepths != depths) continue;
            spare.Remove(picture);
            return picture;
        }
        return Texture.RenderTarget("Borrowed", (int)size.X, (int)size.Y, depths);
    }

    void DiscardPictures()
    {
        foreach (var picture in spare) painter.Textures.Release(picture);
        spare.Clear();
    }
}
