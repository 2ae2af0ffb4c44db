using Nimbar.Identity;

namespace ZazovaZido;

/// <summary>Asks before a match is given up.</summary>
public sealed class MatchHUDConfirmQuit : MatchHUDPanel
{
    public required SceneObject ContentPanel;
    public required MatchHUDPause Pause;
    public required Button ButtonYes, ButtonNo;
    public required Text HeaderText, BodyText;

    /// <summary>A visitor may have begun the lessons and closed the game. Then they meet whoever plays next.</summary>
    static string LossOfLessons => TestAccounts.PredecessorName is { } name
        ? Localisation.Format("Lessons/AreTheyYours", name)
        : Localisation.Get("Lessons/AreYouSure");

    /// <summary>What goes with the match, or that nothing does.</summary>
    string Loss => Match.Observers.OfType<TutorialMatch>().Any() ? LossOfLessons : Localisation.Get(MatchLoader.Instance switch
    {
        { IsCounted: true } => "Generic/AreYouSureDecided",
        { HasCostEnergy: true } => "Generic/AreYouSureEnergy",
        _ => "Generic/AreYouSure",
    });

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
