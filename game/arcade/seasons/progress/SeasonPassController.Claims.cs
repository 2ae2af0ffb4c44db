namespace ZazovaZido;

// A claim is stored before it is paid, so that nothing is paid twice.
public sealed partial class SeasonPassController
{
    /// <summary>Null between seasons.</summary>
    public List<SeasonLevel>? GetCurrentSeasonUnclaimedRewards(
        out SeasonReward?[]? basicRewards, out SeasonReward?[]? eliteRewards)
    {
        var tracks = CurrentSeasonPassEntry is { } entry ? SeasonTracks.Of(entry) : null;
        basicRewards = tracks?.Basic;
        eliteRewards = tracks?.Elite;
        return tracks?.GetUnclaimed(CurrentSeasonProgressData);
    }

    public int GetNumberOfCurrentSeasonUnclaimedRewards() => GetCurrentSeasonUnclaimedRewards(out _, out _)?.Count ?? 0;

    /// <summary>What was paid, or null for nothing.</summary>
    public List<SeasonCompositeReward>? ClaimCurrentSeasonUnclaimedRewards()
    {
        if (CurrentSeasonPassEntry is not { } entry) return null;
        var paid = Claim(entry, SeasonTracks.Of(entry).GetUnclaimed(CurrentSeasonProgressData));
        if (paid is not null) Report(Metrics.ObjectiveActionType.Claim, forced: true, entry);
        return paid;
    }

    /// <summary>What was paid, or null for nothing. What can't be paid, or stored as claimed, stays unclaimed.</summary>
    public List<SeasonCompositeReward>? Claim(SeasonPassEntry entry, IEnumerable<SeasonLevel> levels)
    {
        var tracks = SeasonTracks.Of(entry);
        if (Data[entry] is not { } progress) return null;
        SeasonLevel[] due =
            [.. levels.Where(level => tracks.IsUnclaimed(level, progress) && SeasonCompositeReward.CanAward(tracks[level]!))];
        if (due is []) return null;

        foreach (var level in due) progress.ClaimedLevels(level.Elite).Add(tracks[level]!.RewardStars);
        if (!Save())
        {
            foreach (var level in due) progress.ClaimedLevels(level.Elite).Remove(tracks[level]!.RewardStars);
            Announce();
            return null;
        }
        var paid = SeasonCompositeReward.GenerateCompositeRewards(due.Select(level => tracks[level]!));
        SeasonCompositeReward.Award(paid);
        return paid is [] ? null : paid;
    }

    /// <summary>Tells the analytics of something that the player did in a season, and of where he stands in it.</summary>
    public void Report(Metrics.ObjectiveActionType action, bool forced, SeasonPassEntry? entry)
    {
        var progress = Data[entry];
        Metrics.ObjectiveAction(
            action, forced, entry?.ID ?? "", progress?.RewardStarsEarned ?? 0, progress is { EliteTrackUnlocked: true });
    }
}
