namespace Blueline.Desktop;

/// <summary>What the main camera saw when game time stopped: a paused match is drawn once, and only its menus go on.</summary>
sealed class StillPicture
{
    /// <summary>Even then something may change, if only from the debug panel.</summary>
    const float SecondsUntilRenewed = 0.5f;

    RenderTarget? picture;
    Matrix4x4 seen;
    int renderers;
    float renewedAt;

    /// <summary>Whether the camera still sees what was kept.</summary>
    public bool Shows(Camera camera) =>
        picture?.Size == camera.PixelSize && seen == camera.View * camera.Projection
        && renderers == World.Running<Renderer>().Count && Time.RealNow - renewedAt is >= 0 and < SecondsUntilRenewed;

    /// <summary>Keeps what stands on the screen.</summary>
    public void Take(Camera camera)
    {
        if (picture?.Size != camera.PixelSize)
        {
            picture?.Dispose();
            picture = new((int)camera.PixelSize.X, (int)camera.PixelSize.Y, Gl.Rgba8);
        }
        picture.CopyScreen(Vector2.Zero, picture.Size);
        RenderTarget.BindScreen();
        seen = camera.View * camera.Projection;
        renderers = World.Running<Renderer>().Count;
        renewedAt = Time.RealNow;
    }

    public void Show() => picture!.CopyToScreen();
}
