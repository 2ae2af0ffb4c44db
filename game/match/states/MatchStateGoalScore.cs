namespace ZazovaZido;

/// <summary>The first moments after a goal: the red light, joy and dejection, and the choice of what is shown next.</summary>
public sealed class MatchStateGoalScore : MatchStateBase
{
    const float kPostGoalStateEnterReplayRecordingDuration = 1.4f;

    public ScoredGoalInfo GoalInfo = null!;
    public bool DisableStadiumLights, DisableTimelineCelebrations, DisableModifyingExitState;

    Routine? recordingTheAftermath;

    /// <summary>Who is cheered: the scorer, or for an own goal the opponent nearest to the puck.</summary>
    public Player? Hero { get; private set; }

    public float RecordedAt { get; private set; }

    /// <summary>Only a goal that makes or keeps it a close game earns the long celebration.</summary>
    public bool ShowPostGoalTimeline => !DisableTimelineCelebrations && Clock.InRegulation
        && GoalInfo is { ScoringPlayer.team: var team, OwnGoal: false } && team.score - team.OpposingTeam.score is >= 0 and <= 2;

    public static void SetupForPostGoalSequence(ScoredGoalInfo goal)
    {
        goal.Goal.TurnOnRedLight(true);
        RinkLayers.PlayersHitPlayers(false);
    }

    public static void SetupForNormalPlaySequence(Match match, ScoredGoalInfo? goal)
    {
        RinkLayers.PlayersHitPlayers(true);
        foreach (var player in match.StateManager.ActiveRinkPlayers)
        {
            Staging.Relax(player.stateManager);
            var teamAI = player.team.teamAI;
            if (player.IsGoalieOrExtra)
                player.movementAI.WarpToTarget(teamAI.GetBlendedFormationPosition(player.linePosition, true, false),
                    teamAI.TeamHeading);
            else player.PutInOwnHalf();
        }
        goal?.Goal.PutOutGoalLights();
    }

    public void SetTimeoutExitStateName(string name) =>
        RootStateMachine.GetState<MatchStateComposite>(StatePaths.StopPlayGoal)!
            .GetCompositeState<MatchStateTimeout>()!.ExitStateName = name;

    public override void OnEnter()
    {
        base.OnEnter();
        RecordedAt = RecordingClock.Now;
        if (!DisableModifyingExitState)
            SetTimeoutExitStateName(
                ShowPostGoalTimeline ? StateNames.PostGoalTimelineCelebration
                : Match.Generator.ReplayEnabled ? StateNames.Replay : StateNames.PrepareFaceoff);
        GoalInfo.Goal.PlayGoalScoredParticles();
        if (!DisableStadiumLights) Stadium.stadiumLightManager?.PlayIntroLights();
        SetupForPostGoalSequence(GoalInfo);
        StateManager.SetNextFaceoffLocation(RinkConstants.RinkFaceoffLocation.Center);
        recordingTheAftermath = StateManager.Run(StopRecordingSoon());
        Celebrate();
    }

    public override void OnExit()
    {
        base.OnExit();
        recordingTheAftermath?.Stop();
        StopRecording();
        if (!ShowPostGoalTimeline) SetupForNormalPlaySequence(Match, GoalInfo);
    }

    void Celebrate()
    {
        Hero = GoalInfo.OwnGoal ? GoalInfo.ScoringPlayer!.team.OpposingTeam.teamAI.NearestPlayerToPuck : GoalInfo.ScoringPlayer;
        if (Hero is null) return;
        GoalInfo.Goal.TurnOnSpotlights(playerOn: true, Hero.Owner);
        Hero.stateManager.StartCelebrate();
        Hero.GatherTeamMates();
        foreach (var beaten in Match.FindTeam(GoalInfo.Goal, false).ActiveRinkPlayers)
            if (!beaten.IsDown) beaten.stateManager.StartDeject();
    }

    IEnumerator<Wait> StopRecordingSoon()
    {
        yield return Wait.Seconds(kPostGoalStateEnterReplayRecordingDuration);
        StopRecording();
    }

    void StopRecording() => Match.RecorderManager.SetRecordMode(Mode.Stop, 0, 0);
}
