using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

/// <summary>The keeper of fouls by body check: after a long run-up, into the back, or against a moving goalie.</summary>
public sealed class BodyCheckKeeping : RuleKeeper
{
    /// <summary>Seconds of fast skating before the hit.</summary>
    public const float
        CHECK_BODY_TIMER_THRESHOLD_CHARGING = 1.75f,
        CHECK_BODY_TIMER_THRESHOLD_FROMBEHIND = CHECK_BODY_TIMER_THRESHOLD_CHARGING * 0.75f,
        CHECK_BODY_TIMER_LIMIT = CHECK_BODY_TIMER_THRESHOLD_CHARGING + 0.5f;

    const float PENALTY_FROMBEHIND_ANGLE_MINIMUM = 140, kChargingCallOverallRandomChance = 0.12f;

    /// <summary>A check lands on whoever is so near by then.</summary>
    const float CheckReach = 1.5f, SecondsToLand = 0.2f;

    /// <summary>Speeds of the player who is hit.</summary>
    static readonly float
        CHARGING_SPEED_CHECKEE_MAX_FRONT = FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum * 0.1f,
        CHARGING_SPEED_CHECKEE_MAX_BACK = FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum * 0.25f,
        CHARGING_SPEED_DELTA_MIN = BODY_CHECK_KNOCKOVER_SPEED_MAXIMUM * 1.1f,
        PENALTY_FROMBEHIND_SPEED_MIN = BODY_CHECK_KNOCKOVER_SPEED_MAXIMUM * 0.66f,
        PENALTY_FROMBEHIND_SPEED_MAX = BODY_CHECK_KNOCKOVER_SPEED_MAXIMUM * 3,
        CHARGING_GK_MINIMUM_PENALTY_SPEED = BODY_CHECK_SUCCESS_SPEED_MINIMUM * 1.5f;

    public readonly Event<CheckingFromBehindInfo> OnCheckingFromBehind = new();
    public readonly Event<ChargingInfo> OnCharging = new();

    /// <summary>A human's check begins only when it is fair, and stays so if the other turns away before it lands.</summary>
    readonly HashSet<Player> beganFairly = [];

    public static bool IsCheckerBehindCheckee(Player checker, Player checkee) =>
        checkee.AngleTo(checker) > PENALTY_FROMBEHIND_ANGLE_MINIMUM;

    /// <summary>Whether a check that he started now would be a foul against the carrier or anybody else in reach.</summary>
    public static bool WouldFoul(Player checker)
    {
        foreach (var opponent in checker.team.OpposingTeam.ActiveRinkPlayers)
            if (IsAtFleeingBack(checker, opponent) || IsAtMovingGoalie(checker, opponent)) return true;
        return false;
    }

    public static bool IsAtFleeingBack(Player checker, Player checkee) =>
        checker.Match.Rulebook.checkingFromBehindRule
        && IsInReach(checker, checkee) && IsCheckerBehindCheckee(checker, checkee)
        && checker.metrics.BodyCheckMoveTimer > CHECK_BODY_TIMER_THRESHOLD_FROMBEHIND
        && checkee.Motion.CurrentVelocityVector.Length() > PENALTY_FROMBEHIND_SPEED_MIN;

    public void OnBodyCheckHitInRange(Player checker, Player checkee)
    {
        if (!IsWatching || IsPower(checker)) return;
        float speed = checkee.Motion.CurrentVelocityVector.Length();
        bool charging = IsChargingBySpeed(checker, checkee, speed)
            || checkee.IsGoalieOrExtra && speed > CHARGING_GK_MINIMUM_PENALTY_SPEED;
        bool fromBehind = IsFromBehind(checker, checkee, speed);
        if (!Match.StateManager.sinBinKeeping.IsFoulPossible(checker.team)) return;

        var place = Match.Puck.RinkPosition;
        if (fromBehind && Match.Rulebook.checkingFromBehindRule) OnCheckingFromBehind.Raise(new(checker, place));
        else if (charging && Match.Rulebook.chargingRule) OnCharging.Raise(new(checker, place));
    }

    protected override void Started()
    {
        Listen(Match.OnBodyCheckStarted, OnBodyCheckStarted);
        Listen(Match.OnBodyCheckHitInRange, OnBodyCheckHitInRange);
    }

    /// <summary>The check at the end of The Big Hit, which runs its victim down by design.</summary>
    static bool IsPower(Player checker) =>
        checker.specialAbility?.SpecialAbilityEffect is SpecialAbilityEffectTheBigHit { IsHitting: true };

    bool IsChargingBySpeed(Player checker, Player checkee, float speed)
    {
        float sameWay = Vector2.Dot(checker.Motion.CurrentVelocityVector, checkee.Motion.CurrentVelocityVector);
        bool hardHit = checker.metrics.BodyCheckMoveTimer >= CHECK_BODY_TIMER_THRESHOLD_CHARGING
            && speed > CHARGING_SPEED_DELTA_MIN
            && (sameWay > 0 && speed > CHARGING_SPEED_CHECKEE_MAX_BACK
                || sameWay < 0 && speed > CHARGING_SPEED_CHECKEE_MAX_FRONT);
        if (!hardHit) return false;

        // Who carries the puck must expect a hit, unless he is a goalie who has covered it.
        bool fairGame = checkee == Match.Puck.PossessionPlayer && !checkee.IsSmothering && !checkee.IsHoldingToChest;
        if (fairGame && Rng.Value >= Maths.InverseLerp(CHARGING_SPEED_DELTA_MIN, 2 * CHARGING_SPEED_DELTA_MIN, speed))
            return false;
        return Rng.Value < kChargingCallOverallRandomChance;
    }

    static bool IsAtMovingGoalie(Player checker, Player checkee) =>
        checkee.IsGoalieOrExtra && checker.Match.Rulebook.chargingRule && IsInReach(checker, checkee)
        && checkee.Motion.CurrentVelocityVector.Length() > CHARGING_GK_MINIMUM_PENALTY_SPEED;

    static bool IsInReach(Player checker, Player checkee)
    {
        var gap = checkee.RinkPosition - checker.RinkPosition;
        var closing = checker.Motion.CurrentVelocityVector - checkee.Motion.CurrentVelocityVector;
        return gap.Length() - Vector2.Dot(closing, gap.Normalized()) * SecondsToLand < CheckReach;
    }

    void OnBodyCheckStarted(Player checker)
    {
        if (checker.stateManager.IsSteered) beganFairly.Add(checker);
        else beganFairly.Remove(checker);
    }

    bool IsFromBehind(Player checker, Player checkee, float speed) =>
        !beganFairly.Contains(checker) && checker.metrics.BodyCheckMoveTimer > CHECK_BODY_TIMER_THRESHOLD_FROMBEHIND
        && IsCheckerBehindCheckee(checker, checkee)
        && Rng.Value < Maths.InverseLerp(PENALTY_FROMBEHIND_SPEED_MIN, PENALTY_FROMBEHIND_SPEED_MAX, speed);
}

/// <summary>A check into an opponent's back, and where the puck was.</summary>
public readonly record struct CheckingFromBehindInfo(Player CommittingPlayer, Vector2 CheckingFromBehindPosition);

/// <summary>A check after too long a run-up, and where the puck was.</summary>
public readonly record struct ChargingInfo(Player CommittingPlayer, Vector2 ChargingPosition);
