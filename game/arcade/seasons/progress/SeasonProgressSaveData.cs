namespace ZazovaZido;

/// <summary>How far the player has come in one season. The names of the class and of its fields are a format.</summary>
[Serializable]
public sealed class SeasonProgressSaveData
{
    public enum RewardState { Locked, Unclaimed, Claimed }

    public ushort RewardStarsEarned;
    public bool EliteTrackUnlocked;

    /// <summary>A level is known by the stars that it needs.</summary>
    public List<ushort> ClaimedBasicRewardLevels = [], ClaimedEliteRewardLevels = [];

    /// <summary>The tokens of each character milestone.</summary>
    public int[]? BasicMilestoneCharacterTokenCount, EliteMilestoneCharacterTokenCount;

    /// <summary>Whose levels are known by other stars now has been paid for as many of the new ones, from the first on.</summary>
    public void FitTo(SeasonPassData season)
    {
        ushort[] levels = season.GetRewardLevels();
        foreach (var claimed in (List<ushort>[])[ClaimedBasicRewardLevels, ClaimedEliteRewardLevels])
        {
            if (claimed.TrueForAll(levels.Contains)) continue;
            int paid = claimed.Count;
            claimed.Clear();
            claimed.AddRange(levels.Take(paid));
        }
    }

    /// <summary>Says whether a level that the player has reached is still to be paid.</summary>
    public bool OwesRewards(SeasonPassData season) => Array.Exists(season.GetRewardLevels(), stars =>
        GetRewardState(eliteTrack: false, stars) == RewardState.Unclaimed
        || GetRewardState(eliteTrack: true, stars) == RewardState.Unclaimed);

    public RewardState GetRewardState(bool eliteTrack, ushort rewardStars)
    {
        if (RewardStarsEarned < rewardStars || (eliteTrack && !EliteTrackUnlocked)) return RewardState.Locked;
        return ClaimedLevels(eliteTrack).Contains(rewardStars) ? RewardState.Claimed : RewardState.Unclaimed;
    }

    public List<ushort> ClaimedLevels(bool eliteTrack) => eliteTrack ? ClaimedEliteRewardLevels : ClaimedBasicRewardLevels;

    public void AddStars(long stars) => RewardStarsEarned = (ushort)Math.Clamp(RewardStarsEarned + stars, 0, ushort.MaxValue);
}
