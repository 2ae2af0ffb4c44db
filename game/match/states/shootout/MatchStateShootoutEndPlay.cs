namespace ZazovaZido;

/// <summary>Lets the puck come to its end, then leads to the next turn or, when the shootout is decided, to the party.</summary>
public sealed class MatchStateShootoutEndPlay : MatchStateTimeout
{
    const float CheckBeforeEnd = 0.2f;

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
        if (!endGameCheckPerformed && TimeRemaining < CheckBeforeEnd) CheckForEndOfGame();
        base.OnUpdate();
    }

    void CheckForEndOfGame()
    {
        endGameCheckPerformed = true;
        StateManager.goalKeeping.EndShootoutAttempt();
        if (!Match.IsShootoutComplete) return;
        Log.Info($"Possession player: {Match.Puck.PossessionPlayer}");
        Match.PuckGoesLoose();
        ExitStateName = StateNames.FromRoot + StatePaths.ShootoutCelebrate;
        SkipTargetStateName = ExitStateName;
    }

    int ScoreOf(Team team) => Match.MatchStats.GetShootoutStats(team).Score;
}
