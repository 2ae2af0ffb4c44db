using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>
/// Opens the menus afresh when the account has changed and the player is at home, or has left the naming of a new club for
/// his own game: the new one may have to begin with the tutorial, and nothing that was open belongs to him.
/// </summary>
public sealed class AccountFollower : Component
{
    public required MenuNavigation MenuNavigation;

    /// <summary>The popup that tells of the change is read first.</summary>
    public required SceneObject Announcement;

    bool isDue;

    protected override void Created() => Listen(CloudServices.Events.OnAccountSwitchCompleted, (_, _) => isDue = true);

    protected override void Step()
    {
        if (!isDue || MenuNavigation.GetCurrentMenu() is not { } menu) return;
        if (menu != MenuNavigation.HomeMenu && menu != MenuNavigation.FirstTimeMenu) return;
        if (Announcement.ActiveSelf && MenuNavigation.ShownPopup is not null) return;
        isDue = false;
        MenuNavigation.EndFlow();
        MenuStartupManager.Instance?.Restart();
    }
}
