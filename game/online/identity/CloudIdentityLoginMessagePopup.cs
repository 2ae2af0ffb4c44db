using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>Tells how a login has ended.</summary>
public sealed class CloudIdentityLoginMessagePopup : Component
{
    public MenuNavigation? MenuNavigation;
    public required Text DebugText;

    public void SetDebugText(string text) => DebugText.Value = text;

    public void OnPressedContinue()
    {
        CloudServices.DismissIdentityLoginError();
        MenuNavigation?.PopupHideAll();
    }

    /// <summary>The cloud waits until its error is dismissed.</summary>
    protected override void Step()
    {
        if (MenuNavigation?.TakeBackKey(Owner) == true) OnPressedContinue();
    }
}
