namespace ZazovaZido;

/// <summary>One outfit of a team: a pattern and its two colours.</summary>
public sealed record KitData
{
    public const string kOverlayTexture = "_OverlayTex";

    /// <summary>Its last three characters also name the picture of the shirt.</summary>
    public string KitTextureName = "";
    public bool TextureIsColourised;
    public Color BaseColour = Color.White;
    public Color SecondColour = Color.White;
    public KitClash.ColorGroup ClashGroup;
    public Sprite? ShirtImage;

    /// <summary>The picture on the chest; without one the chest stays plain.</summary>
    public string CrestName = "";

    public float BaseColourSaturation => Saturation(BaseColour);
    public float SecondColourSaturation => Saturation(SecondColour);
    public Color PrimaryVividColour => BaseColourSaturation > SecondColourSaturation ? BaseColour : SecondColour;
    public Color SecondaryVividColour => BaseColourSaturation > SecondColourSaturation ? SecondColour : BaseColour;

    // Whole weights keep a mid grey at exactly one half.
    public float BaseColourLuminance => (299 * BaseColour.R + 587 * BaseColour.G + 114 * BaseColour.B) / 1000;

    public Color GetNumberColour() => BaseColourLuminance >= 0.5f ? Color.Black : Color.White;

    static float Saturation(Color colour)
    {
        float most = MathF.Max(colour.R, MathF.Max(colour.G, colour.B));
        float least = MathF.Min(colour.R, MathF.Min(colour.G, colour.B));
        return most > 0 ? (most - least) / most : 0;
    }
}

/// <summary>A kit's shirt as a flat picture, and the colours to paint it with.</summary>
public static class KitDataExtensions
{
    public const string kDirectory = "Kits2D", kFilenamePrefix = "shirt_";
    public const int kSuffixLength = 3;

    public static Sprite GetKit2DSprite(this KitData kit) =>
        new($"{kDirectory}/{kFilenamePrefix}{kit.KitTextureName[^kSuffixLength..]}");

    public static Recolouring GetKit2DMaterial(this KitData kit) => new(kit.BaseColour, kit.SecondColour);
}
