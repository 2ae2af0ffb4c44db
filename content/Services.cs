using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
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
        ThreadSafeInvoker.Constructor();
        DataObjectManager.DebugLevel = DataObjectManager.DebugOutputLevel.Normal;
        World.Spawn(New("Cloud", Cloud()));
        TextTable.UseOwn();
        CloudServices.Events.OnAccountSwitchCompleted.Add(typeof(TextTable), (_, _) => TextTable.UseOwn());
        World.Spawn(New("Quality",
            new QualitySettingsManager { GrindleDatabaseAsset = Assets.RequireFile<BinaryAsset>("DeviceDatabase") }));
        World.Spawn(New("Sprite atlases", new AssetBundleSpriteAtlasManager()));
        World.Spawn(New("Profile pictures", ProfilePictures.Cache()));
        World.Spawn(New("Facebook", new FacebookManager(), new FacebookInstallTracking()));
        _ = AppleSignInManager.Instance;
        AdvertContent.Start();
        World.Spawn(New("Rating", RatingScreen.Manager()));
        World.Spawn(New("Notifications", new NotificationHandler { Notifications = News.All })).KeepAcrossScenes();
        World.Spawn(New("Chat", new RealtimeChat()));
        ExpansionFileScreen.Build().KeepAcrossScenes();
        LostGamesScreen.Build().KeepAcrossScenes();
        ClosingScreen.Build().KeepAcrossScenes();
        WritingHintsScreen.Build().KeepAcrossScenes();
        TestStoreScreen.Build().KeepAcrossScenes();
        TestAccountScreen.Build().KeepAcrossScenes();
        DebugScreen.Start();
    }

    static NimbarCloudController Cloud()
    {
        var settings = OnlineSettings.Current;
        return new()
        {
            UseLiveServer = settings.UseLiveServer,
            OnlyEnableDebuggerIfCloudGrantsDebugAccess = settings.OnlyEnableDebuggerIfCloudGrantsDebugAccess,
            StoreURL = settings.StorePage,
        };
    }
}
