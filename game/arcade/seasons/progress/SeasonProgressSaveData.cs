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

    public RewardState GetRewardState(bool eliteTrack, ushort rewardStars)
    {
        if (RewardStarsEarned < rewardStars || (eliteTrack && !EliteTrackUnlocked)) return RewardState.Locked;
        return ClaimedLevels(eliteTrack).Contains(rewardStars) ? RewardState.Claimed : RewardState.Unclaimed;
    }

    public List<ushort> ClaimedLevels(bool eliteTrack) => eliteTrack ? ClaimedEliteRewardLevels : ClaimedBasicRewardLevels;

    public void AddStars(long stars) => RewardStarsEarned = (ushort)Math.Clamp(RewardStarsEarned + stars, 0, ushort.MaxValue);
}
