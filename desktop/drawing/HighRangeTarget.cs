namespace Blueline.Desktop;

/// <summary>
/// What the high class draws on: half-float colour with several samples a pixel, developed to the screen with bloom.
/// </summary>
sealed class HighRangeTarget(Painter painter, int width, int height, int samples) : IDisposable
{
    const int BloomLevels = 5;

    readonly int samples = samples;
    readonly RenderTarget sampled = new(width, height, Gl.Rgba16F, depth: true, samples);
    readonly RenderTarget resolved = new(width, height, Gl.Rgba16F);
    readonly RenderTarget depths = new(width, height, Gl.Depth24);
    readonly RenderTarget[] bloom =
        [.. Enumerable.Range(1, BloomLevels).Select(level => new RenderTarget(width >> level, height >> level, Gl.Rgba16F))];

    readonly Material pickBright = new Material("Blur") { DepthTest = false }.With("_Threshold", 0.97f);
    readonly Material shrink = new("Blur") { DepthTest = false };
    readonly Material spread = new("Blur") { DepthTest = false, Blend = Blend.Additive };
    readonly Material develop = new("Develop") { DepthTest = false };

    public bool Fits(Vector2 size, int wantedSamples) => size == sampled.Size && wantedSamples == samples;

    public void Bind() => sampled.Bind();

    public void Dispose()
    {
        foreach (var target in (RenderTarget[])[sampled, resolved, depths, .. bloom]) target.Dispose();
    }

    public void ProvideDepths()
    {
        sampled.ResolveInto(depths, Gl.DepthBit);
        Painter.Provide(Painter.DepthsUnit, depths);
    }

    /// <summary>Readies the finished scene and its bloom.</summary>
    public void Resolve()
    {
        sampled.ResolveInto(resolved);
        Painter.Provide(Painter.BloomUnit, null);
        painter.Fill(bloom[0], pickBright, resolved);
        for (int level = 1; level < BloomLevels; level++) painter.Fill(bloom[level], shrink, bloom[level - 1]);
        for (int level = BloomLevels - 1; level > 0; level--) painter.Fill(bloom[level - 1], spread, bloom[level]);
    }

    /// <param name="target">May be of another size; none is the screen.</param>
    public void Develop(RenderTarget? target)
    {
        Painter.Provide(Painter.BloomUnit, bloom[0]);
        painter.Fill(target, develop, resolved);
    }
}
