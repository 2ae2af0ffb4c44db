using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The game's front over the economy: currencies by their role, purchases, prices as text, and tuning.</summary>
public sealed partial class EconomyController : Singleton<EconomyController>
{
    const float Thousandths = 1000;

    // The catalogue's currencies. A role without a name has none.
    public string CashCurrencyName = "", PucksCurrencyName = "", ShardsCurrencyName = "", ArenaCurrencyName = "";
    public string TrainingCurrencyName = "", ContractsCurrencyName = "", MedicalCurrencyName = "", StrategyCurrencyName = "";
    public string FreeRewardsAvailableCurrencyName = "", ShortTermFreeRewardsAvailableCurrencyName = "";

    /// <summary>The set of inline sprites that has one for each currency.</summary>
    public string CurrencyTextSpritesName = "";
    public Color DefaultPriceColour = Color.White, CantAffordPriceColour = new(1, 0, 0);

    // Keys of key-values.
    public string TrainingCostPerLevelName = "", SalePriceFactorName = "";
    public string LineBoostCaptain = "", LineBoostAlternateCaptain = "", LineBoostSameClub = "";
    public string LineBoostSameNationality = "", LineBoostStrategy = "";
    public string InjuryChance = "", InjuryMinGames = "", InjuryMaxGames = "";
    public string MinimumBronzePlayers = "", MinimumSilverPlayers = "";

    // The items that are bought for a club's cards.
    public string ContractsBronzeKey = "", ContractsSilverKey = "", ContractsGoldKey = "", ContractsLegendaryKey = "";
    public string PromoteToBronzeName = "", PromoteToSilverName = "", PromoteToGoldName = "", PromoteToLegendaryName = "";
    public string MedicalItemName = "", RenameItemName = "";

    EconomyTeamSettings? _teamSettings;

    (string Name, string Term)[] NamedCurrencies => field ??=
    [
        (CashCurrencyName, "Currency/Cash"), (PucksCurrencyName, "Currency/Pucks"), (ArenaCurrencyName, "Currency/Blueprints"),
        (TrainingCurrencyName, "Currency/Training"), (ContractsCurrencyName, "Currency/Contracts"),
        (MedicalCurrencyName, "Currency/Medical"), (StrategyCurrencyName, "Currency/Strategy"),
    ];

    public Currency? GetCashCurrency() => InRole(CashCurrencyName);
    public Currency? GetPucksCurrency() => InRole(PucksCurrencyName);
    public Currency? GetShardsCurrency() => InRole(ShardsCurrencyName);
    public Currency? GetArenaCurrency() => InRole(ArenaCurrencyName);
    public Currency? GetTrainingCurrency() => InRole(TrainingCurrencyName);
    public Currency? GetContractsCurrency() => InRole(ContractsCurrencyName);
    public Currency? GetMedicalCurrency() => InRole(MedicalCurrencyName);
    public Currency? GetStrategyCurrency() => InRole(StrategyCurrencyName);
    public Currency? GetFreeRewardsAvailableCurrency() => InRole(FreeRewardsAvailableCurrencyName);
    public Currency? GetShortTermFreeRewardsAvailableCurrency() => InRole(ShortTermFreeRewardsAvailableCurrencyName);

    /// <summary>Knows neither the shards nor the counters of free rewards.</summary>
    public Currency? GetCurrency(string name) => NamedCurrencies.Any(named => named.Name == name) ? InRole(name) : null;

    public string GetCurrencyI2Term(Currency currency)
    {
        if (Array.Find(NamedCurrencies, named => named.Name == currency.ID).Term is { } term) return term;
        Log.Error("Couldn't find Currency ID");
        return "";
    }

    public static string GetPackI2Text(string packTypeAsString)
    {
        string term = $"CardPackInfo/{packTypeAsString}CardPack";
        return Localisation.Find(term) is { Length: > 0 } text ? text : term;
    }

    /// <summary>An amount with its currency's icon, as rich text.</summary>
    public string GetCurrencyAmountString(Currency currency, long amount, Color? color = null)
    {
        string number = amount.GetLocalisedString();
        if (color is { } tint) number = $"<color=#{tint.ToHex()}>{number}</color>";
        return $"{number} <sprite=\"{CurrencyTextSpritesName}\" name=\"{currency.ID}\">";
    }

    public string GetCurrencyAmountString(Currency.CurrencyPair currencyPair, Color? color = null) =>
        GetCurrencyAmountString(currencyPair.Currency!, currencyPair.Amount, color);

    public string GetCostColoredCurrencyAmountString(Currency currency, long amount) =>
        GetCurrencyAmountString(currency, amount, currency.Balance < amount ? CantAffordPriceColour : DefaultPriceColour);

    public string GetCostColoredCurrencyAmountString(Currency.CurrencyPair currencyPair) =>
        GetCostColoredCurrencyAmountString(currencyPair.Currency!, currencyPair.Amount);

    public EconomyTeamSettings GetEconomyTeamSettings() => _teamSettings ??= new()
    {
        LineBoost =
        {
            Captain = Share(LineBoostCaptain),
            AlternateCaptain = Share(LineBoostAlternateCaptain),
            SameClub = Share(LineBoostSameClub),
            SameNationality = Share(LineBoostSameNationality),
            Strategy = Share(LineBoostStrategy),
        },
        InjuryChance = Share(InjuryChance),
        MinimumInjuredGames = KeyValues.GetKeyValue(InjuryMinGames, 0),
        MaximumInjuredGames = KeyValues.GetKeyValue(InjuryMaxGames, 0),
    };

    protected override void Started()
    {
        Listen(VirtualItemInAppPurchase.Events.OnBuySuccess, EquipIntoItsOwnInventory);
        Listen(VirtualItem.Events.OnDelivered, EquipFinishedBuilding);
        Listen(DataObjectManager.OnDataObjectsReloaded, OpenArena);
        OpenArena();
    }

    // The collection keeps every currency that it has been asked for.
    static Currency? InRole(string name) => name.Length == 0 ? null : CurrencyCollection.GetCurrency(name);

    static float Share(string key) => KeyValues.GetKeyValue(key, 0) / Thousandths;
}
