namespace ZazovaZido;

// The flow of the duel: no faceoffs, no celebrations, and a goal ends it.
public sealed partial class BossMatch
{
    const float StoppageSeconds = 1;

    MatchStateMachine Flow => Match.StateManager.StateMachine;

    void RewriteStates()
    {
        Flow.GetState<MatchStateSubStateMachine>(StatePaths.Period)!.EntrySubStateName = StateNames.InPlay;
        Flow.GetState<MatchStateIntro>(StatePaths.Intro)!.TransitionAtEnd = true;
        OnEnter(StatePaths.InPlay, ActivateDamageZones);
        OnEnter(StatePaths.InPlay, () => Run(TriggerTutorial()));
        foreach (string path in (string[])
            [StatePaths.OutOfPlay, StatePaths.StopPlayGoal, StatePaths.StopPlayNormal, StatePaths.EndPeriod])
        {
            OnEnter(path, DeactivateDamageZones);
        }

        OnEnter(StatePaths.PostMatch, HideRewardCards);
        RewriteGoal();
        RewriteStoppage();
        TimeoutOf(StatePaths.EndPeriod).ExitStateName = StateNames.Exit;
        Run(SetUpAfterIntro());
    }

    void RewriteGoal()
    {
        const string PostMatch = StateNames.FromRoot + StatePaths.PostMatch;
        var goal = Flow.GetState<MatchStateComposite>(StatePaths.StopPlayGoal)!;
        Listen(goal.OnEnterState, OnGoalScored);
        LeadTo(goal, PostMatch);

        var timeout = TimeoutOf(StatePaths.StopPlayGoal);
        timeout.TransitionOnTimeout = true;
        LeadTo(timeout, PostMatch);

        var score = goal.GetCompositeState<MatchStateGoalScore>()!;
        score.DisableStadiumLights = true;
        score.DisableTimelineCelebrations = true;
        score.DisableModifyingExitState = true;
    }

    void RewriteStoppage()
    {
        var timeout = TimeoutOf(StatePaths.StopPlayNormal);
        timeout.TransitionOnTimeout = true;
        timeout.TimeoutDuration = StoppageSeconds;
        LeadTo(timeout, StateNames.Exit);
        Listen(Match.StateManager.State(StatePaths.StopPlayNormal).OnExitState, ResumeWithoutFaceoff);
    }

    static void LeadTo(MatchStateBase state, string next)
    {
        state.SkipTargetStateName = next;
        state.ExitStateName = next;
    }

    MatchStateTimeout TimeoutOf(string path) => Flow.GetState<MatchStateComposite>(path)!.GetCompositeState<MatchStateTimeout>()!;

    void OnEnter(string path, Action call) => Listen(Match.StateManager.State(path).OnEnterState, call);

    void ActivateDamageZones() => damageZoneSequence?.Owner.SetActive(true);
    void DeactivateDamageZones() => damageZoneSequence?.Owner.SetActive(false);
    void OnGoalScored() => CollectedRewards.Add(GoalReward);

    /// <summary>They would shine through the result as if they had been won.</summary>
    void HideRewardCards() => RewardPickups.ForEach(pickup => pickup.RewardCard.Owner.SetActive(false));

    /// <summary>No faceoff fetches a puck back from the stands or the roof of the net: the next comes from a heap.</summary>
    void ResumeWithoutFaceoff()
    {
        HidePuck();
        Player?.stateManager.SetOpposingTeamPossession(true);
        Goalie?.stateManager.SetOpposingTeamPossession(true);
    }

    IEnumerator<Wait> SetUpAfterIntro()
    {
        yield return Wait.For(new WaitForMatchState(Match, StatePaths.Intro, WaitForMatchState.Trigger.Exit));
        Match.Presenter.CurrentFollowCamera.ForceReset();
        Match.Puck.ResetPuck(Vector3.Zero);
        ResetPlayers(inPlay: true);
    }
}
