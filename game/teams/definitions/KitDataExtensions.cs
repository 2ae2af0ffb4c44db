namespace ZazovaZido;

/// <summary>A kit's shirt as a flat picture, and the colours to paint it with.</summary>
public static class KitDataExtensions
{
    public const string kDirectory = "Kits2D", kFilenamePrefix = "shirt_";
    public const int kSuffixLength = 3;

    public static Sprite GetKit2DSprite(this KitData kit) =>
        new($"{kDirectory}/{kFilenamePrefix}{kit.KitTextureName[^kSuffixLength..]}");

    public static Recolouring GetKit2DMaterial(this KitData kit) => new(kit.BaseColour, kit.SecondColour);
}
