using static TollmarkAssetBundles.AssetBundleHelpers;

namespace TollmarkAssetBundles;

/// <summary>Can replace the active scene's baked light with that of a bundle, which then goes with this component.</summary>
public sealed class AssetBundleSetSceneLightmaps : Component
{
    public bool ForceHighQualityLightmaps;

    AssetBundle? held;

    /// <summary>Whether the bundle has a picture for each that the scene has.</summary>
    public static bool CheckAllLightmapsInAssetBundle(AssetBundle? bundle)
    {
        var (scene, present) = (World.ActiveScene.Name, World.ActiveScene.Lightmaps);
        return bundle is not null && present.Count > 0 && present.Index().All(map =>
            bundle.Contains(GetLightmapAssetName(scene, map.Index, kColorPostfix))
            && (map.Item.Direction is null || bundle.Contains(GetLightmapAssetName(scene, map.Index, kDirectionPostfix))));
    }

    public void SetLightmapsInAssetBundle(AssetBundle bundle)
    {
        var scene = World.ActiveScene;
        if (scene.Lightmaps.Count == 0) return;
        scene.Lightmaps = [.. scene.Lightmaps.Select((present, index) => new Lightmap(
            bundle.Load(GetLightmapAssetName(scene.Name, index, kColorPostfix)),
            present.Direction is null ? null : bundle.Load(GetLightmapAssetName(scene.Name, index, kDirectionPostfix))))];
        if (held != bundle) held?.Unload();
        held = bundle;
    }

    protected override void Destroyed() => held?.Unload();
}
