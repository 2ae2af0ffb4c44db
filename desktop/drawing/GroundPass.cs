namespace Blueline.Desktop;

/// <summary>
/// Draws what the ice shows of the things on it, as the camera sees it: mirror images in the colours, and in alpha the light
/// that shadows leave. The picture is smaller than the screen, which is cheap and makes both soft.
/// </summary>
sealed unsafe class GroundPass(Painter painter)
{
    /// <summary>No mirror image and no shadow; Common.glsl knows the same grey.</summary>
    static readonly Color Nothing = new(0.7f, 0.7f, 0.7f, 1);

    RenderTarget? target, empty;

    /// <summary>For a picture so small that the ice needs to show nothing.</summary>
    public void LeaveOut()
    {
        if (empty is null)
        {
            empty = new(1, 1, Gl.Rgba8);
            empty.Bind();
            Painter.Clear(Nothing);
        }
        Painter.Provide(Painter.GroundUnit, empty);
    }

    public void Draw(DrawList list, View view)
    {
        var size = Vector2.Max(Vector2.Round(view.PixelSize / 2), Vector2.One);
        if (target?.Size != size)
        {
            target?.Dispose();
            target = new((int)size.X, (int)size.Y, Gl.Rgba8, depth: true);
        }
        Painter.Provide(Painter.GroundUnit, null);
        target.Bind();
        Painter.Clear(Nothing);
        view = view with { PixelSize = size, Variant = Variant.None };
        DrawMirrored(list, view);
        DrawShadows(list, view);
        Painter.Provide(Painter.GroundUnit, target);
    }

    void DrawMirrored(DrawList list, in View view)
    {
        painter.Begin(view with
        {
            ViewProjection = Matrix4x4.CreateScale(1, -1, 1) * view.ViewProjection,
            Eye = view.Eye with { Y = -view.Eye.Y },
            Flipped = !view.Flipped,
            Variant = Variant.Mirrored,
        });
        foreach (var item in list.OnGround)
            if (item.Renderer.Reflected) item.Draw(painter, item.Renderer.Reflection);
    }

    // The darkest value wins, so that limbs which overlap throw one shadow and not two.
    void DrawShadows(DrawList list, in View view)
    {
        painter.Begin(view);
        Gl.BlendEquation(Gl.Min);
        foreach (var item in list.OnGround)
            if (item.Renderer.ShadowMaterial is { } shadow) item.Draw(painter, shadow);
        Gl.BlendEquation(Gl.Add);
    }
}
