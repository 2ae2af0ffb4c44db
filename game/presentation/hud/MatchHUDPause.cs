namespace ZazovaZido;

/// <summary>The pause menu, whose settings are kept and applied again in every match.</summary>
public sealed class MatchHUDPause : MatchHUDPanel
{
    public required SceneObject ContentPanel;
    public required Button ResumeButton, ExitButton;
    public required Toggle Low, Medium, High, VisualAssistOn, VisualAssistOff, SoundOn, SoundOff;

    /// <summary>Says why, when the player did not ask for the pause.</summary>
    public required Text Reason;

    IceAiming? iceAiming;
    HumanGameControls? controls;

    public bool IsPaused { get; private set; }

    MatchHUDConfirmQuit ConfirmQuit => ((MatchHUDGame)Root).ConfirmQuit;

    public void OnResumeButton() => Match.OnResumeRequest.Raise();

    public void OnExitButton()
    {
        ContentPanel.SetActive(false);
        ConfirmQuit.SetMenuActive(true);
    }

    // Of two toggles that change together, only the one that goes on is a choice.
    public void OnLowPressed(Toggle changed) => ChooseCamera(changed, MatchPresenter.FollowType.Low);
    public void OnMediumPressed(Toggle changed) => ChooseCamera(changed, MatchPresenter.FollowType.Medium);
    public void OnHighPressed(Toggle changed) => ChooseCamera(changed, MatchPresenter.FollowType.High);

    public void OnVisualAssistOnPressed(Toggle changed)
    {
        if (changed.IsOn) SetEnableVisualAssist(true, updateToggles: false, updateSettings: true);
    }

    public void OnVisualAssistOffPressed(Toggle changed)
    {
        if (changed.IsOn) SetEnableVisualAssist(false, updateToggles: false, updateSettings: true);
    }

    public void SetCurrentCamera(MatchPresenter.FollowType type) => (type switch
    {
        MatchPresenter.FollowType.Low => Low,
        MatchPresenter.FollowType.Medium => Medium,
        MatchPresenter.FollowType.High => High,
        _ => null,
    })?.IsOn = true;

    public void SetEnableVisualAssist(bool enabled, bool updateToggles, bool updateSettings)
    {
        if (updateToggles)
        {
            VisualAssistOn.IsOn = enabled;
            VisualAssistOff.IsOn = !enabled;
        }
        if (updateSettings && UserSettingsAccessor.EnableVisualAssist != enabled)
            UserSettingsAccessor.EnableVisualAssist = enabled;
        if (iceAiming.Exists())
        {
            iceAiming.ShowPassLine = enabled;
            iceAiming.ShowShotLine = false;
        }
        if (Match.Exists() && Match.Puck.Exists()) Match.Puck.EnableHighlight = enabled;
    }

    protected override void Connect()
    {
        iceAiming = World.FindAll<IceAiming>(includeInactive: true).FirstOrDefault();
        controls = Match.Observers.OfType<HumanGameControls>().FirstOrDefault();
        SetCurrentCamera(UserSettingsAccessor.GameCamera);
        Match.Presenter.SetFollowCamera(UserSettingsAccessor.GameCamera);
        SetEnableVisualAssist(UserSettingsAccessor.EnableVisualAssist, updateToggles: true, updateSettings: false);
        (UserSettingsAccessor.SoundOn ? SoundOn : SoundOff).IsOn = true;

        Listen(Low.OnChanged, OnLowPressed);
        Listen(Medium.OnChanged, OnMediumPressed);
        Listen(High.OnChanged, OnHighPressed);
        Listen(VisualAssistOn.OnChanged, OnVisualAssistOnPressed);
        Listen(VisualAssistOff.OnChanged, OnVisualAssistOffPressed);
        Listen(SoundOn.OnChanged, _ => ChooseSound());
        Listen(ResumeButton.OnClick, OnResumeButton);
        Listen(ExitButton.OnClick, OnExitButton);
        Listen(Match.OnPauseRequest, Paused);
        Listen(Match.OnResumeRequest, Resumed);
    }

    void ChooseCamera(Toggle changed, MatchPresenter.FollowType type)
    {
        if (!changed.IsOn) return;
        if (UserSettingsAccessor.GameCamera != type) UserSettingsAccessor.GameCamera = type;
        Match.Presenter.SetFollowCamera(type);
    }

    void ChooseSound()
    {
        UserSettingsAccessor.SoundOn = SoundOn.IsOn;
        MixerController.Instance?.Muted = !SoundOn.IsOn;
    }

    void Paused()
    {
        if (IsPaused) return;
        IsPaused = true;
        Reason.Value = "";
        SetCurrentCamera(Match.Presenter.CameraFollowType);
        ContentPanel.SetActive(true);
        controls?.Owner.SetActive(false);
    }

    void Resumed()
    {
        IsPaused = false;
        ContentPanel.SetActive(false);
        controls?.Owner.SetActive(true);
    }
}
