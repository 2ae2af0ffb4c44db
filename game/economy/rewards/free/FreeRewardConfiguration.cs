using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>What may be had for an advert: a currency reward of the catalogue or, without a name, a card pack.</summary>
public sealed record FreeRewardConfiguration(string EconomyName)
{
    public bool IsPack => EconomyName is "";
    public Reward? Reward => RewardCollection.GetReward(EconomyName);

    public CurrencyReward? CurrencyReward
    {
        get
        {
            if (Reward is CurrencyReward reward) return reward;
            Log.Error("Was exepecting CurrencyReward here!");
            return null;
        }
    }

    /// <summary>None for a pack.</summary>
    public Currency.CurrencyPair? Payment => IsPack ? null : CurrencyReward?.RewardCurrency;

    public Sprite? GetIcon(MenuAssetReferences pictures, Pack.PackType packType)
    {
        if (IsPack) return pictures.GetPackSprite(packType);
        return Payment?.Currency is { } currency ? pictures.GetCurrencyIcon(currency.ID) : null;
    }
}
