/*
 * Shows one player with the price of his remedy, and sells it. The table sets the parent and then
 * the data; pressing the button buys, changes the card and ends in SaveAsFixed, which reports back
 * to the table. A derived row replaces the pricing and the purchase but shares the rest.
 */
namespace ZazovaZido;

/// <summary>An injured player of the line, with the price of his treatment.</summary>
public class InjuredRow : Component
{
    public required Text PlayerName, Position, Cost;
    public required Button FixButton;

    protected PlayerCard? _rowData;
    protected IneligiblePlayerTable? _table;
    protected int _cost;
    bool _fixed;

    /// <summary>
    /// The price itself is kept, but a fixed row adds nothing to the table's total.
    /// </summary>
    public int GetCost() => _fixed ? 0 : _cost;
    public bool IsFixed() => _fixed;
    public void SetParent(IneligiblePlayerTable table) => _table = table;

    public virtual void SetRowData(PlayerCard? player)
    {
        SetPlayerData(player);
        _cost = (int)(player?.GetMedicalItem().Cost ?? 0);
        RefreshButton();
    }

    public void SetPlayerData(PlayerCard? player)
    {
        _rowData = player;
        PlayerName.Value = player?.FullName ?? "";
        Position.Value = player?.Position.GetPositionShortName() ?? "";
    }

    public void RefreshButton()
    {
        FixButton.Interactable = !_fixed;
        Cost.Value = GetCost().GetLocalisedString();
    }

    public virtual void OnFixButtonPressed()
    {
        // The offer is fetched again at the press, and a row that is fixed can't be bought twice.
        if (_fixed || _rowData?.GetMedicalItem() is not { VItem: not null } cure) return;
        if (!cure.CanBuy()) _table?.ShowCannotAffordPopup();
        else if (cure.Buy())
        {
            _rowData.InjuredMatches = 0;
            SaveAsFixed();
        }
    }

    protected override void Created() => Listen(FixButton.OnClick, OnFixButtonPressed);

    /// <summary>
    /// The card must be changed before this call, which saves it.
    /// </summary>
    protected void SaveAsFixed()
    {
        FranchiseTeamManager.Instance?.GetFranchise().Save();
        // This has to be set before RefreshTotals, which reads it for the sum, the button and the
        // check that closes the popup.
        _fixed = true;
        _table?.RefreshTotals();
    }
}
