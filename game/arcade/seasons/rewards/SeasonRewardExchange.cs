namespace ZazovaZido;

/// <summary>A kind of reward, and how much of it a share of a track's value buys.</summary>
public sealed class SeasonRewardExchange
{
    /// <summary>The same as a match's, in the same order: they are paid as those.</summary>
    public enum RewardTypes { Cash, Pucks, Shards, Character, Skin }

    public RewardTypes Type;

    /// <summary>The character, for his tokens or his skin.</summary>
    public int SubTypeID = PlayerCollectionController.NoPlayer;
    public PlayerCollectionController.SkinType SkinType;
    public int RewardPerUnitValue = 1;

    /// <summary>Amounts are multiples of it.</summary>
    public int RewardRounding = 1;

    public int GetCalculatedRewardAmount(float totalValue) =>
        (int)MathF.Round(RewardPerUnitValue * totalValue / RewardRounding) * RewardRounding;

    public bool CanCalculateReward(float totalValue) => GetCalculatedRewardAmount(totalValue) > 0;

    public SeasonReward GetCalculatedReward(float totalValue) =>
        new() { Exchange = this, RewardAmount = GetCalculatedRewardAmount(totalValue), EquivalentValue = totalValue };
}
