namespace ZazovaZido;

/// <summary>A player of the line whose contract has run out, with the price and the seasons of a new one.</summary>
public sealed class OutOfContractRow : InjuredRow
{
    public required Text Amount;

    public override void SetRowData(PlayerCard? player)
    {
        SetPlayerData(player);
        var offer = player?.GetContractRenewalInfo();
        _cost = (int)(offer?.Cost ?? 0);
        Amount.Value = $"{offer?.Seasons}";
        RefreshButton();
    }

    public override void OnFixButtonPressed()
    {
        if (IsFixed() || _rowData?.GetContractRenewalInfo() is not { VItem: { } item } offer) return;
        var economy = EconomyController.Instance!;
        if (!economy.CanBuyItem(item)) _table?.ShowCannotAffordPopup();
        else if (economy.BuyItem(item))
        {
            _rowData.Contracts += offer.Seasons;
            SaveAsFixed();
        }
    }
}
