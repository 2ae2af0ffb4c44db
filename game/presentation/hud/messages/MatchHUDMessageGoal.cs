namespace ZazovaZido;

/// <summary>Who scored, who helped, and what the clock showed.</summary>
public sealed class MatchHUDMessageGoal : MatchHUDMessage
{
    public Team? ScoringTeam;
    public Player? GoalScorer, GoalAssist, GoalSecondAssist;
    public float GoalTime;
}
