namespace ZazovaZido;

/// <summary>
/// The moments after the horn. At the end of the match they become a draw, a plain win or the cut-scene of an important one.
/// </summary>
public sealed class MatchStateCelebration : MatchStateTimeout
{
    const float kRandomMaximumDuration = 0.5f, PauseAfterHorn = 0.75f;

    public readonly Event OnPostMatchTimelineStart = new();

    Routine? celebrating;
    TimelineControlBase? cutScene;

    public bool ForceShowPostMatch { get; set; }

    /// <summary>
    /// The player's squad is rated above the opponents whom a ladder has for him, so that a defeat by them is no feat to be shown.
    /// </summary>
    public bool UnderdogWin => Winners is { } team && team.OpposingTeam != Match.HumanTeam
        && team.teamData.Rating / team.OpposingTeam.teamData.Rating <= 0.85f;
    public bool BigWin => Winners is { } team && team.score - team.OpposingTeam.score > 1;
    public bool ComeBack => Winners is { } team && Match.MatchStats.GetWorstGoalDifference(team) < -1;
    public bool OvertimeWin => Clock.InOvertime;
    public bool ShowPostMatchTimeline => Winners is not null && (UnderdogWin || BigWin || ComeBack || EndsAbruptly);

    Team? Winners => Match.WinningTeamAtMatchComplete;
    bool EndsAbruptly => OvertimeWin || ForceShowPostMatch;

    public override void OnEnter()
    {
        base.OnEnter();
        if (Clock.InShootout && Winners is { } winners) HeroScene.StartJoyAndSorrow(winners);
        celebrating = StateManager.Run(CelebrateAfterDelay());
    }

    /// <summary>Teams that are on their way off the ice keep going.</summary>
    public override void OnExit()
    {
        base.OnExit();
        celebrating?.Stop();
        ClearTheIce();
    }

    IEnumerator<Wait> CelebrateAfterDelay()
    {
        // A win in overtime is celebrated at once, but when nobody has won it, it ends like any other period.
        if (!EndsAbruptly || Clock.MorePeriodsToPlay())
        {
            yield return Wait.Seconds(MatchStateStopPlay.ReactionTime);
            if (!Clock.InShootout) MatchStateStopPlay.StopPlayersAndPuck(Match);
            yield return Wait.Seconds(PauseAfterHorn - MatchStateStopPlay.ReactionTime);
        }
        if (Clock.MorePeriodsToPlay()) yield break;

        if (Winners is not { } winners) StateManager.Run(EndInDraw());
        else if (!ShowPostMatchTimeline)
        {
            StartCelebrations(winners);
            StateManager.Run(LeaveThroughGate(2.5f, winners.OpposingTeam));
            yield return Wait.For(AllCheer(winners));
        }
        else
        {
            TimeoutDuration = float.PositiveInfinity;
            if (!EndsAbruptly)
            {
                StartCelebrations(winners);
                yield return Wait.Seconds(1.75f);
            }
            yield return Wait.For(ShowImportantWin(winners));
        }
    }

    IEnumerator<Wait> EndInDraw()
    {
        foreach (var team in Match.Teams) Tell(team, Staging.Relax);
        yield return Wait.For(LeaveThroughGate(2, Match.Teams));
    }

    void StartCelebrations(Team winners)
    {
        if (Clock.InShootout)
        {
            HeroScene.Show(winners);
            return;
        }
        Tell(winners.OpposingTeam, Staging.Relax);
        var hero = winners.teamAI.NearestPlayerToPuck;
        hero.stateManager.StartEndGameCelebrate();
        hero.GatherTeamMates();
    }

    /// <summary>The winners stay on the ice, to be seen behind the result.</summary>
    static IEnumerator<Wait> AllCheer(Team winners)
    {
        yield return Wait.Seconds(1);
        Tell(winners, state => state.StartEndGameCelebrate());
    }

    IEnumerator<Wait> LeaveThroughGate(float delay, params Team[] teams)
    {
        yield return Wait.Seconds(delay);
        Stadium.SetGateOpen(true);
        foreach (var team in teams) SendToGate(team);
    }

    IEnumerator<Wait> ShowImportantWin(Team winners)
    {
        Stadium.SetGateOpen(true);
        OnPostMatchTimelineStart.Raise();
        winners.PrepareLineChange();
        winners.DoLineChange(false);
        StateManager.DoActionOnActiveRinkPlayers(state => state.Reset());

        SkipTargetStateName = ExitStateName;
        cutScene = Stadium.matchTimelines.GetRandomCelebrationMatch(importantWin: true);
        if (EndsAbruptly) cutScene.Play();
        else yield return Wait.For(BehindWipe(() => cutScene?.Play()));
        yield return Wait.Seconds(cutScene.Timeline.Duration - (EndsAbruptly ? 0.9f : 0.2f));
        yield return Wait.For(BehindWipe(() => TimeoutDuration = 0.001f));
    }

    /// <summary>Nothing but the wipe's action ends this state, so a wipe that a skip has taken is waited for.</summary>
    IEnumerator<Wait> BehindWipe(Action whenCovered)
    {
        while (Wipe.TransitionActive) yield return Wait.NextFrame;
        Wipe.DoTransition(whenCovered);
    }

    void ClearTheIce()
    {
        if (cutScene is null) return;
        cutScene.Stop();
        cutScene = null;
        foreach (var player in StateManager.ActiveRinkPlayers) player.movementAI.WarpToTarget(PlayerStateManager.Tunnel, 0);
    }

    static void SendToGate(Team team) => Tell(team, PlayerStateManager.GoToGate);

    static void Tell(Team team, Action<PlayerStateManager> action) =>
        TeamAI.DoActionOnPlayersWithRandomTime(team.ActiveRinkPlayers, action, kRandomMaximumDuration);
}
