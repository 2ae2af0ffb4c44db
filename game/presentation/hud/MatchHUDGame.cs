namespace ZazovaZido;

/// <summary>
/// The HUD of a match that is played or watched: it adds pause, result and energy bars, and answers the back key.
/// </summary>
public sealed class MatchHUDGame : MatchHUD
{
    public required MatchHUDVersusTutorial VersusTutorial;
    public required MatchHUDVersusTutorialWelcome VersusWelcomeTutorial;
    public required MatchHUDIntroArena IntroArena;
    public required MatchHUDIntroOpposition IntroOpposition;
    public required MatchHUDIntroCharacterCard IntroCharacterCard;
    public required MatchHUDPostMatchRewards PostMatchRewards;
    public required MatchHUDPause Pause;
    public required MatchHUDConfirmQuit ConfirmQuit;
    public required MatchHUDPlayersEnergy PlayersEnergy;
    public required MatchHUDObjectives Objectives;

    bool hadPadInHand;

    public override void Setup()
    {
        base.Setup();
        SetUp(VersusTutorial, VersusWelcomeTutorial, PostMatchRewards, Pause, ConfirmQuit, PlayersEnergy);
        SetUp(Objectives, IntroArena, IntroOpposition, IntroCharacterCard);
        Listen(World.Current.OnApplicationPaused, _ => PauseIfAway());
        hadPadInHand = Input.Feed.HasPadInHand;
    }

    /// <summary>The player may have gone to another window while the match was loading.</summary>
    protected override void Started() => PauseIfAway();

    protected override void Step()
    {
        FollowPad();
        if (Input.WentDown(Key.Escape) || Input.WentDown(Key.PadStart)) Back();
        else if (Input.WentDown(Key.PadEast) && (Pause.IsPaused || PostMatchRewards.Page.ActiveSelf))
        {
            Input.Swallow(Key.PadEast);
            Back();
        }
    }

    /// <summary>Another pad, or one that was laid aside, may switch itself off.</summary>
    void FollowPad()
    {
        bool hasPadInHand = Input.Feed.HasPadInHand;
        if (hadPadInHand && !hasPadInHand && Input.LastDevice == InputDevice.Pad) Interrupt("Pause/PadUnplugged");
        hadPadInHand = hasPadInHand;
    }

    void Back()
    {
        UiInput.Current.OnLeft.Raise();
        if (ConfirmQuit.ContentPanel.ActiveSelf) ConfirmQuit.OnNoButton();
        else if (Pause.ContentPanel.ActiveSelf) Pause.OnResumeButton();
        else if (PostMatchRewards.Page.ActiveSelf) PostMatchRewards.LeaveIfOffered();
        else Match.OnPauseRequest.Raise();
    }

    void PauseIfAway()
    {
        if (World.Current.ApplicationPaused) Interrupt("Pause/FocusLost");
    }

    /// <summary>Pauses for a reason that isn't the player's wish.</summary>
    public void Interrupt(string? reasonTerm = null)
    {
        if (Pause.IsPaused || PostMatchRewards.Page.ActiveSelf) return;
        Match.OnPauseRequest.Raise();
        if (reasonTerm is not null) Pause.Reason.Value = Localisation.Get(reasonTerm);
    }
}
