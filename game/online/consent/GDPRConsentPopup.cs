namespace ZazovaZido;

/// <summary>
/// The question for the player's consent. The back key is a no, unless he has answered before: then that answer stays.
/// </summary>
public sealed class GDPRConsentPopup : Component
{
    public required Button CancelButton, AcceptButton;

    /// <summary>Tells what he has answered before.</summary>
    public required Text Answer;
    public string PrivacyPolicyURL = "";

    static bool? PresentAnswer => GDPRConsentController.Instance?.CurrentConsentStatus switch
    {
        GDPRConsentController.ConsentStatus.kGiven => true,
        GDPRConsentController.ConsentStatus.kNotGiven => false,
        _ => null,
    };

    /// <summary>The back key is this popup's before it is a menu's.</summary>
    protected override StepOrder Order => StepOrder.Services;

    public static void OnAcceptButtonClick() => GDPRConsentController.Instance?.HidePromptForConsent(consentGiven: true);
    public static void OnCancelButtonClick() => GDPRConsentController.Instance?.HidePromptForConsent(consentGiven: false);
    public void OnPrivacyPolicyButtonClick() => Browser.Open(PrivacyPolicyURL);

    protected override void WhenEnabled()
    {
        bool? answer = PresentAnswer;
        Answer.Owner.SetActive(answer is not null);
        Answer.Value = Localisation.Format("Consent/Answer",
            Localisation.Get(answer == true ? "Consent/Accept" : "Consent/Decline"));
        Owner.Below<FocusScope>()?.Default = answer == true ? AcceptButton : CancelButton;
        UiInput.Current.LetRead();
    }

    protected override void Step()
    {
        if (BackKey.Take()) GDPRConsentController.Instance?.HidePromptForConsent(PresentAnswer ?? false);
    }
}
