namespace ZazovaZido;

/// <summary>Asks the player to wait while the cloud works on his login. Nothing but the end of that closes it.</summary>
public sealed class CloudIdentityLoginPleaseWait : Component
{
    public required SceneObject CheckingLoginContent, SwitchingAccountContent;
    public required Text DebugText;

    public void SetDisplayCheckingLoginContent() => Display(switching: false);
    public void SetDisplaySwitchingAccountContent() => Display(switching: true);
    public void SetDebugText(string text) => DebugText.Value = text;

    /// <summary>It lies over the popup from which the login was begun.</summary>
    protected override void WhenEnabled() => Owner.SiblingIndex = int.MaxValue;

    void Display(bool switching)
    {
        CheckingLoginContent.SetActive(!switching);
        SwitchingAccountContent.SetActive(switching);
    }
}
