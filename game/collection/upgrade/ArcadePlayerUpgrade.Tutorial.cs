using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

// What the screen does for a newcomer's first unlock and first upgrade, if it carries tutorial steps.
public sealed partial class ArcadePlayerUpgrade
{
    public Template? TutorialArrowPrefab;
    public SceneObject? TutorialArrowHolder;

    List<UITutorialHighlighter> _highlighters = [];
    BaseTutorial? _baseTutorial;
    SceneObject? _tutorialArrow;

    bool IsHighlighting => _highlighters.Exists(static highlighter => highlighter.Owner.ActiveInHierarchy);

    /// <summary>Leads on to the modes; during the first steps, with the next match already chosen.</summary>
    public void OnCharacterUnlockedContinuePressed()
    {
        if (_playerData is null) return;
        if (kFrontEndTutorialActive && UserStatsAccessor.MatchesWon <= 1 && Collection.ActiveGameMode is { } mode)
        {
            mode.ChooseLadderOpponent(UserStatsAccessor.MatchesWon == 1 ? mode.Data.TierProgression[1] : 0);
            mode.Save();
        }
        Navigation.NavigateForward(GameModeController.ArcadeModeSelectMenu);
    }

    static void Note(string tutorialEvent)
    {
        if (FranchiseTeamManager.Instance?.GetFranchise() is not { } club) return;
        if (club.Tutorials.AddEvent(tutorialEvent)) club.Save();
    }

    void RefreshTutorials()
    {
        _baseTutorial = null;
        foreach (var step in Owner.AllBelow<BaseTutorial>().Where(step => kFrontEndTutorialActive && step.ConditionsMet()))
        {
            step.RunAction();
            _baseTutorial = step;
        }
    }

    /// <summary>False if the running step is broken; that is reported.</summary>
    bool NoteUpgradePressed()
    {
        if (_baseTutorial is not { } step) return true;
        string? fault = FranchiseTeamManager.Instance is null ? "OnUpgradePressed franchise is null"
            : step.IfEvent is [] ? "OnUpgradePressed _baseTutorial.IfEvent.Length == 0"
            : null;
        if (fault is not null)
        {
            Metrics.GenericException(fault);
            return false;
        }
        if (step.Follows(kCharacterUnlockedViewed))
        {
            Note(kCharacterUnlockedPressed);
            Collection.SetUnlockedPlayerSeen(Collection.SelectedPlayerID);
            Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_UnlockPlayer);
        }
        else if (step.Follows(kForceUpgrade))
        {
            Note(kCharacterUnlockedViewed2Pressed);
            Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_UpgradePlayer);
        }
        step.ObjectsToShow.FirstOrDefault()?.SetActive(false);
        return true;
    }

    void NoteCeremonyOver()
    {
        RefreshTutorials();
        Note(kCharacterUnlockedPressed);
        if (_baseTutorial?.Follows(kCharacterUnlockedViewed2Pressed) == true)
            _tutorialArrow ??= TutorialArrowPrefab?.Copy(TutorialArrowHolder);
    }

    void EndTutorial()
    {
        if (_baseTutorial?.Follows(kCharacterUnlockedViewed2Pressed) == true)
        {
            _baseTutorial.ReverseUIActions();
            Note(kCharacterUnlockedViewed2);
        }
        _tutorialArrow?.DestroyNow();
        _tutorialArrow = null;
    }
}
