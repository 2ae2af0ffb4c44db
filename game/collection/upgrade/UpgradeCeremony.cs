namespace ZazovaZido;

/// <summary>The lights go down, the turntable spins up, and at its fastest a character gets what was bought for him.</summary>
public sealed class UpgradeCeremony : Component
{
    /// <summary>What has come of it; each but the first has a term of its name.</summary>
    public enum Outcome { Nothing, Unlocked, LevelUp, PowerUp }

    /// <summary>
    /// The menus answer again once nothing has been pressed for so long, or soon after the end. Whoever taps to hurry the
    /// ceremony would else buy more.
    /// </summary>
    const float CalmSeconds = 1, MostSecondsForCalm = 2;

    public required MenuNavigation Navigation;
    public required AutoCarousel Turntable;
    public required SceneObject UpgradeParticles;
    public required Image Background;
    public required AudioSource UnlockSound;

    /// <summary>Is shown from the purchase on, with the outcome in words.</summary>
    public required SceneObject Fanfare;
    public required Text OutcomeText;

    /// <summary>The page on which it takes place.</summary>
    public FocusScope? Page;

    public float UpgradeSpinUpTime = 3, UpgradeMaxSpinSpeed = 2000, UpgradeMaxSpinHoldTime = 0.1f, UpgradeSpinDownTime = 3;
    public Color BackgroundUpgradeFadeColor = Color.Black;
    public float BackgroundUpgradeFadeDuration = 0.5f;

    public bool IsRunning { get; private set; }

    /// <summary>It is over, but the player has not stopped tapping since, and means no purchase by it.</summary>
    public bool IsTappedThrough { get; private set; }

    static bool IsCalm => Time.RealNow > UiInput.Current.PressedAt + CalmSeconds;

    /// <summary>The menus take no input meanwhile.</summary>
    public IEnumerator<Wait> Perform(MenuPlayer player, Func<Outcome> purchase)
    {
        IsRunning = true;

        // A menu that is still fading in would give the input back.
        if (Navigation.IsChangingMenu || !ActiveAndEnabled) yield return Wait.Until(() => !Navigation.IsChangingMenu);
        Navigation.MenuCanvasGraphicRaycaster = false;
        player.UpgradeGlow?.SetActive(true);
        UpgradeParticles.SetActive(true);
        Turntable.DoSpinEffect(UpgradeSpinUpTime, UpgradeMaxSpinSpeed, UpgradeMaxSpinHoldTime, UpgradeSpinDownTime, 0);
        var usualColour = Background.Color;
        Run(FadeBackground(BackgroundUpgradeFadeColor));
        UnlockSound.Play();

        yield return Wait.Seconds(UpgradeSpinUpTime);
        Announce(purchase);

        yield return Wait.Seconds(UpgradeSpinDownTime - BackgroundUpgradeFadeDuration);
        Run(FadeBackground(usualColour));
        player.DoUpgrade();

        yield return Wait.Until(() => !Turntable.Enabled);
        float latest = Time.RealNow + MostSecondsForCalm;
        yield return Wait.Until(() => IsCalm || Time.RealNow > latest);
        End();
        if (!IsCalm) Run(AwaitCalm());
    }

    protected override void WhenDisabled()
    {
        if (IsRunning) End();
        IsTappedThrough = false;
    }

    IEnumerator<Wait> AwaitCalm()
    {
        IsTappedThrough = true;
        yield return Wait.Until(() => IsCalm);
        Page?.SelectWayOut();
        IsTappedThrough = false;
    }

    void Announce(Func<Outcome> purchase)
    {
        try
        {
            var outcome = purchase();
            if (outcome == Outcome.Nothing) return;
            OutcomeText.Value = Localisation.Get($"ArcadePlayerUpgrade/{outcome}");
            Fanfare.SetActive(true);
        }
        catch (Exception fault) when (Log.Survives(fault, this)) { }
    }

    void End()
    {
        IsRunning = false;
        UpgradeParticles.SetActive(false);
        Fanfare.SetActive(false);
        Navigation.MenuCanvasGraphicRaycaster = true;
    }

    IEnumerator<Wait> FadeBackground(Color to)
    {
        var from = Background.Color;
        for (float seconds = 0; seconds < BackgroundUpgradeFadeDuration; seconds += Time.Delta)
        {
            Background.Color = Color.Lerp(from, to, seconds / BackgroundUpgradeFadeDuration);
            yield return Wait.NextFrame;
        }
        Background.Color = to;
    }
}
