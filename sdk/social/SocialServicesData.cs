using static Nimbar.Social.Services.SocialService;

namespace Nimbar.Social;

/// <summary>The game's leaderboards and achievements by name, with their IDs on each social service.</summary>
public sealed class SocialServicesData
{
    public record PlatformMapping(ServiceType ServiceType, string ID);
    public sealed record LeaderboardPlatformMapping(ServiceType ServiceType, string ID) : PlatformMapping(ServiceType, ID);
    public sealed record AchievementDataPlatformMapping(ServiceType ServiceType, string ID) : PlatformMapping(ServiceType, ID);

    public sealed record LeaderboardData(string Name, List<LeaderboardPlatformMapping> Platforms);
    public sealed record AchievementData(string Name, List<AchievementDataPlatformMapping> Platforms);

    public const string AssetName = nameof(SocialServicesData);

    public List<LeaderboardData> Leaderboards = [];
    public List<AchievementData> Achievements = [];

    public static SocialServicesData? Instance => Assets.Load<SocialServicesData>(AssetName);
}
