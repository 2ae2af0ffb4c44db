namespace Blueline.Desktop;

/// <summary>The ways in which materials read their textures.</summary>
sealed unsafe class Samplers
{
    readonly uint clamped = Make(Gl.Clamp), tiled = Make(Gl.Repeat);

    // To choose among a texture's smaller copies takes a software renderer half as long as the reading, even if it is told which.
    readonly uint clampedFullSize = Make(Gl.Clamp), tiledFullSize = Make(Gl.Repeat);
    bool? filtersFinely;

    public uint For(bool repeats, bool shrinks) =>
        shrinks ? (repeats ? tiled : clamped) : (repeats ? tiledFullSize : clampedFullSize);

    /// <summary>Filtering along a slope is free on a card; a software renderer may never finish it on an edge-on triangle.</summary>
    public void SetFiltering(bool fine, bool isSoftwareRenderer)
    {
        if (fine == filtersFinely) return;
        filtersFinely = fine;
        foreach (uint sampler in (ReadOnlySpan<uint>)[clamped, tiled])
        {
            Gl.SamplerParameteri(sampler, Gl.MinFilter, fine ? Gl.Trilinear : Gl.NearestMipmap);
            Gl.SamplerParameteri(sampler, Gl.Anisotropy, fine && !isSoftwareRenderer ? 8u : 1u);
        }
    }

    static uint Make(uint wrap)
    {
        uint sampler = Gl.New(Gl.GenSamplers);
        Gl.SamplerParameteri(sampler, Gl.MinFilter, Gl.Linear);
        Gl.SamplerParameteri(sampler, Gl.WrapS, wrap);
        Gl.SamplerParameteri(sampler, Gl.WrapT, wrap);
        return sampler;
    }
}
