namespace ZazovaZido;

/// <summary>The names under which the social service keeps the game's achievements and its leaderboard.</summary>
public static class ScoreNames
{
    public const string Win = "win";
    public const string HatTrick = "hattrickhero";
    public const string Promotion = "promotion";
    public const string FiveStar = "5star";
    public const string Fantasy = "fantasy";
    public const string World = "world";

    /// <summary>The leaderboard of the overall rating of each user's team.</summary>
    public const string Rating = "rating";

    public static IReadOnlyList<string> Achievements => [Win, HatTrick, Promotion, FiveStar, Fantasy, World];
}
