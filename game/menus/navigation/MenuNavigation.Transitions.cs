/*
 * Carries out a menu change as a coroutine that fades the old menu out, swaps the scenery, pauses
 * and fades the new one in. Navigation steps enter through InTurn, which runs them at once or
 * queues them while a change is under way. Change wraps each transition in WithoutInput, which
 * keeps input off until the end and then works through the queue. A queued step also hurries the
 * running transition, since IsHurried is read anew at each fade step.
 */
namespace ZazovaZido;

// The change from one menu to the next, and of what stands behind and beside them.
public sealed partial class MenuNavigation
{
    /// <summary>Steps that were asked for during a change. That one then ends without its fades.</summary>
    readonly Queue<Action> waiting = [];
    /// <summary>
    /// Still active while it fades, but LastActive passes it over, so GetCurrentMenu doesn't return
    /// it.
    /// </summary>
    SceneObject? leavingMenu;

    public bool IsChangingMenu { get; private set; }

    bool IsHurried => waiting.Count > 0;
    /// <summary>
    /// At a multiplier of 2 and frames of 0.02 s, alpha moves 0.04 a frame, or 25 frames for a
    /// whole fade. A step of 1 covers the range in one go.
    /// </summary>
    float FadeStep => IsHurried ? 1 : Time.Delta * FadeTimeMultiplier;

    void InTurn(Action step)
    {
        if (IsChangingMenu) waiting.Enqueue(step);
        else step();
    }

    void FadeTo(SceneObject? nextMenu) => Change(TransitionFadeFromTo(GetCurrentMenu(), nextMenu));

    void Change(IEnumerator<Wait> transition) => Run(WithoutInput(transition));

    IEnumerator<Wait> WithoutInput(IEnumerator<Wait> transition)
    {
        IsChangingMenu = true;
        UiInput.Current.Enabled = false;
        currentMenuName = "";
        yield return Wait.For(transition);
        // Must come before the loop: InTurn would put the steps back in the queue while
        // IsChangingMenu is set. The loop stops once a step sets it again, and the rest wait for
        // that change.
        EndChange();
        while (!IsChangingMenu && waiting.TryDequeue(out var step)) step();
    }

    /// <summary>
    /// WhenDisabled calls this too, so that a change cut short doesn't leave input off.
    /// </summary>
    void EndChange()
    {
        IsChangingMenu = false;
        UiInput.Current.Enabled = true;
    }

    IEnumerator<Wait> TransitionFadeFromTo(SceneObject? originMenu, SceneObject? nextMenu)
    {
        leavingMenu = originMenu;
        if (originMenu?.Get<CanvasGroup>() is { } group)
        {
            while (group.Alpha > 0)
            {
                group.Alpha = MathF.Max(group.Alpha - FadeStep, 0);
                SetAlphaOfOriginMenu(originMenu, nextMenu, group.Alpha);
                yield return Wait.NextFrame;
            }
        }
        // A menu without a CanvasGroup skips the loop and vanishes here at once.
        originMenu?.SetActive(false);
        leavingMenu = null;

        if (IsTeamSelect(nextMenu)) BlackBackgroundCanvas?.Alpha = 1;
        else if (IsTeamSelect(originMenu)) BlackBackgroundCanvas?.Alpha = 0;
        SwitchPitch(originMenu, nextMenu);

        for (float pause = FadePauseDuration; pause > 0 && !IsHurried; pause -= Time.Delta) yield return Wait.NextFrame;
        if (nextMenu is not null) yield return Wait.For(FadeIn(originMenu, nextMenu));
    }

    IEnumerator<Wait> TransitionNoFadeOut(SceneObject originMenu, SceneObject nextMenu)
    {
        if (originMenu.Get<CanvasGroup>() is { } group)
        {
            group.Alpha = 0;
            SetAlphaOfOriginMenu(originMenu, nextMenu, 0);
        }
        originMenu.SetActive(false);
        SwitchPitch(originMenu, nextMenu);
        yield return Wait.NextFrame;
        yield return Wait.For(FadeIn(originMenu, nextMenu));
    }

    IEnumerator<Wait> FadeIn(SceneObject? originMenu, SceneObject nextMenu)
    {
        var group = nextMenu.Get<CanvasGroup>();
        if (group is not null)
        {
            // Set before the menu is activated, or it could show at full strength for a frame.
            group.Alpha = 0;
            SetAlphaOfNextMenu(originMenu, nextMenu, 0);
        }
        nextMenu.SetActive(true);
        // Raised before the fade, when GetCurrentMenuName still gives an empty name.
        MenuShownEvent.Raise();
        while (group is { Alpha: < 1 })
        {
            group.Alpha = MathF.Min(group.Alpha + FadeStep, 1);
            SetAlphaOfNextMenu(originMenu, nextMenu, group.Alpha);
            // When hurried, the step of 1 ends the loop in this same frame.
            if (!IsHurried) yield return Wait.NextFrame;
        }
        currentMenuName = nextMenu.Name;
    }

    void ShowAtOnce(SceneObject menu)
    {
        menu.Get<CanvasGroup>()?.Alpha = 1;
        // SetAlphaOfNextMenu touches this canvas only when a team select menu is left, and here
        // there is no origin.
        if (IsTeamSelect(menu)) MenuBackgroundCanvas?.Alpha = 0;
        SwitchPitch(originMenu: null, menu);
        SetAlphaOfNextMenu(originMenu: null, menu, 1);
        currentMenuName = menu.Name;
        menu.SetActive(true);
        MenuShownEvent.Raise();
    }

    /// <summary>
    /// Between two team select menus the pitch stays on; between two others it is left alone.
    /// </summary>
    void SwitchPitch(SceneObject? originMenu, SceneObject? nextMenu)
    {
        if (IsTeamSelect(nextMenu)) TeamSelectPitch?.SetActive(true);
        else if (IsTeamSelect(originMenu)) TeamSelectPitch?.SetActive(false);
    }

    /// <summary>
    /// On the way to team select at alpha 0.25, the menu background has 0.25; on the way out of it,
    /// the black one has 0.75.
    /// </summary>
    void SetAlphaOfOriginMenu(SceneObject originMenu, SceneObject? nextMenu, float alpha)
    {
        if (IsMenuLogoVisible(originMenu.Name)) LogoCanvas?.Alpha = alpha;
        if (IsTeamSelect(nextMenu)) MenuBackgroundCanvas?.Alpha = alpha;
        else if (IsTeamSelect(originMenu)) BlackBackgroundCanvas?.Alpha = 1 - alpha;
        if (!IsTeamSelect(originMenu)) FadeCreatePlayerCanvas(alpha);
    }

    void SetAlphaOfNextMenu(SceneObject? originMenu, SceneObject nextMenu, float alpha)
    {
        if (IsMenuLogoVisible(nextMenu.Name)) LogoCanvas?.Alpha = alpha;
        if (IsTeamSelect(nextMenu)) BlackBackgroundCanvas?.Alpha = 1 - alpha;
        else if (IsTeamSelect(originMenu)) MenuBackgroundCanvas?.Alpha = alpha;
        if (!IsTeamSelect(nextMenu)) FadeCreatePlayerCanvas(alpha);
    }

    void FadeCreatePlayerCanvas(float alpha)
    {
        CreatePlayerCanvas?.Alpha = alpha;
        // Fully faded, it is switched off as well, and any alpha above 0 brings it back.
        CreatePlayerCanvas?.Owner.SetActive(alpha > 0);
    }

    bool IsTeamSelect(SceneObject? menu) => IsMenuTeamSelect(menu?.Name);
}
