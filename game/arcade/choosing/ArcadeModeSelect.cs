namespace ZazovaZido;

/// <summary>The screen on which a game mode is chosen, from a row of buttons that scrolls.</summary>
public sealed class ArcadeModeSelect : Component
{
    public required GameModeController GameModeController;
    public required MenuNavigation MenuNavigation;
    public required Template TrophyPrefab;
    public required ScrollView GameModeScroll;

    BaseTutorial? tutorial;
    Routine? scrolling;

    public GameModeDisplayButton[] Buttons => field ??= [.. Owner.AllBelow<GameModeDisplayButton>(includeInactive: true)];

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <summary>When all characters that fit are in the squad there is none to choose, and the map comes at once.</summary>
    public void ModeSelected(int modeIndex)
    {
        if (tutorial is not null)
        {
            FranchiseTeamManager.Instance!.GetFranchise().NoteTutorialEvent(TutorialConstants.kGameModeViewed);
            Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_SelectGameMode);
        }
        GameModeController.SetActiveGameMode(modeIndex);
        Collection.SetupTeamDataForGameModeSquad(GameModeController.ActiveGameMode);
        GameModeController.ActiveGameMode.GenerateProgressionTree();
        bool squadIsSettled = GameModeController.ActiveGameMode.HasFullSquad
            && Collection.ActiveGameModeCompatiblePlayerCount == GameMode.SkatersInASquad;
        MenuNavigation.NavigateForward(
            squadIsSettled ? GameModeController.NewOpponentSelectMenu : GameModeController.TeamSelectMenu);
    }

    public Vector2 GetFocusPosition(GameModeDisplayButton button) => GameModeScroll.PositionThatCentres(button.Owner.Rect);

    public void FocusOnGameMode(GameModeDisplayButton button)
    {
        GameModeScroll.Content.Position = GetFocusPosition(button);
        button.Button.Select();
    }

    public void FocusOnGameModeAnimated(GameModeDisplayButton button, float seconds)
    {
        scrolling?.Stop();
        scrolling = Run(ScrollTo(button, seconds));
    }

    public static void RefreshDependentGameModes(GameModeDisplayButton[] displayButtons, GameModeDisplayButton ignoreButton)
    {
        foreach (var button in displayButtons.Where(button => button != ignoreButton)) button.Refresh(lockAnimation: true);
    }

    protected override void Created()
    {
        Collection.SetupTeamDataForGameModeSquad(GameModeController.ActiveGameMode);
        foreach (var button in Buttons) Listen(button.OnTierChange, promoted => RefreshDependentGameModes(Buttons, promoted));
        var step = TutorialConstants.kFrontEndTutorialActive ? Owner.Get<BaseTutorial>() : null;
        if (step is null || !step.ConditionsMet()) return;
        tutorial = step;
        step.RunAction();
    }

    protected override void WhenEnabled()
    {
        GameModeScroll.Horizontal = Owner.Below<UITutorialHighlighter>() is null;
        FocusOnGameMode(Array.Find(Buttons, button => button.Mode.Data.ProgressChange != 0)
            ?? Array.Find(Buttons, button => button.Mode == GameModeController.ActiveGameMode)!);
    }

    protected override void Step()
    {
        if (!UITutorialHighlighter.IsAnyOn && MenuNavigation.TakeBackKey(Owner)) MenuNavigation.NavigateBack();
    }

    IEnumerator<Wait> ScrollTo(GameModeDisplayButton button, float seconds)
    {
        // The screen may have been shown in this very frame, and have yet to find its first place.
        yield return Wait.NextFrame;
        button.Button.Select();
        yield return Wait.For(GameModeScroll.FocusOnPositionAnimated(GetFocusPosition(button), seconds));
    }
}
