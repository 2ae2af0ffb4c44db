namespace TollmarkAssetBundles;

/// <summary>Finds the pictures of sprites: in a bundle if one is loaded, else in the assets folder.</summary>
public sealed class AssetBundleSpriteAtlasManager : Singleton<AssetBundleSpriteAtlasManager>
{
    public bool ForceHighQualitySpriteAtlases;

    AssetBundle? held;

    /// <summary>Takes the bundle of the wanted quality from a folder of bundles. The game as it is shipped has none.</summary>
    public void LoadAtlases(string bundlesFolder)
    {
        ForceUnloadAtlases();
        string name = AssetBundleHelpers.GetSpriteAtlasesAssetBundleAndVariantName(ForceHighQualitySpriteAtlases);
        held = new(Path.Combine(bundlesFolder, name));
    }

    public void ForceUnloadAtlases()
    {
        held?.Unload();
        held = null;
    }

    public void RequestAtlas(string atlasTag, Action<Texture?> callback)
    {
        var atlas = held?.Load(atlasTag);
        if (atlas is not null) Log.Info($"Loading sprite atlas {atlasTag} from asset bundle");
        callback(atlas ?? Assets.LoadFile<Texture>(atlasTag));
    }

    protected override void Established() => Listen(Sprite.OnAtlasRequested, RequestAtlas);
    protected override void Destroyed() => ForceUnloadAtlases();
}
