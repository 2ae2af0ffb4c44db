namespace TollmarkAssetBundles;

/// <summary>The names of texture bundles and which platform uses them. A desktop uses none.</summary>
public static class AssetBundleHelpers
{
    public enum Platform { kiOS, kAndroid, kWindows, kMac }

    public enum PlatformTextureFormat
    {
        kPlatformTextureUnknown, kPlatformTexturePVR, kPlatformTextureASTC, kPlatformTextureETC, kPlatformTextureETC2,
    }

    public const string kColorPostfix = "_comp_light", kDirectionPostfix = "_comp_dir";

    public static bool PlatformSupportsLightmapAssetBundles => false;
    public static bool PlatformSupportsSpriteAtlasAssetBundles => false;
    public static bool PlatformSupportsHighQualityTextureFormat => false;
    public static PlatformTextureFormat PlatformHighQualityTextureFormat => PlatformTextureFormat.kPlatformTextureETC2;
    public static PlatformTextureFormat PlatformLowQualityTextureFormat => PlatformTextureFormat.kPlatformTextureETC;

    public static (bool LightmapBundles, bool SpriteAtlasBundles, PlatformTextureFormat High, PlatformTextureFormat Low)
        Of(Platform platform) =>
        platform switch
        {
            Platform.kiOS => (true, false, PlatformTextureFormat.kPlatformTextureASTC, PlatformTextureFormat.kPlatformTexturePVR),
            Platform.kAndroid =>
                (false, false, PlatformTextureFormat.kPlatformTextureETC2, PlatformTextureFormat.kPlatformTextureETC),
            _ => default,
        };

    public static string GetPlatformTextureVariantName(PlatformTextureFormat format) => format switch
    {
        PlatformTextureFormat.kPlatformTexturePVR => "fmt_pvr",
        PlatformTextureFormat.kPlatformTextureASTC => "fmt_astc",
        PlatformTextureFormat.kPlatformTextureETC => "fmt_etc",
        PlatformTextureFormat.kPlatformTextureETC2 => "fmt_etc2",
        _ => "unknown",
    };

    public static string GetPlatformTextureVariantFileExtension(PlatformTextureFormat format) =>
        "." + GetPlatformTextureVariantName(format);

    public static string GetSpriteAtlasesAssetBundleAndVariantName(bool forceHighQuality) => "platform_spriteatlas"
        + GetPlatformTextureVariantFileExtension(forceHighQuality
            ? PlatformHighQualityTextureFormat
            : PlatformLowQualityTextureFormat);

    public static string GetLightmapAssetBundleNamePrefix() => "platform_lightmaps_";
    public static string GetLightmapAssetBundleName(string scene) =>
        GetLightmapAssetBundleNamePrefix() + scene.ToLowerInvariant();

    public static string GetLightmapAssetBundleAndVariantName(string scene) =>
        GetLightmapAssetBundleName(scene) + GetPlatformTextureVariantFileExtension(PlatformHighQualityTextureFormat);

    public static string GetLightmapAssetName(string scene, int index, string? postfix) =>
        $"{scene}-lightmap-{index}{(string.IsNullOrEmpty(postfix) ? kColorPostfix : postfix)}";
}
