using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Says which currency the player is short of, and offers the tab of the store that sells it.</summary>
public sealed class CannotAffordPurchasePopup : Component
{
    /// <summary>Marks a visit of the store that began with too little money.</summary>
    public const string VisitSuffix = "_CantAfford";

    public required MenuNavigation MenuNavigation;
    public required Text MessageText;
    public required Image CurrencyIcon;
    public required Store Store;

    string currencyTerm = "Currency/Pucks", currencyId = CurrencyNames.Pucks;
    Store.Tab storeTab = Store.Tab.Pucks;

    /// <summary>What is missing; to be set before the popup is shown.</summary>
    public Currency? TakenCurrency
    {
        get;
        set
        {
            field = value;
            if (value is not null) SetCurrency(value);
        }
    }

    static EconomyController Economy => EconomyController.Instance!;

    public void Show(Currency missing)
    {
        TakenCurrency = missing;
        MenuNavigation.PopupShow(Owner);
    }

    public void SetCurrency(Currency currency)
    {
        currencyId = currency.ID;
        currencyTerm = currencyId == Economy.ShardsCurrencyName ? "Currency/Shards" : Economy.GetCurrencyI2Term(currency);
        storeTab = currencyId switch
        {
            _ when currencyId == Economy.CashCurrencyName => Store.Tab.Cash,
            _ when currencyId == Economy.ContractsCurrencyName => Store.Tab.Contracts,
            _ when currencyId == Economy.MedicalCurrencyName => Store.Tab.Medical,
            _ when currencyId == Economy.TrainingCurrencyName => Store.Tab.Training,
            _ => Store.Tab.Pucks,
        };
    }

    public void OnButtonGoToStore()
    {
        Store.TargetTab = storeTab;
        Store.Visit(MenuNavigation, VisitSuffix);
    }

    protected override void WhenEnabled()
    {
        string message = TextReplacement.ReplaceText(Localisation.Get("Purchase/Message"), TextReplacement.Token.Currency,
            Localisation.Find(currencyTerm) ?? "");
        MessageText.Value = $"{message} <sprite=\"{Economy.CurrencyTextSpritesName}\" name=\"{currencyId}\">";
        CurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(currencyId);
    }
}
