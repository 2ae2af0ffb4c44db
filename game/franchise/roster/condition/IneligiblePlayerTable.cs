/*
 * Shows one row for each ineligible player, adds up the cost and can fix all of them in one go.
 * PopulateTable rebuilds the rows and then the totals. Each row that is fixed calls RefreshTotals,
 * which finally lets the popup check whether it can close.
 */
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The players who are kept from playing for one reason, and the currency that helps them.</summary>
public sealed class IneligiblePlayerTable : Component
{
    public required SceneObject TableParent;
    public required Template RowTemplate;
    public required Button AddCurrencyButton, FixAllButton;
    public required Text CurrencyAmount, FixAllCost;
    public required Store.Tab StoreTab;

    InjuredRow[] _rows = [];
    Currency? _currency;
    /// <summary>
    /// The sum as of the last RefreshTotals, which Fix All compares with the balance.
    /// </summary>
    int _totalCost;

    public IneligiblePlayersPopup? ParentPopup { get; set; }

    /// <summary>A table without players is hidden.</summary>
    public void PopulateTable(List<PlayerCard>? players, Currency? currency)
    {
        _currency = currency;
        foreach (var row in _rows) row.Owner.DestroyNow();
        _rows = [.. (players ?? []).Select(CreateRow)];
        Owner.SetActive(_rows is not []);
        RefreshTotals();
    }

    public void RefreshTotals()
    {
        Log.Info($"Found {_rows.Length} rows");
        // A fixed row costs 0: with 100, 150 and 200, fixing the second leaves 300.
        _totalCost = _rows.Sum(row => row.GetCost());
        foreach (var row in _rows) row.RefreshButton();
        FixAllCost.Value = _totalCost.GetLocalisedString();
        FixAllButton.Interactable = _currency is not null && _totalCost > 0;
        CurrencyAmount.Value = _currency?.DisplayBalance.GetLocalisedString() ?? "";
        ParentPopup?.CheckAllPlayers();
    }

    /// <summary>
    /// Without rows this is true, so an empty, hidden table doesn't keep the popup open.
    /// </summary>
    public bool AllFixed() => Array.TrueForAll(_rows, row => row.IsFixed());

    public bool ShowCannotAffordPopup()
    {
        if (ParentPopup is not { } popup) return false;
        popup.NotEnoughCurrencyPopup.TakenCurrency = _currency;
        popup.MenuNavigation.PopupNavigateForward(popup.NotEnoughCurrencyPopup.Owner);
        return true;
    }

    public void OnFixAllButtonPressed()
    {
        if (_currency is null) return;
        // The whole sum is compared before the first purchase, so too small a balance buys
        // nothing. Rows then buy one by one, and those already fixed return at once.
        if (_currency.DisplayBalance < _totalCost) ShowCannotAffordPopup();
        else foreach (var row in _rows) row.OnFixButtonPressed();
    }

    public void OnAddCurrencyButtonPressed()
    {
        Log.Info("Add currency pressed.");
        if (ParentPopup is not { } popup) return;
        popup.StoreMenu.TargetTab = StoreTab;
        Metrics.StoreAction(Metrics.StoreActionType.VisitStore, nameof(IneligiblePlayersPopup), $"{StoreTab}");
        // The popups are hidden before the store opens, and its tab has been chosen by then.
        popup.MenuNavigation.PopupHideAll();
        popup.MenuNavigation.NavigateForward(popup.StoreMenu.Owner);
    }

    protected override void Created()
    {
        Listen(AddCurrencyButton.OnClick, OnAddCurrencyButtonPressed);
        Listen(FixAllButton.OnClick, OnFixAllButtonPressed);
    }

    InjuredRow CreateRow(PlayerCard player)
    {
        var row = RowTemplate.Copy(TableParent).Get<InjuredRow>()!;
        row.SetParent(this);
        // The call is virtual, so the row in the template decides whether treatment or a contract
        // is priced.
        row.SetRowData(player);
        return row;
    }
}
