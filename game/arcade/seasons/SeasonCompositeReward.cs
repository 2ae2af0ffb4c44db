namespace ZazovaZido;

/// <summary>All of one kind that the player has claimed from a season at once.</summary>
/// <param name="SubTypeID">The character, for his tokens or his skin.</param>
public sealed record SeasonCompositeReward(
    GameMode.Reward.RewardTypes Type, int SubTypeID, PlayerCollectionController.SkinType SkinType, int RewardAmount);
