namespace ZazovaZido;

/// <summary>The buttons of the popups that say that the game runs on another device, or is too old.</summary>
public sealed class CloudPopups : Component
{
    public required MenuNavigation MenuNavigation;

    /// <summary>It closes through the navigator, since the hub waits to hear that no popup is left.</summary>
    public void InstallClashContinue()
    {
        MenuNavigation.PopupHide(Owner);
        NimbarCloudController.Instance?.InstallClashContinue();
    }

    public void GotoStorePage() => NimbarCloudController.Instance?.GoStorePage();
}
