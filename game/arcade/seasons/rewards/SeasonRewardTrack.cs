using static ZazovaZido.PlayerCollectionController;
using static ZazovaZido.SeasonRewardExchange;

namespace ZazovaZido;

/// <summary>The recipe of a track: a value spread over its normal levels, and the milestones between them.</summary>
public sealed class SeasonRewardTrack
{
    /// <param name="MilestoneIndex">How many normal rewards come before it.</param>
    /// <param name="MilestonePlayerLevel">It pays the tokens that this level takes.</param>
    public readonly record struct MilestonePlayerInfo(int MilestoneIndex, int MilestonePlayerId, int MilestonePlayerLevel);

    /// <summary>A skin takes the place of whatever its level would hold.</summary>
    public readonly record struct MilestoneSkinInfo(int MilestoneIndex, int MilestonePlayerId, SkinType SkinType);

    public int Seed;
    public float NormalValue = 1;
    public Quadratic NormalValueDistribution = new();

    /// <summary>A single milestone, which the two lists have superseded: no track is made from it.</summary>
    public int MilestoneIndex = 5, MilestonePlayerId, MilestonePlayerLevel = 1;
    public MilestonePlayerInfo[] MilestonePlayers = [];
    public MilestoneSkinInfo[]? MilestoneSkins;

    public int GetNormalRewardCount(int rewardLevelCount)
    {
        int count = rewardLevelCount;
        foreach (var milestone in MilestonePlayers)
        {
            if (count >= milestone.MilestoneIndex) count--;
        }
        return count;
    }

    public int GetRewardIndexForNormalReward(int normalRewardIndex) =>
        normalRewardIndex + MilestonePlayers.Count(milestone => milestone.MilestoneIndex <= normalRewardIndex);

    public float GetRewardValueForNormalReward(int normalRewardIndex, int rewardLevelCount)
    {
        float share = (float)rewardLevelCount / GetNormalRewardCount(rewardLevelCount);
        float scale = NormalValue / NormalValueDistribution.EvaluateArea(0, rewardLevelCount);
        return scale * NormalValueDistribution.EvaluateArea(share * normalRewardIndex, share * (normalRewardIndex + 1));
    }

    /// <summary>Characters, then skins. Those beyond the end fall on the last level, and the latest counts.</summary>
    public IEnumerable<(int Level, SeasonRewardExchange Exchange)> GetMilestones(int rewardLevelCount)
    {
        int last = rewardLevelCount - 1;
        foreach (var (index, character) in MilestonePlayers.Index())
        {
            yield return (Math.Min(index + character.MilestoneIndex, last),
                new() { Type = RewardTypes.Character, SubTypeID = character.MilestonePlayerId });
        }
        foreach (var (index, skin) in (MilestoneSkins ?? []).Index())
        {
            yield return (Math.Min(index + skin.MilestoneIndex, last),
                new() { Type = RewardTypes.Skin, SubTypeID = skin.MilestonePlayerId, SkinType = skin.SkinType });
        }
    }
}
