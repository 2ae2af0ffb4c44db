namespace ZazovaZido;

/// <summary>What an objective pays besides its stars. The names of the class and of its fields are a format.</summary>
[Serializable]
public sealed class ObjectiveReward
{
    public enum RewardType { Currency, Pack }

    public RewardType Type;
    public Pack.PackType PackType;
    public CurrencyCard.CurrencyType Currency;
    public int CurrencyAmount;

    public bool IsEmpty => Type == RewardType.Currency && CurrencyAmount <= 0;

    /// <summary>False when it can't be paid now.</summary>
    public bool Collect(PackOpening? packOpeningScreen, CurrencyReceivedPopup? currencyReceivedPopup) => Type switch
    {
        RewardType.Pack => OpenPack(packOpeningScreen),
        RewardType.Currency => Pay(currencyReceivedPopup),
        _ => false,
    };

    bool OpenPack(PackOpening? screen)
    {
        int tier = FranchiseTeamManager.Instance?.GetFranchise().Data.Tier ?? 0;
        return screen?.OpenPack(PackType, tier, Metrics.PackSource.Other) == true;
    }

    bool Pay(CurrencyReceivedPopup? popup)
    {
        if (EconomyController.Instance is not { } economy)
        {
            Log.Info("Economy instance not found. Unable to apply reward.");
            return false;
        }
        if (IsEmpty)
        {
            Log.Info("Objective reward is Currency type, but amount is 0 (or less)");
            return false;
        }
        if (CurrencyCard.CurrencyOf(Currency, economy) is not { } currency) return true;
        currency.AwardCurrency(CurrencyAmount, false);
        popup?.Show(currency, CurrencyAmount);
        return true;
    }
}
