namespace ZazovaZido;

/// <summary>Says that the player is short of blueprints, and offers the packs in which they are found.</summary>
public sealed class CannotAffordPurchaseArenaPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required Store Store;
    public SceneObject? FreeRewardsButton;

    public void OnButtonGoToStore()
    {
        Store.TargetTab = Store.Tab.Players;
        Store.Visit(MenuNavigation, CannotAffordPurchasePopup.VisitSuffix);
    }

    protected override void WhenEnabled() => FreeRewardsButton?.SetActive(
        EconomyController.Instance!.GetArenaCurrency() is { } blueprints
        && FreeRewardsController.Instance?.HasCurrencyRewardAvailable(blueprints) == true);
}
