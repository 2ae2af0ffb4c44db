namespace ZazovaZido;

/// <summary>Lets the puck come to its end, then leads to the next turn or, when the shootout is decided, to the party.</summary>
public sealed class MatchStateShootoutEndPlay : MatchStateTimeout
{
    const float CheckBeforeEnd = 0.2f, OutOfDanger = 3;

    bool endGameCheckPerformed;

    public Team? ShootoutWinningTeam =>
        !Match.IsShootoutComplete ? null : ScoreOf(Match.HomeTeam) > ScoreOf(Match.AwayTeam) ? Match.HomeTeam : Match.AwayTeam;

    public Team? ShootoutLosingTeam => ShootoutWinningTeam?.OpposingTeam;

    public override void OnEnter()
    {
        base.OnEnter();
        endGameCheckPerformed = false;
        RinkLayers.PlayersHitPlayers(true);
    }

    // The check comes first, or one long frame would give a decided shootout another turn.
    public override void OnUpdate()
    {
        if (!endGameCheckPerformed && (TimeRemaining < CheckBeforeEnd || Match.IsShootoutComplete && AttemptIsOver()))
            CheckForEndOfGame();
        if (Active) base.OnUpdate();
    }

    /// <summary>A goal has been scored, or none can be any more: the goalie has the puck, or it comes back from afar.</summary>
    bool AttemptIsOver()
    {
        if (!StateManager.goalKeeping.ShootoutAttemptMayScore || Match.Puck.PossessionPlayer is not null) return true;
        var goal = new Vector2(0, RinkConstants.kGoalLineOffset * Match.ShootingTeam!.forwardZValue);
        var way = goal - Match.Puck.RinkPosition;
        return way.Length() > OutOfDanger && Vector2.Dot(way, Match.Puck.GetRinkVelocity()) < 0;
    }

    void CheckForEndOfGame()
    {
        endGameCheckPerformed = true;
        StateManager.goalKeeping.EndShootoutAttempt();
        if (!Match.IsShootoutComplete) return;
        Log.Info($"Possession player: {Match.Puck.PossessionPlayer}");

        // A puck caught in this very frame still has the shot's speed, with which it would fly on into the net.
        if (Match.Puck.PossessionPlayer is not null) Match.Puck.SetVelocity(Vector3.Zero);
        Match.PuckGoesLoose();
        StateMachine.SetState(StateNames.Celebrate);
    }

    int ScoreOf(Team team) => Match.MatchStats.GetShootoutStats(team).Score;
}
