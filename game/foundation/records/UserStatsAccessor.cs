/*
 * Reads and changes the player's match counts, trophies and season state in one stored UserStats
 * record. Members fetch it through Record, and those that change it do so in place and then call
 * Write to mark it modified. MatchStarted and MatchCompleted also report early milestones to
 * Metrics, judged by the number of wins. Marking titles as seen takes two steps: the caller sets
 * Seen on what GetUnseenTrophy returns, then calls UpdateSeenTrophies.
 */
using Nimbar.Cloud;
using static Nimbar.Cloud.CloudSaveData.DataObjectManager;

namespace ZazovaZido;

/// <summary>The player's statistics; every change is stored at once. Without a store they are the defaults and stay so.</summary>
public static class UserStatsAccessor
{
    public const string kFilename = "UserStats";

    public static int MatchesStarted => Record.MatchesStarted;
    public static int MatchesCompleted => Record.MatchesCompleted;
    public static int MatchesWon => Record.MatchesWon;
    public static int MatchesLost => Record.MatchesCompleted - Record.MatchesWon;
    public static int[]? Trophies => Record.Trophies;
    public static List<UserStats.LeagueChampionship>? Titles => Record.Titles;

    public static bool SeenFacebookPopup { get => Record.SeenFacebookPopup; set { Record.SeenFacebookPopup = value; Write(); } }
    public static string? CurrentSeasonID { get => Record.CurrentSeasonID; set { Record.CurrentSeasonID = value; Write(); } }

    public static int SeasonPurchasePlayCounter
    {
        get => Record.SeasonPurchasePlayCounter;
        set { Record.SeasonPurchasePlayCounter = value; Write(); }
    }

    /// <summary>
    /// With no store the fallback is a new object at every call, so methods hold it in a local to
    /// read back what they have just changed.
    /// </summary>
    static UserStats Record => GetOrCreateFullyManagedDataObject<UserStats>(kFilename) ?? new();

    public static void MatchStarted()
    {
        var stats = Record;
        stats.MatchesStarted++;
        // Counts 2, 1, 0 and then stays at 0; -1, which means not counting, is left alone.
        if (stats.SeasonPurchasePlayCounter > 0) stats.SeasonPurchasePlayCounter--;
        Write();
        CloudServices.IncrementCloudSaveMajorProgress();
        if (stats.MatchesWon == 1) Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_EnterRound2Match);
    }

    public static void MatchCompleted(bool won)
    {
        var stats = Record;
        stats.MatchesCompleted++;
        if (won) stats.MatchesWon++;
        Write();
        // Tested after the increment, so 1 means that this very win was the first.
        if (won && stats.MatchesWon == 1) Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_CompleteMatch);
        if (won && stats.MatchesWon == 2) Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_CompleteRound2Match);
        if (stats.MatchesWon == 3) Metrics.LogUsageGoal(Metrics.UsageGoal.CompleteMatch3);
    }

    /// <summary>Position 0 is the champion; any other was a promotion.</summary>
    public static void LogTrophyWon(int position, int season, int leagueLevel, int tier)
    {
        var stats = Record;
        // A null or shorter array gives way to one of zeros, so that a tier passing the range
        // check below is a valid index.
        if (stats.Trophies is not { Length: >= UserStats.Tiers }) stats.Trophies = new int[UserStats.Tiers];
        var type = position == 0 ? UserStats.TrophyType.Champions : UserStats.TrophyType.Promotion;
        stats.Titles ??= [];
        stats.Titles.Add(new() { Type = type, Season = season, Tier = tier, Level = leagueLevel });
        if (tier is < 0 or >= UserStats.Tiers)
        {
            Log.Warning("Unrecognised tier " + tier);
            return;
        }
        if (position == 0) stats.Trophies[tier]++;
        Write();
    }

    /// <summary>
    /// New titles are appended, so searching from the end finds the latest unseen one; null if
    /// there is none or no list.
    /// </summary>
    public static UserStats.LeagueChampionship? GetUnseenTrophy() => Titles?.FindLast(title => !title.Seen);
    public static void UpdateSeenTrophies() => Write();

    static void Write() => SetModifiedFullyManagedDataObject<UserStats>(kFilename);
}
