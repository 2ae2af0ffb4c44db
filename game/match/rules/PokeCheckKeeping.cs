namespace ZazovaZido;

/// <summary>The keeper of fouls with the stick: a poke at a fast skater from behind now and then trips him.</summary>
public sealed class PokeCheckKeeping : RuleKeeper
{
    const float kChanceOfTripping = 0.1f, kPenaltyFromBehindAngleMinimum = 80, kRangeMaximum = 1.5f;
    static readonly float kMinimumCheckeeTrippingSpeed = PlayerConstants.FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum * 0.5f;

    public readonly Event<TrippingInfo> OnTripping = new();

    public bool MostRecentPokeCheckWasFoul { get; private set; }

    public static bool IsCheckerBehindCheckee(Player checker, Player checkee) =>
        checkee.AngleTo(checker) > kPenaltyFromBehindAngleMinimum;

    public void OnPokeCheckHitInRange(Player checker, Player? checkee)
    {
        if (!IsWatching || checkee is null) return;
        MostRecentPokeCheckWasFoul = Vector2.Distance(checker.RinkPosition, checkee.RinkPosition) < kRangeMaximum
            && IsCheckerBehindCheckee(checker, checkee)
            && Match.StateManager.sinBinKeeping.IsFoulPossible(checker.team)
            && checkee.Motion.CurrentVelocityVector.Length() > kMinimumCheckeeTrippingSpeed
            && Rng.Value < kChanceOfTripping
            && Match.Rulebook.trippingRule;
        if (MostRecentPokeCheckWasFoul) OnTripping.Raise(new(checker, Match.Puck.RinkPosition));
    }

    protected override void Started() => Listen(Match.OnPokeCheckHitInRange, OnPokeCheckHitInRange);
}

/// <summary>A trip with the stick, and where the puck was.</summary>
public readonly record struct TrippingInfo(Player CommittingPlayer, Vector2 TrippingPosition);
