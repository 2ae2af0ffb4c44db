namespace Blueline.Desktop;

/// <summary>A picture to draw into: colour, depth, or both. One with several samples can only be resolved, not read.</summary>
sealed unsafe class RenderTarget : IDisposable
{
    readonly uint framebuffer = Gl.New(Gl.GenFramebuffers);
    readonly List<uint> renderbuffers = [];

    public RenderTarget(int width, int height, uint format, bool depth = false, int samples = 0, bool stencil = false)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        if (samples > 0) AttachBuffer(Gl.ColorPlace, format, samples);
        else Texture = AttachTexture(format);
        if (stencil) AttachBuffer(Gl.DepthStencilPlace, Gl.Depth24Stencil8, samples);
        else if (depth) AttachBuffer(Gl.DepthPlace, Gl.Depth24, samples);
    }

    ~RenderTarget() => Dispose();

    public int Width { get; }
    public int Height { get; }
    public Vector2 Size => new(Width, Height);
    public uint Texture { get; }

    public static void BindScreen()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.Viewport(0, 0, (int)World.Current.ScreenSize.X, (int)World.Current.ScreenSize.Y);
    }

    /// <summary>A game that allocates nothing collects nothing, so whoever replaces a large target has to say so.</summary>
    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Gl.Discard(Gl.DeleteFramebuffers, framebuffer);
        Gl.Discard(Gl.DeleteTextures, Texture);
        foreach (uint buffer in renderbuffers) Gl.Discard(Gl.DeleteRenderbuffers, buffer);
    }

    public void Bind()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Makes a target of depths answer whether a point is lit, as a shadow map does.</summary>
    public RenderTarget Comparing()
    {
        Gl.BindTexture(Gl.Texture2D, Texture);
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareMode, Gl.CompareToTexture);
        return this;
    }

    public void ResolveInto(RenderTarget other, uint buffers = Gl.ColorBit)
    {
        Bind();
        Gl.BindFramebuffer(Gl.DrawFramebuffer, other.framebuffer);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, buffers, Gl.Nearest);
    }

    /// <summary>Copies a rectangle of pixels to the same place.</summary>
    public void CopyScreen(Vector2 min, Vector2 max)
    {
        BindScreen();
        Gl.BindFramebuffer(Gl.DrawFramebuffer, framebuffer);
        int left = (int)min.X, bottom = (int)min.Y, right = (int)max.X, top = (int)max.Y;
        Gl.BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, Gl.ColorBit, Gl.Nearest);
    }

    /// <summary>Copies all pixels to a screen of the same size.</summary>
    public void CopyToScreen()
    {
        Bind();
        Gl.BindFramebuffer(Gl.DrawFramebuffer, 0);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, Gl.ColorBit, Gl.Nearest);
        BindScreen();
    }

    uint AttachTexture(uint format)
    {
        bool isDepth = format == Gl.Depth24;
        uint texture = GpuTexture.Create(mipmaps: false);
        Gl.TexImage2D(Gl.Texture2D, 0, format, Width, Height, 0, isDepth ? Gl.Depth : Gl.Rgba, Gl.Float, null);
        Gl.FramebufferTexture2D(Gl.Framebuffer, isDepth ? Gl.DepthPlace : Gl.ColorPlace, Gl.Texture2D, texture, 0);
        if (!isDepth) return texture;

        // Before OpenGL 4.1, a framebuffer that names a colour buffer it lacks is incomplete, even for reading.
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
        return texture;
    }

    void AttachBuffer(uint place, uint format, int samples)
    {
        renderbuffers.Add(Gl.New(Gl.GenRenderbuffers));
        Gl.BindRenderbuffer(Gl.Renderbuffer, renderbuffers[^1]);
        samples = Math.Min(samples, Gl.Number(Gl.MostSamples));
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, place, Gl.Renderbuffer, renderbuffers[^1]);
    }
}
