namespace ZazovaZido;

/// <summary>Makes the picture look like a video tape that is being wound back. The tape's noise is the video beside it.</summary>
public sealed class RewindPostProcessEffect : ImageEffect
{
    /// <summary>Heights of the picture a second.</summary>
    const float BandSpeed = 0.01f, TearSpeed = -0.1f;
    const float TearJumpChance = 0.05f;

    public required string Shader;

    float yScanline, xScanline;

    public override float SourceScale => 0.5f;

    Material Material => field ??= new(Shader) { DepthTest = false, Tiled = true };
    VideoPlayer? Player => field ??= Owner.Get<VideoPlayer>();

    public override void Render(IImageProcessor images, Texture source, Texture? destination)
    {
        yScanline += Time.Delta * BandSpeed;
        xScanline += Time.Delta * TearSpeed;
        if (yScanline >= 1) yScanline = Rng.Cosmetic.Value;
        if (xScanline <= 0 || Rng.Cosmetic.Value < TearJumpChance) xScanline = Rng.Cosmetic.Value;

        Material.With("_VHSTex", Player?.CurrentFrame).With("_yScanline", yScanline).With("_xScanline", xScanline);
        images.Blit(source, destination, Material);
    }

    protected override void Created() => Enabled = false;
    protected override void WhenEnabled() => Player?.Play();
    protected override void WhenDisabled() => Player?.Pause();
}
