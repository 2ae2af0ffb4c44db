namespace Blueline.Desktop;

/// <summary>The high class's depths as the key light sees them, over the ground in front of the camera.</summary>
sealed class ShadowMap(Painter painter)
{
    const int Pixels = 4096;
    const float Metres = 56, Ahead = 20, DepthMetres = 80;

    readonly RenderTarget target = new RenderTarget(Pixels, Pixels, Gl.Depth24).Comparing();
    readonly Material depth = new("Depth") { TwoSided = true };

    /// <summary>Gives the way from the world into the map.</summary>
    public Matrix4x4 Draw(DrawList list, Camera camera, Vector3 toLight)
    {
        var centre = (camera.Owner.Position + camera.Owner.Forward * Ahead) with { Y = 0 };
        var turn = Matrix4x4.CreateFromQuaternion(Rotations.Look(-toLight, Vector3.UnitZ).Inverse());

        // The map moves by whole texels, or the edges of shadows would crawl.
        var snapped = Vector3.Round(Vector3.Transform(centre, turn) * (Pixels / Metres)) * (Metres / Pixels);
        var projection = turn * Matrix4x4.CreateTranslation(-snapped)
            * Matrix4x4.CreateScale(2 / Metres, 2 / Metres, 2 / DepthMetres);

        Painter.Provide(Painter.ShadowUnit, null);
        target.Bind();
        Painter.Clear(Color.White);
        painter.Begin(new(projection, target.Size));
        foreach (var item in list.OnGround)
            if (item.Renderer.CastsShadow) item.Draw(painter, depth);
        Painter.Provide(Painter.ShadowUnit, target);
        return projection * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new(0.5f));
    }
}
