using Nimbar;
using Nimbar.Analytics;
using Nimbar.Experience;
using Nimbar.Social;
using static Nimbar.Analytics.BeaconryData;
using static Nimbar.Social.SocialServicesData;
using static Nimbar.Social.Services.SocialService;

namespace Blueline.Content;

/// <summary>What the services are told about the game when each is first used.</summary>
static class ServiceData
{
    public static void Register()
    {
        Assets.Add(PCPlatformData.AssetName, () => new PCPlatformData { bundleID = Application.Identifier });
        Assets.Add(IOSPlatformData.AssetName, () => new IOSPlatformData());
        Assets.Add(TVOSPlatformData.AssetName, () => new TVOSPlatformData());
        Assets.Add(GooglePlayPlatformData.AssetName, () => new GooglePlayPlatformData { appFullName = Application.ProductName });
        Assets.Add(AppRateData.AssetName, () => new AppRateData { SupportEmail = OnlineSettings.Current.SupportMail });
        Assets.Add(BeaconryData.AssetName, Analytics);
        Assets.Add(SocialServicesData.AssetName, Social);
    }

    static BeaconryData Analytics() => new()
    {
        UsageGoals = [.. Enum.GetValues<Metrics.UsageGoal>().Select(goal => new UsageGoalData($"{goal}", (int)goal))],
    };

    static SocialServicesData Social() => new()
    {
        Leaderboards = [new(SocialInterface.kLeaderboardsRating, [new(ServiceType.Local, SocialInterface.kLeaderboardsRating)])],
        Achievements =
            [.. SocialInterface.Achievements.Select(name => new AchievementData(name, [new(ServiceType.Local, name)]))],
    };
}
