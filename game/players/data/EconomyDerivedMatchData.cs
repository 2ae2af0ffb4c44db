namespace ZazovaZido;

/// <summary>How much the circumstances of a match change the players' attributes.</summary>
public static class EconomyDerivedMatchData
{
    public const float DynamicDifficultyScalingFactor = 1;
    public const float HomeTeamAdvantage = 0.05f;

    /// <summary>What each per cent of noise adds to that. The loudest arena almost doubles it.</summary>
    public const float AdvantageOfNoise = 0.0025f;
    public const float OutOfPositionPenaltyLow = 0.05f, OutOfPositionPenaltyMedium = 0.07f, OutOfPositionPenaltyHigh = 0.1f;
    public const float PullGoalieAdjustment = 0.1f, PowerPlayAdjustment = 0.1f;
}
