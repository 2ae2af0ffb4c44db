namespace ZazovaZido;

/// <summary>One of several steps that take turns, so that each defeat brings other advice.</summary>
public sealed class DefeatTutorial : BaseTutorial
{
    public required int Turn, Turns;

    /// <summary>The first also stands for a match that was quit. A first win ends them, and not that he played in the league.</summary>
    public override bool ConditionsMet() =>
        base.ConditionsMet() && UserStatsAccessor.MatchesWon == 0 && Math.Max(UserStatsAccessor.MatchesLost - 1, 0) % Turns == Turn;
}
