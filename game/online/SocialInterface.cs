namespace ZazovaZido;

/// <summary>The names under which the social service keeps the game's achievements and its leaderboard.</summary>
public static class SocialInterface
{
    public const string kAchievementWin = "win";
    public const string kAchievementHatTrick = "hattrickhero";
    public const string kAchievementPromotion = "promotion";
    public const string k5Star = "5star";
    public const string kFantasy = "fantasy";
    public const string kWorld = "world";

    /// <summary>The leaderboard of the overall rating of each user's team.</summary>
    public const string kLeaderboardsRating = "rating";

    public static IReadOnlyList<string> Achievements =>
        [kAchievementWin, kAchievementHatTrick, kAchievementPromotion, k5Star, kFantasy, kWorld];
}
