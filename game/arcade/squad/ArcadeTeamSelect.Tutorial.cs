using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

// How a newcomer is led through taking a skater out, putting another in, and playing.
public sealed partial class ArcadeTeamSelect
{
    public TutorialCollection? Tutorials;
    public Template? TutorialArrowPrefab;
    public SceneObject? InitialTutorialArrowHolder;

    /// <summary>Knows whom a newcomer unlocks first, and so whose card the arrow points at.</summary>
    public ArcadeRewardSelect? ArcadeRewardSelect;

    BaseTutorial? _currentTutorial;
    SceneObject? _tutorialArrow;

    bool MayRemovePlayer =>
        _currentTutorial is not { } step || !step.Follows(kTeamSelectRemovePlayer) && !step.Follows(kTeamSelectAddPlayer);

    /// <summary>
    /// Who has bought tokens early may have signed somebody else, or nobody yet. The step's light must never lie on a card that
    /// can't be picked, since nothing else can be pressed under it.
    /// </summary>
    public SceneObject? TutorialCard =>
        (FindPickable(character => ArcadeRewardSelect?.TutorialPlayerUnlockIDs.Contains(character.PlayerId) == true)
        ?? FindPickable(static character => !Collection.HasUsedPlayerInSquad(character.PlayerId))
        ?? FindPickable(static _ => true))?.Owner;

    ArcadeRosterCharacter? FindPickable(Predicate<HockeyPlayerData> isMeant) => _aRCharacters.Find(entry =>
        entry.Owner.ActiveSelf && _filteredPlayerList[entry.ListIndex] is var character
        && !PlayerCollectionController.IsLocked(character) && isMeant(character));

    bool AwaitsEvent(string tutorialEvent) => _currentTutorial?.UnlessEvent is [var first, ..] && first == tutorialEvent;

    /// <summary>True if the running step was waiting for this, and is now done.</summary>
    bool Completes(string tutorialEvent)
    {
        if (!AwaitsEvent(tutorialEvent)) return false;
        _currentTutorial!.ObjectsToShow.FirstOrDefault()?.SetActive(false);
        FranchiseTeamManager.Instance!.GetFranchise().Tutorials.AddEvent(tutorialEvent);
        return true;
    }

    void RunTutorials()
    {
        if (Tutorials is null || !kFrontEndTutorialActive) return;
        _currentTutorial = Tutorials.RunStepsAfter(_currentTutorial);
        if (AwaitsEvent(kTeamSelectRemovePlayer) && !_tutorialArrow.Exists())
            _tutorialArrow = TutorialArrowPrefab?.Copy(InitialTutorialArrowHolder);
    }

    void NotePlayerRemoved()
    {
        if (!Completes(kTeamSelectRemovePlayer)) return;
        Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_RemovePlayer);
        if (TutorialCard is { } card) _tutorialArrow?.SetParent(card);
    }

    void NotePlayerAdded()
    {
        if (!Completes(kTeamSelectAddPlayer)) return;
        FranchiseTeamManager.Instance!.GetFranchise().Save();
        Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_AddPlayer);
        _tutorialArrow?.DestroyNow();
    }

    bool NotePlayPressed()
    {
        if (!Completes(kTeamSelectPlay)) return false;
        FranchiseTeamManager.Instance!.GetFranchise().Save();
        return true;
    }
}
