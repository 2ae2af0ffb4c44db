using Nimbar.Identity;

namespace ZazovaZido;

/// <summary>Asks before a match is given up.</summary>
public sealed class MatchHUDConfirmQuit : MatchHUDPanel
{
    public required SceneObject ContentPanel;
    public required MatchHUDPause Pause;
    public required Button ButtonYes, ButtonNo;
    public required Text HeaderText, BodyText;

    /// <summary>What goes with the match, or that nothing does. Lessons may be a visitor's, who has closed the game.</summary>
    string Loss => !Match.Observers.OfType<TutorialMatch>().Any() ? Localisation.Get(MatchLoader.Instance switch
        {
            { IsCounted: true } => "Generic/AreYouSureDecided",
            { HasCostEnergy: true } => "Generic/AreYouSureEnergy",
            _ => "Generic/AreYouSure",
        })
        : TestAccounts.PredecessorName is { } name ? Localisation.Format("Lessons/AreTheyYours", name)
        : Localisation.Get("Lessons/AreYouSure");

    public void SetMenuActive(bool active)
    {
        ContentPanel.SetActive(active);
        ButtonYes.Owner.Below<Text>()?.Value = Localisation.Get("Generic/Yes");
        ButtonNo.Owner.Below<Text>()?.Value = Localisation.Get("Generic/No");
        HeaderText.Value = Localisation.Get("Generic/Quit");
        BodyText.Value = Loss;
    }

    public void OnYesButton()
    {
        ContentPanel.SetActive(false);
        Match.OnExitRequest.Raise();
    }

    public void OnNoButton()
    {
        ContentPanel.SetActive(false);
        Pause.ContentPanel.SetActive(true);
        Pause.ExitButton.Select();
    }

    protected override void Connect()
    {
        Listen(ButtonYes.OnClick, OnYesButton);
        Listen(ButtonNo.OnClick, OnNoButton);
    }
}
