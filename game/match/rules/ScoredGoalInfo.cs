namespace ZazovaZido;

/// <summary>A goal that counts. The scorer of an own goal belongs to the conceding team; there may be no scorer at all.</summary>
public sealed record ScoredGoalInfo(
    Player? ScoringPlayer, Player? AssistPlayer, Player? SecondAssistPlayer, Goal Goal,
    Rulebook.AdvantageType ScoringTeamAdvantage)
{
    public bool OwnGoal => ScoringPlayer is not null && Goal == ScoringPlayer.team.CurrentTeamObjects.goal;
}
