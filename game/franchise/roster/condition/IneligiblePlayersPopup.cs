namespace ZazovaZido;

/// <summary>Lists who in the line may not play, sells the remedies, and closes when all may.</summary>
public sealed class IneligiblePlayersPopup : Component
{
    public required IneligiblePlayerTable OutOfContractTable, InjuredTable;
    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup NotEnoughCurrencyPopup;
    public required Store StoreMenu;

    public void SetInjuredPlayers(List<PlayerCard>? players)
    {
        InjuredTable.ParentPopup = this;
        InjuredTable.PopulateTable(players, EconomyController.Instance!.GetMedicalCurrency());
    }

    public void SetOutOfContractPlayers(List<PlayerCard>? players)
    {
        OutOfContractTable.ParentPopup = this;
        OutOfContractTable.PopulateTable(players, EconomyController.Instance!.GetContractsCurrency());
    }

    /// <summary>While it is hidden its tables are still being filled, one after the other.</summary>
    public void CheckAllPlayers()
    {
        if (Owner.ActiveSelf && InjuredTable.AllFixed() && OutOfContractTable.AllFixed()) OnClosePressed();
    }

    public void OnClosePressed()
    {
        MenuNavigation.OnSquadChanged.Raise();
        MenuNavigation.PopupNavigateBack(closeAll: true);
    }

    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner)) OnClosePressed();
    }
}
