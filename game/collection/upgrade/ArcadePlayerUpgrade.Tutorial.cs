using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

// What the screen does for a newcomer's first unlock and first upgrade.
public sealed partial class ArcadePlayerUpgrade
{
    public Template? TutorialArrowPrefab;
    public SceneObject? TutorialArrowHolder;

    BaseTutorial? _baseTutorial;
    SceneObject? _tutorialArrow;

    /// <summary>Leads on to the modes; during the first steps, with the next match already chosen.</summary>
    public void OnCharacterUnlockedContinuePressed()
    {
        if (_playerData is null) return;
        if (kFrontEndTutorialActive) Collection.ActiveGameMode?.ChooseNewcomersOpponent();
        Navigation.NavigateForward(GameModeController.ArcadeModeSelectMenu);
    }

    static void Note(string tutorialEvent) => FranchiseTeamManager.Instance?.GetFranchise().NoteTutorialEvent(tutorialEvent);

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
        step.ObjectsToShow.FirstOrDefault()?.SetActive(false);
        return true;
    }

    /// <summary>Waits for the purchase, so that a game that ends before it comes back to the same step.</summary>
    void CompleteStep()
    {
        if (_baseTutorial is not { } step) return;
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
    }

    /// <summary>They speak of what was bought. Who can't pay yet is free, and comes back when he has the cash.</summary>
    void LeaveOutFurtherSteps()
    {
        if (_baseTutorial is null) return;
        _baseTutorial = null;
        Note(kForceUpgrade);
        Note(kCharacterUnlockedViewed2);
    }

    /// <summary>Only a signing leads a newcomer on to his squad: an upgrade that he buys early brings nobody new.</summary>
    void NoteCeremonyOver(bool joined)
    {
        RefreshTutorials();
        if (joined) Note(kCharacterUnlockedPressed);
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
