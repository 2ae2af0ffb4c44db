namespace ZazovaZido;

/// <summary>The keeper of fouls by body check; he makes no calls yet.</summary>
public sealed class BodyCheckKeeping : RuleKeeper
{
    public const float CHECK_BODY_TIMER_LIMIT = 2.25f, PENALTY_FROMBEHIND_ANGLE_MINIMUM = 140;

    public readonly Event<CheckingFromBehindInfo> OnCheckingFromBehind = new();
    public readonly Event<ChargingInfo> OnCharging = new();

    public static bool IsCheckerBehindCheckee(Player checker, Player checkee) =>
        Vectors.Angle(checkee.RinkForward, checker.RinkPosition - checkee.RinkPosition) > PENALTY_FROMBEHIND_ANGLE_MINIMUM;
}
