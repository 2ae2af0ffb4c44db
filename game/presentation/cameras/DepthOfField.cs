namespace ZazovaZido;

/// <summary>Keeps a band of distances sharp, and blurs what lies nearer or farther in three steps.</summary>
public sealed class DepthOfField : ImageEffect
{
    public const int kLookupTextureWidth = 2048;
    const int BaselinePixels = 1280 * 720, PixelsADoubling = BaselinePixels / 10 * 9;

    static readonly string[] BlurTextures = ["_BlurTexture2", "_BlurTexture3", "_BlurTexture4"];

    /// <summary>The middle of the sharp band and its width, in metres.</summary>
    public float FocualLength = 4, InFocusRange = 20;

    /// <summary>How fast the blur grows outside the band.</summary>
    public float BaselineBlurrinessAt720p = 10;

    /// <summary>Blurred pictures, each half as large as the one before; at least three.</summary>
    public int iterations = 3;

    /// <summary>By depth, the shares of the sharp picture (red) and of the three blurred ones.</summary>
    public readonly Texture lookupTexture = new("Focus lookup", kLookupTextureWidth, 1) { Mipmaps = false };

    readonly Material dofBlurMaterial = new("Hidden/DOFBlur") { DepthTest = false };
    readonly Material dofRenderMaterial = new("Hidden/DOFRender") { DepthTest = false };
    Texture[] textures = [];
    float scaledBlurriness, previousFocalLength, previousInFocusRange, previousBlurriness;
    bool isSupported, cameraDepthTextureOnByDefault;

    public override bool IsSupported => isSupported;

    Camera Camera => field ??= Owner.Get<Camera>()!;

    public static float CalculateScaledBlurriness(float baseline)
    {
        var screen = World.Current.ScreenSize;
        int morePixels = (int)screen.X * (int)screen.Y - BaselinePixels;
        return float.ScaleB(baseline, Math.Max(morePixels / PixelsADoubling, 0));
    }

    /// <summary>A distance on the scale of the lookup texture.</summary>
    public static float DistanceToZ(Camera camera, float distance) => distance / (camera.Far - camera.Near);

    public static Color CalculateAverageColor(Color[] colors, int size)
    {
        var sum = Vector4.Zero;
        foreach (var color in colors.AsSpan(0, size)) sum += color.ToVector();
        return Color.From(sum / size);
    }

    public bool CheckSupport(bool needDepth)
    {
        isSupported = !needDepth || GraphicsDevice.Current.HasDepthTextures;
        return isSupported;
    }

    public void NotSupported() => isSupported = false;

    public void CalculateFocusLookup()
    {
        float near = DistanceToZ(Camera, FocualLength - InFocusRange / 2);
        float far = DistanceToZ(Camera, FocualLength + InFocusRange / 2);
        var pixels = lookupTexture.Pixels;
        for (int texel = 0; texel < kLookupTextureWidth; texel++)
        {
            float z = (float)texel / kLookupTextureWidth;
            float outside = MathF.Max(MathF.Max(near - z, z - far), 0);
            float blur = MathF.Min(1, outside * scaledBlurriness) * iterations;
            WriteShares(pixels.AsSpan(texel * 4, 4), blur);
        }
        lookupTexture.Changed();
        previousFocalLength = FocualLength;
        previousInFocusRange = InFocusRange;
        previousBlurriness = scaledBlurriness;
    }

    public override void Render(IImageProcessor images, Texture source, Texture? destination)
    {
        if (!isSupported)
        {
            images.Blit(source, destination);
            return;
        }
        if (textures.Length != iterations) textures = new Texture[iterations];

        var previous = source;
        for (int i = 0; i < iterations; i++)
        {
            textures[i] = images.Borrow(previous.Width / 2, previous.Height / 2);
            images.Blit(previous, textures[i], dofBlurMaterial.With("_IsFirst", i == 0 ? 1 : 0));
            previous = textures[i];
        }

        dofRenderMaterial.Set("_BlurTexture1", source);
        for (int i = 0; i < BlurTextures.Length; i++) dofRenderMaterial.Set(BlurTextures[i], textures[i]);
        images.Blit(source, destination, dofRenderMaterial);
        foreach (var texture in textures) images.Return(texture);
        Array.Clear(textures);
    }

    protected override void Created()
    {
        scaledBlurriness = CalculateScaledBlurriness(BaselineBlurrinessAt720p);
        TellDepths(dofBlurMaterial);
        TellDepths(dofRenderMaterial);
        CalculateFocusLookup();
        CheckSupport(needDepth: true);
    }

    protected override void WhenEnabled()
    {
        cameraDepthTextureOnByDefault = Camera.KeepsDepths;
        Camera.KeepsDepths = true;
    }

    /// <summary>The window may have grown since the stadium was built.</summary>
    protected override void Step()
    {
        scaledBlurriness = CalculateScaledBlurriness(BaselineBlurrinessAt720p);
        if (FocualLength != previousFocalLength || InFocusRange != previousInFocusRange || scaledBlurriness != previousBlurriness)
            CalculateFocusLookup();
    }

    protected override void WhenDisabled() => Camera.KeepsDepths = cameraDepthTextureOnByDefault;

    /// <summary>A blur between two whole numbers is shared by those two pictures.</summary>
    static void WriteShares(Span<byte> shares, float blur)
    {
        int last = shares.Length - 1;
        if (blur < 0 || blur > last) blur = last;
        for (int picture = 0; picture <= last; picture++)
            shares[picture] = (byte)Maths.RoundToInt(Maths.Clamp01(1 - MathF.Abs(blur - picture)) * byte.MaxValue);
    }

    void TellDepths(Material material) => material
        .With("_NearMulFar", Camera.Near * Camera.Far)
        .With("_NearAddFar", Camera.Near + Camera.Far)
        .With("_FarSubNear", Camera.Far - Camera.Near)
        .With("_LookupTexture", lookupTexture);
}
