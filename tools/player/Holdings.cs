/*
 * Turns the present player's possessions and open claims into named lines of text, and compares
 * two such records. Now reads the game's managers and collections, and Differences lists what
 * changed between two calls of it. As the values are finished strings, an earlier record stays as
 * it was while the game goes on.
 */
using Nimbar.Cloud;
using Nimbar.Economy;

namespace Blueline.Tools;

/// <summary>
/// What the present player owns, and what he may still claim. Together they tell a reward that was lost, or could be had twice,
/// from one that was paid.
/// </summary>
static class Holdings
{
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();
    static ObjectiveManager.SaveData Objectives => ObjectiveManager.Instance!.Data;
    /// <summary>
    /// Unlike the managers, which must exist or reading them throws, the season may be null. Its
    /// numbers then become blanks in the text.
    /// </summary>
    static SeasonProgressSaveData? Season => SeasonPassController.Instance!.CurrentSeasonProgressData;
    static FreeRewardsController.ProgressData FreeRewards => FreeRewardsController.Instance!.Progress;
    static IReadOnlyList<RewardPackAwardsManager.DuePack> DuePacks => RewardPackAwardsManager.Instance!.DuePacks;

    /// <summary>What comes back by itself, such as energy, is left out.</summary>
    public static Dictionary<string, string> Now()
    {
        // Whatever is added here must read the same while nothing is gained or spent, or
        // Differences reports it as a change.
        var now = new Dictionary<string, string>
        {
            ["player"] = CloudServices.CurrentUserID ?? "nobody",
            ["matches"] = $"{UserStatsAccessor.MatchesWon} of {UserStatsAccessor.MatchesCompleted} won, "
                + $"titles {string.Join(' ', UserStatsAccessor.Trophies!)}",
            ["cards"] = $"{Club.Cards.Count} and {Club.Squad.Count} in the squad",
            ["pack timer"] = $"{RewardPackSlotsManager.TimerSlot}",
            ["packs due"] = string.Join(' ', DuePacks.Select(pack => $"{pack.Type}{pack.Tier}")),
            ["objectives of the day"] = Describe(Objectives.Daily),
            ["objectives of the term"] = Describe(Objectives.LongTerm),
            ["season"] = $"{Season?.RewardStarsEarned} stars, elite {Season?.EliteTrackUnlocked}, "
                + $"{Season?.ClaimedBasicRewardLevels.Count} and {Season?.ClaimedEliteRewardLevels.Count} rewards claimed",
            ["free rewards"] = $"row {FreeRewards.CurrentCompletedRow}, small one {FreeRewards.ShortTermRewardCollected}",
            ["league"] = FranchiseLeague.Active is { } league ? $"{league.SaveData.Level}/{league.SaveData.SeasonsPlayed}, "
                + $"{league.GetLeague(0)?.LeagueRows.Sum(row => row.Played)} results" : "none",
        };
        // Without an active mode the entry is missing, and Differences shows it as "none".
        if (PlayerCollectionController.Instance!.ActiveGameMode is { } mode)
            now["ladder"] = Describe(mode);
        // Level and ability level in the collection's order, such as "5.1 3.0", so a change of
        // order counts as a difference too.
        now["characters"] = string.Join(' ', PlayerCollectionController.Instance.CollectionPlayers
            .Select(character => $"{character.ArcadeAttributes.Level}.{character.SpecialAbilityLevel}"));
        // An empty balance gets no entry: spending the last 5 reads as "5 → none".
        foreach (var currency in CurrencyCollection.Currencies)
            if (currency is { Regenerates: false, Balance: > 0 }) now[currency.ID] = $"{currency.Balance}";
        // Equal items are counted under one ID, and those without any information share the empty
        // one.
        foreach (var (item, count) in InventoryCollection.Root!.Items.CountBy(item => item?.Info?.ID ?? ""))
            now[$"item {item}"] = $"{count}";
        return now;
    }

    /// <summary>Each entry that isn't the same in both.</summary>
    public static List<string> Differences(Dictionary<string, string> one, Dictionary<string, string> other) =>
    [
        .. from name in one.Keys.Union(other.Keys)
           let first = one.GetValueOrDefault(name, "none")
           let second = other.GetValueOrDefault(name, "none")
           where first != second
           select $"{name}: {first} → {second}",
    ];

    public static string Describe(GameMode mode) =>
        $"{mode.MetricsName} {mode.Data.Tier}/{mode.Data.Progress}, card to pick {mode.HasRewardToPick}";

    /// <summary>
    /// Sorted, so that the same objectives in another order don't pass for a change.
    /// </summary>
    static string Describe(ObjectiveList list) =>
        string.Join(' ', list.Select(objective => $"{objective.Id}:{objective.Status}").Order());
}
