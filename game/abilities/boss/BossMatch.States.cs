namespace ZazovaZido;

// The flow of the duel: no faceoffs, no celebrations, and a goal ends it.
public sealed partial class BossMatch
{
    const string PostMatch = StateNames.FromRoot + StatePaths.PostMatch;

    MatchStateManager Flow => Match.StateManager;

    void RewriteStates()
    {
        Flow.LeaveOutFaceoffs();
        Flow.LeaveOutGoalCelebrations(next: PostMatch);
        Flow.State(StatePaths.StopPlayGoal).LeadTo(PostMatch);

        OnEnter(StatePaths.InPlay, ActivateDamageZones);
        foreach (string path in (string[])
            [StatePaths.OutOfPlay, StatePaths.StopPlayGoal, StatePaths.StopPlayNormal, StatePaths.EndPeriod])
        {
            OnEnter(path, DeactivateDamageZones);
        }

        OnEnter(StatePaths.EndPeriod, HideRewards);
        OnEnter(StatePaths.StopPlayGoal, HideRewards);
        OnEnter(StatePaths.StopPlayGoal, OnGoalScored);
        Listen(Flow.State(StatePaths.StopPlayNormal).OnExitState, ResumeWithoutFaceoff);
        Run(SetUpAfterIntro());
    }

    void OnEnter(string path, Action call) => Listen(Flow.State(path).OnEnterState, call);

    void ActivateDamageZones() => damageZoneSequence?.Owner.SetActive(true);
    void DeactivateDamageZones() => damageZoneSequence?.Owner.SetActive(false);
    void OnGoalScored() => CollectedRewards.Add(GoalReward);

    /// <summary>What was collected is paid now, and who glides over another would seem to win it.</summary>
    void HideRewards() => RewardPickups.ForEach(pickup => pickup.Owner.SetActive(false));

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
        yield return Wait.For(Explain());
    }
}
