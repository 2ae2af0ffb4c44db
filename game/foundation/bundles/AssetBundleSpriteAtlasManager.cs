namespace TollmarkAssetBundles;

/// <summary>Finds the pictures of sprites. With no bundle on a desktop, they come from the assets folder.</summary>
public sealed class AssetBundleSpriteAtlasManager : Singleton<AssetBundleSpriteAtlasManager>
{
    public void RequestAtlas(string atlasTag, Action<Texture?> callback) => callback(Assets.LoadFile<Texture>(atlasTag));

    protected override void Established() => Listen(Sprite.OnAtlasRequested, RequestAtlas);
}
