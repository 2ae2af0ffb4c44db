namespace ZazovaZido;

/// <summary>Turns a match into a newcomer's lessons: no faceoffs, no rules, no clock, and one thing to learn at a time.</summary>
public sealed partial class TutorialMatch : TutorialBase
{
    public const string FadeOutTrigger = "FadeOut";
    public const int kWeakenedGoalieHP = 80, kBoostedUserGoalieHP = 32000, kWeakenedOutfieldHP = 30;
    public const float kVeryLongRegenTime = 100000, kGoalieEnergy = 50;

    const string ResultsState = "TutorialMatchResults", ResultsPath = $"{StatePaths.PostMatch}.{ResultsState}";
    const float ResultsSeconds = 5;

    /// <summary>The marks on the ice: the attacking zone, whose animator fades it, and the way there.</summary>
    public required SceneObject ZoneHighlight, ArrowHighlight;

    readonly SequenceQueue _tutorialPeriodsQueue, _tutorialActionsQueue;
    TimeProfile? _oldTimeProfile;
    bool _matchPaused, _finished;

    public TutorialMatch()
    {
        _tutorialPeriodsQueue = new(this);
        _tutorialActionsQueue = new(this);
    }

    HumanGameControls Controls => _humanGameControls!;
    MatchStateManager Flow => Match.StateManager;
    TimeKeeping Clock => Flow.timeKeeping;
    Team Ours => Match.HumanTeam!;
    Team Theirs => Match.AITeam;
    Player TheirGoalie => Theirs.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
    bool WeHaveThePuck => Match.PossessionPlayer?.team == Ours;

    public void EnqueuePeriodSequence(IEnumerator<Wait> sequence) => _tutorialPeriodsQueue.Add([sequence]);
    public void EnqueuePeriodSequences(params IEnumerable<IEnumerator<Wait>> sequences) => _tutorialPeriodsQueue.Add(sequences);
    public void EnqueueActionSequence(IEnumerator<Wait> sequence) => _tutorialActionsQueue.Add([sequence]);
    public void EnqueueActionSequences(params IEnumerable<IEnumerator<Wait>> sequences) => _tutorialActionsQueue.Add(sequences);

    protected override void Started()
    {
        base.Started();
        var postMatch = (MatchStateSubStateMachine)Flow.State(StatePaths.PostMatch);
        postMatch[ResultsState] = new MatchStateTimeout
        {
            TimeoutDuration = ResultsSeconds, SkipTargetStateName = StateNames.EndMatch, ExitStateName = StateNames.EndMatch,
        };
        postMatch.EntrySubStateName = ResultsState;

        Controls.AddMenuFlowState(ResultsPath);
        Controls.GameControls.FadeOutDelay = float.PositiveInfinity;
        Controls.GameControls.SetFadeOutSettings();
        Listen(Match.OnPauseRequest, () => _matchPaused = true);
        Listen(Match.OnResumeRequest, () => _matchPaused = false);
        EnqueuePeriodSequences(PreparePeriod(), Finish());
    }

    /// <summary>Who leaves early is not sent back here.</summary>
    protected override void Destroyed() =>
        FranchiseTeamManager.Instance?.GetFranchise().NoteTutorialEvent(TutorialConstants.kMatchPlayed);

    IEnumerator<Wait> PreparePeriod()
    {
        Flow.LeaveOutFaceoffs();
        Flow.LeaveOutGoalCelebrations(next: StateNames.Exit);
        ((MatchStateComposite)Flow.State(StatePaths.StopPlayGoal)).AddCompositeStates(new MatchStateClearMessages());
        Flow.PartOf<MatchStateCelebration>(StatePaths.EndPeriod).ForceShowPostMatch = true;
        Controls.DisableSpecialAbility = true;

        // Team-mates would take the camera, and the opponent whom the newcomer is to check.
        Ours.teamDifficultySettings.canSpecialAbility = false;
        yield return UntilLeft(StatePaths.Intro);

        Match.Presenter.CurrentFollowCamera.ForceReset();
        ResetPlayersForStageOne();
        Match.Rulebook = Match.Rulebook.WithoutCalls with { canTieMatchInRegulation = true, canTieMatchInOvertime = true };
        _oldTimeProfile = Clock.timeProfile;
        UseTimeProfile(new(_oldTimeProfile?.Name ?? "", float.PositiveInfinity, float.PositiveInfinity));
        ((MatchStateTimeout)Flow.State(StatePaths.Interval)).TimeoutDuration = 0;
        PlaceAtEveryRestart(ResetPlayersForStageOne);
        EnqueueActionSequences(
            MovementTutorial(), PassingTutorial(), MoveUpTutorial(), ShootingTutorial(), ChargeShotTutorial(),
            SpecialAbilityTutorialCharging(), SpecialAbilityTutorial(),
            SetupStageTwo(), PokeCheckTutorial(), BodyCheckTutorial());
    }

    void UseTimeProfile(TimeProfile? profile)
    {
        Clock.timeProfile = profile;
        Clock.UpdateRealtimeMultiplier();
    }

    IEnumerator<Wait> Finish()
    {
        const float LastWait = 0.1f;
        yield return Wait.Until(() => _finished);
        Match.OnTutorialComplete.Raise();
        GiveEnergy(TheirGoalie, kGoalieEnergy);
        UseTimeProfile(_oldTimeProfile);
        PlaceAtEveryRestart(null);
        Clock.remainingTime = 0;
        _tutorialActionsQueue.Stop();
        yield return UntilEntered(ResultsPath);

        TriggerEvent(LessonPrompts.MatchComplete);
        Metrics.LogUsageGoal(Metrics.UsageGoal.TutorialMatchComplete);
        yield return Wait.Seconds(LastWait);
    }
}
