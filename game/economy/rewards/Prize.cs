using Nimbar.Economy;
using static ZazovaZido.GameMode.Reward;

namespace ZazovaZido;

/// <summary>An amount of a currency, or of a character's tokens. What matches, days and seasons bring is paid as this.</summary>
public readonly record struct Prize(RewardTypes Type, int Amount, int PlayerId)
{
    static PlayerCollectionController? Collection => PlayerCollectionController.Instance;

    /// <summary>What the player, as he is now, gets for it: cash for tokens that would be of no use.</summary>
    public Prize Useful => Type == RewardTypes.Character && Collection?.HasAllTokens(PlayerId) == true
        ? this with { Type = RewardTypes.Cash, Amount = Amount * Collection.RewardGenerator.CashForAToken }
        : this;

    /// <summary>A skin has none.</summary>
    public Currency? Currency => Type switch
    {
        RewardTypes.Cash => EconomyController.Instance?.GetCashCurrency(),
        RewardTypes.Pucks => EconomyController.Instance?.GetPucksCurrency(),
        RewardTypes.Shards => PlayerCollectionController.GetShardCurrency(),
        RewardTypes.Character => Collection?.GetPlayerCurrency(PlayerId),
        _ => null,
    };

    /// <summary>Says whether there is a currency to pay it in.</summary>
    /// <param name="saveAsTaken">Saves the record that notes it, which is stored in one transaction with the payment.</param>
    public bool Pay(Action? saveAsTaken = null)
    {
        var currency = Currency;
        currency?.AwardCurrency(Amount, applyMultiplier: false);
        saveAsTaken?.Invoke();
        if (currency is null) return false;
        if (Type != RewardTypes.Character) return true;
        Collection!.PlayerAwardedTokens(PlayerId);
        Collection.Save();
        return true;
    }
}
