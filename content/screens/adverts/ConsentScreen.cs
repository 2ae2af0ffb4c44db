/*
 * Builds the consent popup on the Platform layer, above the menus. Both answers call handlers of
 * GDPRConsentPopup, which also receives the two buttons and an empty golden text for the present
 * answer.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question about statistics and adverts, which may come up over any menu.</summary>
static class ConsentScreen
{
    const float Width = 720;

    public static SceneObject Build()
    {
        var no = PushButton(Term("Consent/Decline"), Blue, GDPRConsentPopup.OnCancelButtonClick)
            .Growing().Take(out Button cancel);
        var yes = PushButton(Term("Consent/Accept"), Blue, GDPRConsentPopup.OnAcceptButtonClick)
            .Growing().Take(out Button accept);
        var present = Label("", color: Gold).Take(out Text answer);
        // This must exist before the policy button, whose handler belongs to this instance; those
        // of the two answers are reached through the type.
        var question = new GDPRConsentPopup
        {
            CancelButton = cancel, AcceptButton = accept, Answer = answer,
            PrivacyPolicyURL = OnlineSettings.Current.PrivacyPolicy,
        };
        var policy = PushButton(Term("Consent/Policy"), Navy, question.OnPrivacyPolicyButtonClick, TextSize.Body);
        // With an empty policy address the button is hidden, as it would have nothing to open.
        policy.SetActive(OnlineSettings.Current.PrivacyPolicy.Length > 0);
        var popup = Popup(Term("Consent/Title"), Width, close: null,
            Paragraph(Term("Consent/Question")),
            Label(Term("Consent/Details"), TextSize.Body, Steel).Wrapping(),
            present, policy, Row(Gap.Large, no, yes));
        return Screen("Consent", ScreenOrder.Platform, popup, question);
    }
}
