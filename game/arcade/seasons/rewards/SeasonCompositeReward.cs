using static ZazovaZido.PlayerCollectionController;
using static ZazovaZido.SeasonRewardExchange;

namespace ZazovaZido;

/// <summary>All of one kind that the player has claimed from a season at once.</summary>
/// <param name="SubTypeID">The character, for his tokens or his skin.</param>
public sealed record SeasonCompositeReward(RewardTypes Type, int SubTypeID, SkinType SkinType, int RewardAmount)
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    Prize Prize => new((GameMode.Reward.RewardTypes)Type, RewardAmount, SubTypeID);

    /// <summary>One for each currency, character and skin, in the order of the types.</summary>
    public static List<SeasonCompositeReward> GenerateCompositeRewards(IEnumerable<SeasonReward> rewards) =>
    [
        .. rewards.GroupBy(reward => NoneOf(reward.Exchange))
            .Select(kind => kind.Key with { RewardAmount = kind.Sum(reward => reward.RewardAmount) })
            .OrderBy(composite => composite.Type),
    ];

    /// <summary>Its currency or skin exists, and the player has somewhere to keep it.</summary>
    public static bool CanAward(SeasonReward reward)
    {
        var kind = NoneOf(reward.Exchange);
        if (kind.Type == RewardTypes.Skin) return Collection.CanAwardPlayerSkin(kind.SubTypeID, kind.SkinType);
        return kind.Prize.Currency is not null;
    }

    /// <summary>Says whether all were paid. One that wasn't is taken off the list, so that nobody shows it as received.</summary>
    public static bool Award(List<SeasonCompositeReward> rewards) => rewards.RemoveAll(reward => !reward.Pay()) == 0;

    static SeasonCompositeReward NoneOf(SeasonRewardExchange kind) => kind.Type switch
    {
        RewardTypes.Skin => new(kind.Type, kind.SubTypeID, kind.SkinType, 0),
        RewardTypes.Character => new(kind.Type, kind.SubTypeID, SkinType.None, 0),
        _ => new(kind.Type, NoPlayer, SkinType.None, 0),
    };

    bool Pay() => Type == RewardTypes.Skin ? Collection.AwardPlayerSkin(SubTypeID, SkinType) : Prize.Pay();
}
