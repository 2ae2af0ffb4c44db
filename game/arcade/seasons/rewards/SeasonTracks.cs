using static ZazovaZido.SeasonProgressSaveData;

namespace ZazovaZido;

/// <summary>Both tracks of a season, generated.</summary>
public sealed record SeasonTracks(SeasonReward?[] Basic, SeasonReward?[] Elite)
{
    public int LevelCount => Math.Max(Basic.Length, Elite.Length);

    public SeasonReward? this[SeasonLevel level] => (level.Elite ? Elite : Basic).ElementAtOrDefault(level.Index);

    public static SeasonTracks Of(SeasonPassEntry entry)
    {
        var season = entry.SeasonPass;
        return new(
            season.GenerateRewardData(season.BasicTrack, isEliteTrack: false, entry, entry.TotalRewardStars),
            season.GenerateRewardData(season.EliteTrack, isEliteTrack: true, entry, entry.TotalRewardStars));
    }

    public bool IsUnclaimed(SeasonLevel level, SeasonProgressSaveData? progress) =>
        this[level] is { } reward && progress?.GetRewardState(level.Elite, reward.RewardStars) == RewardState.Unclaimed;

    /// <summary>Level by level, the elite reward before the basic one.</summary>
    public List<SeasonLevel> GetUnclaimed(SeasonProgressSaveData? progress) =>
    [
        .. from index in Enumerable.Range(0, LevelCount)
           from elite in (bool[])[true, false]
           let level = new SeasonLevel(elite, (ushort)index)
           where IsUnclaimed(level, progress)
           select level,
    ];
}

/// <summary>A place on one of a season's two tracks, counted from 0.</summary>
public readonly record struct SeasonLevel(bool Elite, ushort Index);
