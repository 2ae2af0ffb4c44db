using static ZazovaZido.GameMode.Reward;

namespace ZazovaZido;

/// <summary>Fills a set of rewards at random; a kind grows less likely each time it is drawn, so that sets are mixed.</summary>
public sealed class RewardGenerator : Component
{
    public enum DifficultyType { Easy, Medium, Hard }

    // An amount is its base plus a whole number below its range; a chance is a weight among the four.
    public int BaseCashAmount = 1000, BaseCashRandomRange;
    public float BaseCashRewardChance = 50;
    public int BasePuckAmount = 2, BasePuckRandomRange = 2;
    public float BasePuckRewardChance = 25;
    public int BaseTokenAmount = 2, BaseTokenRandomRange;
    public float BaseTokenRewardChance = 15;
    public int BaseShardAmount = 1, BaseShardRandomRange = 1;
    public float BaseShardRewardChance = 10;
    public float ConsecutiveRewardMultiplier = 0.5f;
    public float EasyRewardMultiplier = 0.8f, MediumRewardMultiplier = 1, HardRewardMultiplier = 1.2f;

    /// <summary>The share of its cash that a team without any rating would pay, and the rating that pays it in full.</summary>
    public float LeastCashShare = 1, FullCashRating = 1;

    /// <summary>What stands in for goods that the player has no use for.</summary>
    public int CashForAToken, CashForASkin;

    float _totalRewardChance;
    float _currentCashRewardChance, _currentPuckRewardChance, _currentTokenRewardChance, _currentShardRewardChance;

    /// <summary>Tokens are for those who can use them, if there are any. Otherwise they are paid in cash.</summary>
    /// <param name="singlePlayerPick">All tokens of the set are for the same character.</param>
    public void GenerateRewardsWithDifficulty(GameMode.Reward[] rewards, DifficultyType difficulty,
        List<HockeyPlayerData>? possiblePlayers, bool singlePlayerPick)
    {
        var characters = possiblePlayers ?? [];
        if (characters.Exists(CanUseTokens)) characters = characters.FindAll(CanUseTokens);
        if (singlePlayerPick && characters.Count > 0) characters = [AnyOf(characters)];
        float multiplier = GetDifficultyMultiplier(difficulty);
        ResetTotalRewardChance();
        foreach (var reward in rewards)
        {
            reward.RewardType = DrawKind(hasCharacters: characters.Count > 0);
            reward.Amount = Scaled(DrawAmount(reward.RewardType), multiplier);
            int backup = reward.RewardType == RewardTypes.Shards ? DrawAmount(RewardTypes.Character) : 0;
            reward.BackupAmount = Scaled(backup, multiplier);
            if (reward.RewardType is RewardTypes.Character or RewardTypes.Shards && characters.Count > 0)
            {
                var character = AnyOf(characters);
                reward.Rarity = character.ArcadeAttributes.Rarity;
                reward.PlayerId = character.PlayerId;
            }
            ChanceOf(reward.RewardType) *= ConsecutiveRewardMultiplier;
            CalculateTotalRewardChance();
        }
    }

    public float CashShareOf(int rating) => LeastCashShare + (1 - LeastCashShare) * rating / FullCashRating;

    public float GetDifficultyMultiplier(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => EasyRewardMultiplier,
        DifficultyType.Medium => MediumRewardMultiplier,
        DifficultyType.Hard => HardRewardMultiplier,
        _ => 1,
    };

    public void ResetTotalRewardChance()
    {
        _currentCashRewardChance = BaseCashRewardChance;
        _currentPuckRewardChance = BasePuckRewardChance;
        _currentTokenRewardChance = BaseTokenRewardChance;
        _currentShardRewardChance = BaseShardRewardChance;
        CalculateTotalRewardChance();
    }

    public float CalculateTotalRewardChance()
    {
        _totalRewardChance =
            _currentCashRewardChance + _currentPuckRewardChance + _currentTokenRewardChance + _currentShardRewardChance;
        return _totalRewardChance;
    }

    static bool CanUseTokens(HockeyPlayerData character) =>
        PlayerCollectionController.Instance?.HasAllTokens(character.PlayerId) != true;

    static HockeyPlayerData AnyOf(List<HockeyPlayerData> characters) => characters[Rng.Range(0, characters.Count)];
    static int Scaled(int amount, float multiplier) => Math.Max(1, Maths.RoundToInt(multiplier * amount));

    RewardTypes DrawKind(bool hasCharacters)
    {
        float draw = Rng.Range(0, _totalRewardChance);
        if (draw <= _currentCashRewardChance) return RewardTypes.Cash;
        if (draw <= _currentCashRewardChance + _currentPuckRewardChance) return RewardTypes.Pucks;
        bool isTokens = draw <= _currentCashRewardChance + (_currentPuckRewardChance + _currentTokenRewardChance);
        return isTokens && hasCharacters ? RewardTypes.Character : RewardTypes.Shards;
    }

    int DrawAmount(RewardTypes kind) => kind switch
    {
        RewardTypes.Cash => BaseCashAmount + Rng.Range(0, BaseCashRandomRange),
        RewardTypes.Pucks => BasePuckAmount + Rng.Range(0, BasePuckRandomRange),
        RewardTypes.Character => BaseTokenAmount + Rng.Range(0, BaseTokenRandomRange),
        _ => BaseShardAmount + Rng.Range(0, BaseShardRandomRange),
    };

    ref float ChanceOf(RewardTypes kind)
    {
        switch (kind)
        {
            case RewardTypes.Cash: return ref _currentCashRewardChance;
            case RewardTypes.Pucks: return ref _currentPuckRewardChance;
            case RewardTypes.Character: return ref _currentTokenRewardChance;
            default: return ref _currentShardRewardChance;
        }
    }
}
