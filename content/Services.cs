using System.Globalization;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Social;
using TollmarkAssetBundles;
using TollmarkPackages.AutoQualitySettings;
using TollmarkThreading;

namespace Blueline.Content;

/// <summary>What stands from the start of the program to its end.</summary>
public static class Services
{
    public static void Start()
    {
        ServiceData.Register();
        Localisation.SetLanguage("English", CultureInfo.InvariantCulture, TextTable.Read("English"));
        ThreadSafeInvoker.Constructor();
        StartCloud();
        World.Spawn(New("Quality",
            new QualitySettingsManager { GrindleDatabaseAsset = Assets.RequireFile<BinaryAsset>("DeviceDatabase") }));
        World.Spawn(New("Sprite atlases", new AssetBundleSpriteAtlasManager()));
        ExpansionFileScreen.Build().KeepAcrossScenes();
        TestStoreScreen.Build().KeepAcrossScenes();
    }

    static void StartCloud()
    {
        DataObjectManager.DebugLevel = DataObjectManager.DebugOutputLevel.Normal;
        CloudServices.URL = CloudServices.CloudServicesUrl.Live;
        CloudServices.IdentityLoginProcessingAllowed = false;
        CloudServices.ServiceStart(withOrphanedAccount: false);
        if (SocialServices.PrimaryScoresService is { IsAuthenticated: false } scores) scores.Authenticate(userInitiated: false);
    }
}
