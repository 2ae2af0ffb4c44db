namespace ZazovaZido;

/// <summary>The keeper of penalties. No fouls are called yet, so the sin bin stays empty.</summary>
public sealed class SinBinKeeping : RuleKeeper
{
    /// <summary>A penalty that has been called.</summary>
    public sealed record PlayerPenaltyTimer(Player player, StopPlayInfo.Reason penaltyType, bool majorPenalty);

    public readonly Event<PlayerPenaltyTimer> onPlayerDelayPenalty = new(), onConvertDelayPenalties = new();

    public bool DisallowGoalThisUpdate => false;

    public int GetPenalisedPlayerCount(Team team) => 0;
    public int GetDelayPenalisedPlayerCount(Team team) => 0;
    public int GetAdvantageousPlayerCount(Team team) => 0;
    public float GetRemainingPenaltyTime(Team team) => 0;
    public bool IsFoulPossible(Team team) => true;
    public void OnPuckEnteredGoal(Puck puck, Goal goal) { }
    public void OnTimeElapsed(float seconds) { }
}
