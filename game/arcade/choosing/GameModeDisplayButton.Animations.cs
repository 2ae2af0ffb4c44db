namespace ZazovaZido;

// How the button shows a trophy that was won, a promotion, and its lock opening.
public sealed partial class GameModeDisplayButton
{
    public const string TierUpState = "ArcadeTierUp", TierDownState = "ArcadeTierDown";

    const float SecondsBeforeTrophy = 0.5f, SecondsToScroll = 0.7f;

    public required Animator TierUpDownAnimator;

    /// <summary>Says in that animation what has been reached.</summary>
    public required Text TierUpText;

    bool isShowingProgress;

    IEnumerator<Wait> AnimateProgress(int trophyIndex)
    {
        SetShowingProgress(true);
        if (_trophies.ElementAtOrDefault(trophyIndex) is { } trophy)
        {
            trophy.SetWon(false);
            yield return Wait.Seconds(SecondsBeforeTrophy);
            trophy.SetTrophyChange(trophyUp: true);
            yield return Wait.Until(() => trophy.AnimationComplete);
        }

        bool promoted = Mode.Data.TierChange;
        Mode.Data.ProgressChange = 0;
        Mode.Data.TierChange = false;
        Mode.Save();
        if (promoted) DestroyTrophies();
        DecideDisplay(lockAnimation: false);
        if (promoted)
        {
            OnTierChange.Raise(this);
            yield return Wait.For(PlayTierAnimation(TierUpState, Mode.DescribeTier(Mode.Data.Tier)));
        }
        SetShowingProgress(false);
    }

    IEnumerator<Wait> AnimateLock(bool locked)
    {
        TakesPresses = false;
        if (!locked)
        {
            Screen.FocusOnGameModeAnimated(this, SecondsToScroll);
            yield return Wait.Seconds(SecondsToScroll);
        }
        ShowLock(locked);
        yield return Wait.For(locked
            ? PlayTierAnimation(TierDownState, caption: "")
            : PlayTierAnimation(TierUpState, Localisation.Get("ArcadeModeSelect/Unlocked")));
    }

    IEnumerator<Wait> PlayTierAnimation(string state, string caption)
    {
        TierUpText.Value = caption;
        TierUpDownAnimator.Owner.SetActive(true);
        TierUpDownAnimator.Play(state);
        yield return Wait.Until(() => TierUpDownAnimator.IsFinished);
        TierUpDownAnimator.Owner.SetActive(false);
    }

    void SetShowingProgress(bool showing)
    {
        isShowingProgress = showing;
        Screen.MenuNavigation.MenuCanvasGraphicRaycaster = !showing;
    }

    void StopAnimations()
    {
        StopRoutines();
        TierUpDownAnimator.Owner.SetActive(false);
        if (isShowingProgress) SetShowingProgress(false);
    }
}
