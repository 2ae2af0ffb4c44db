using Blueline.Tools;
using TollmarkAssetBundles;

namespace Blueline.Tests;

public sealed class BundleTests : WorldTest, IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    void Put(string path, int width)
    {
        string file = Path.Combine(folder.Path, path + ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, new Texture(path, width, 1).ToPng());
    }

    [Fact]
    public void ASpriteComesFromTheBundleOfTheWantedQualityWhileThatIsLoaded()
    {
        const string Name = "Sprites/AbilityAlaShazam";
        Put($"platform_spriteatlas.fmt_etc/{Name}", width: 3);
        Put($"platform_spriteatlas.fmt_etc2/{Name}", width: 5);
        float usual = new Sprite(Name).Size.X;
        var atlases = World.Spawn(new("Atlases")).Add(new AssetBundleSpriteAtlasManager());
        atlases.LoadAtlases(folder.Path);
        Assert.Equal(3, new Sprite(Name).Size.X);
        atlases.ForceHighQualitySpriteAtlases = true;
        atlases.LoadAtlases(folder.Path);
        Assert.Equal(5, new Sprite(Name).Size.X);
        atlases.ForceUnloadAtlases();
        Assert.Equal(usual, new Sprite(Name).Size.X);
    }

    [Fact]
    public void ABundleFitsASceneOnlyWithAPictureForEachOfItsLightmaps()
    {
        var scene = World.ActiveScene;
        var bundle = new AssetBundle(folder.Path);
        var component = World.Spawn(new("Light")).Add(new AssetBundleSetSceneLightmaps());
        Assert.False(AssetBundleSetSceneLightmaps.CheckAllLightmapsInAssetBundle(bundle));

        scene.Lightmaps = [new(Texture.White), new(Texture.White, Texture.White)];
        foreach (string name in (string[])["0_comp_light", "1_comp_light"]) Put($"{scene.Name}-lightmap-{name}", width: 2);
        Assert.False(AssetBundleSetSceneLightmaps.CheckAllLightmapsInAssetBundle(bundle));
        Put($"{scene.Name}-lightmap-1_comp_dir", width: 4);
        Assert.True(AssetBundleSetSceneLightmaps.CheckAllLightmapsInAssetBundle(bundle));

        component.SetLightmapsInAssetBundle(bundle);
        Assert.Equal([(2, null), (2, 4)], scene.Lightmaps.Select(map => (map.Color!.Width, map.Direction?.Width)));
    }
}
