namespace Blueline.Desktop;

/// <summary>From where and in what light one pass draws.</summary>
record struct View(Matrix4x4 ViewProjection, Vector2 PixelSize)
{
    public Vector3 Eye;
    public Variant Variant;

    /// <summary>The picture is mirrored, so the fronts of triangles wind the other way.</summary>
    public bool Flipped;
    public Light? Light;

    /// <summary>From the world into the shadow map.</summary>
    public Matrix4x4 ToShadowMap;

    /// <summary>For what is placed in pixels from the bottom left.</summary>
    public static View OfPixels(Vector2 size) =>
        new(Matrix4x4.CreateScale(2 / size.X, 2 / size.Y, 1) * Matrix4x4.CreateTranslation(-1, -1, 0), size);

    public readonly Vector3 ToLight => -Light?.Owner.Forward ?? Vector3.Normalize(new(0.4f, 1, -0.45f));
}
