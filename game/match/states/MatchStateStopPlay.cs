namespace ZazovaZido;

/// <summary>The whistle: a moment later the puck is loose and everybody who is on his feet and not celebrating lets up.</summary>
public class MatchStateStopPlay : MatchStateBase
{
    public const float ReactionTime = 0.33f;

    static readonly int
        JOIN_CELEBRATE_STATE_HASH = Animator.Hash(PlayerStateNames.JoinCelebration),
        DEJECT_STATE_HASH = Animator.Hash(PlayerStateNames.Deject);

    Routine? stopping;

    /// <summary>After a horn too: else all run for a puck that is dead.</summary>
    public static void StopPlayersAndPuck(Match match)
    {
        match.PuckGoesLoose();
        foreach (var team in match.Teams)
        {
            team.teamAI.possession = false;
            foreach (var player in team.ActiveRinkPlayers)
                if (!IsBusy(player)) Staging.Relax(player.stateManager);
        }
    }

    public override void OnEnter()
    {
        base.OnEnter();
        stopping = StateManager.Run(StopPlayersAndPuckAfterDelay());
        Match.PlayFromFaceoff = false;
        Match.OnStopPlay.Raise();
    }

    public override void OnExit()
    {
        base.OnExit();
        stopping?.Stop();
    }

    protected virtual IEnumerator<Wait> StopPlayersAndPuckAfterDelay()
    {
        yield return Wait.Seconds(ReactionTime);
        StopPlayersAndPuck(Match);
    }

    static bool IsBusy(Player player)
    {
        int state = player.stateManager.GetCurrentStateHash();
        return player.IsDown || state == DEJECT_STATE_HASH || state == JOIN_CELEBRATE_STATE_HASH
            || player.Motion.CurrentAnimationState
                is AnimationState.Taunt or AnimationState.Celebrate or AnimationState.EndGameCelebrate;
    }
}
