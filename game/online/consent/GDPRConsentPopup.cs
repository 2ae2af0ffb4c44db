namespace ZazovaZido;

/// <summary>The question for the player's consent. The back key is a no.</summary>
public sealed class GDPRConsentPopup : Component
{
    public required Button CancelButton;
    public string PrivacyPolicyURL = "";

    /// <summary>The back key is this popup's before it is a menu's.</summary>
    protected override StepOrder Order => StepOrder.Services;

    public static void OnAcceptButtonClick() => GDPRConsentController.Instance?.HidePromptForConsent(consentGiven: true);
    public static void OnCancelButtonClick() => GDPRConsentController.Instance?.HidePromptForConsent(consentGiven: false);
    public void OnPrivacyPolicyButtonClick() => Browser.Open(PrivacyPolicyURL);

    protected override void Step()
    {
        if (BackKey.Take()) CancelButton.Click();
    }
}
