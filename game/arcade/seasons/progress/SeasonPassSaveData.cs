using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>The player's record of the seasons. The names of the class and of its fields are a format.</summary>
[Serializable]
public sealed class SeasonPassSaveData : IDataObject
{
    public Dictionary<string, SeasonProgressSaveData> Collection = [];
    public string? CurrentSeasonID;

    /// <summary>A season that has ended without the player having been told.</summary>
    public string? PreviousSeasonID;

    public SeasonProgressSaveData? this[string id] => Collection.GetValueOrDefault(id);
    public SeasonProgressSaveData? this[SeasonPassEntry? entry] => entry is null ? null : this[entry.SafeID];

    public static int GetSeasonRewardTrackMilestoneCharacterTokenCount(SeasonRewardTrack track, int index)
    {
        var milestone = track.MilestonePlayers[index];
        var character = PlayerCollectionController.Instance?.GetCollectionPlayerFromID(milestone.MilestonePlayerId);
        if (character is null) return 0;
        return Math.Max(PlayerCollectionController.GetTokensToPlayerLevel(character, milestone.MilestonePlayerLevel), 0);
    }

    /// <summary>Counts the tokens of the season's milestones, and says whether that has changed the record.</summary>
    public static bool GenerateSeasonSpecificMilestone(SeasonPassEntry entry, SeasonProgressSaveData progress)
    {
        int[] basic = CountTokens(entry.SeasonPass.BasicTrack), elite = CountTokens(entry.SeasonPass.EliteTrack);
        bool isSame = progress.BasicMilestoneCharacterTokenCount?.SequenceEqual(basic) == true
            && progress.EliteMilestoneCharacterTokenCount?.SequenceEqual(elite) == true;
        progress.BasicMilestoneCharacterTokenCount = basic;
        progress.EliteMilestoneCharacterTokenCount = elite;
        return !isSame;
    }

    public bool GenerateSeasonSpecificMilestone(SeasonPassEntry? entry) =>
        this[entry] is { } progress && GenerateSeasonSpecificMilestone(entry!, progress);

    /// <summary>An update may have changed the calendar: the player keeps what he has earned and bought.</summary>
    public void FitTo(SeasonPassCollection seasons)
    {
        foreach (string id in Collection.Keys.ToList())
        {
            if ((seasons[id] ?? seasons.FindOfSameDay(id)) is not { } season) continue;
            if (season.SafeID != id) MoveRecord(id, season);
            this[season]!.FitTo(season.SeasonPass);
        }
    }

    /// <summary>Says whether the season's record had to be made.</summary>
    public bool EnsureSeason(SeasonPassEntry? entry)
    {
        if (entry is null || Collection.ContainsKey(entry.SafeID)) return false;
        Collection[entry.SafeID] = new();
        GenerateSeasonSpecificMilestone(entry);
        return true;
    }

    public bool RemoveSeason(string seasonID) => Collection.Remove(seasonID);
    public bool RemoveSeason(SeasonPassEntry entry) => RemoveSeason(entry.SafeID);

    /// <summary>
    /// Turns to the ended season of which the player is told next: the latest that still owes him something. There may be several
    /// if he has left before he was paid.
    /// </summary>
    public void TurnToUnpaidSeason(SeasonPassCollection? seasons)
    {
        PreviousSeasonID = seasons?.SeasonPasses.Where(IsUnpaid).MaxBy(season => season.EndTime)?.SafeID;

        // A season that ends during a match is still the current one.
        bool IsUnpaid(SeasonPassEntry season) => season.SafeID != CurrentSeasonID && season.TimeUntilEnd <= TimeSpan.Zero
            && this[season]?.OwesRewards(season.SeasonPass) == true;
    }

    public void InitialiseToDefaults(object? parentObject)
    {
        Collection = [];
        CurrentSeasonID = null;
        PreviousSeasonID = null;
    }

    void MoveRecord(string oldID, SeasonPassEntry season)
    {
        if (!Collection.TryAdd(season.SafeID, Collection[oldID])) return;
        Collection.Remove(oldID);
        if (CurrentSeasonID == oldID) CurrentSeasonID = season.SafeID;
        if (PreviousSeasonID == oldID) PreviousSeasonID = season.SafeID;
        GenerateSeasonSpecificMilestone(season);
    }

    static int[] CountTokens(SeasonRewardTrack track) =>
        [.. track.MilestonePlayers.Select((_, index) => GetSeasonRewardTrackMilestoneCharacterTokenCount(track, index))];
}
