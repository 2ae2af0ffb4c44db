namespace ZazovaZido;

/// <summary>One formation of the <see cref="StrategyPopup"/>: for sale, owned or chosen.</summary>
public sealed class StrategyButton : Component
{
    public required FormationConstants.Formation Strategy;
    public required Button BuyButton, SelectButton;
    public required Text BuyPrice;
    public required SceneObject SelectedHighlight;

    StrategyPopup? _parent;

    public void SetParent(StrategyPopup popup) => _parent = popup;
    public void SetSelected() => ShowOnly(SelectedHighlight);
    public void SetUnlocked() => ShowOnly(SelectButton.Owner);

    public void SetLocked(long cost)
    {
        ShowOnly(BuyButton.Owner);
        BuyPrice.Value = cost.GetLocalisedString();
        BuyButton.Interactable = EconomyController.Instance?.GetStrategyCurrency()?.DisplayBalance >= cost;
    }

    public void OnBuyPressed() => _parent?.BuyPressed(this);
    public void OnSelectPressed() => _parent?.SelectPressed(this);

    protected override void Created()
    {
        Listen(BuyButton.OnClick, OnBuyPressed);
        Listen(SelectButton.OnClick, OnSelectPressed);
    }

    void ShowOnly(SceneObject shown)
    {
        foreach (var part in (SceneObject[])[SelectedHighlight, SelectButton.Owner, BuyButton.Owner])
            part.SetActive(part == shown);
    }
}
