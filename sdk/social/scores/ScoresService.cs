using Nimbar.Helpers;
using static Nimbar.Native.Social.Services.ScoresService;

namespace Nimbar.Social.Services;

/// <summary>A platform's achievements and leaderboards, by their names in <see cref="SocialServicesData"/>.</summary>
public sealed partial class ScoresService : SocialService
{
    sealed class LocalScreen
    {
        public readonly Event OnWanted = new();
    }

    readonly DictionaryCache<string, Leaderboard> leaderboardCache = new();
    readonly DictionaryCache<string, Achievement> achievementCache = new();

    public ScoresService(ServiceType serviceType) : base(serviceType, nbSocialScores_getSocialScores((int)serviceType))
    {
        if (serviceType != ServiceType.Local || !IsValid) return;
        EventManager.RegisterEvent(EventManager.EventID.Local_OnScoresScreenWanted, OnLocalScreenWanted.Raise);
    }

    /// <summary>The local service has no window: it asks the game to show its achievements and scores.</summary>
    public static Event OnLocalScreenWanted => World.Shared<LocalScreen>().OnWanted;

    public Leaderboard GetLeaderboard(string leaderboardName) =>
        leaderboardCache.GetOrSetCachedObject(leaderboardName, name => new(this, name))!;

    public Achievement GetAchievement(string achievementName) =>
        achievementCache.GetOrSetCachedObject(achievementName, name => new(this, name))!;

    public void DisplayLeaderboards() => nbSocialScores_displayLeaderboards(Ptr);
    public void DisplayAchievements() => nbSocialScores_displayAchievements(Ptr);
}
