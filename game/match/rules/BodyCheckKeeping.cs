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

    /// <summary>Before a check lands, whom it hits may turn away by so many degrees.</summary>
    const float SecondsToLand = 0.25f, TurnWhileLanding = 20, CheckReach = 1.5f;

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

    public static bool IsCheckerBehindCheckee(Player checker, Player checkee) =>
        checkee.AngleTo(checker) > PENALTY_FROMBEHIND_ANGLE_MINIMUM;

    /// <summary>Whether a check that he starts now may be a foul as it lands, on the carrier or anybody else in reach.</summary>
    public static bool MayBeFoul(Player checker)
    {
        foreach (var opponent in checker.team.OpposingTeam.ActiveRinkPlayers)
            if (MayHitFromBehind(checker, opponent) || MayHitMovingGoalie(checker, opponent)) return true;
        return false;
    }

    /// <summary>Whether a check that he starts now may land in the other's fleeing back.</summary>
    public static bool MayHitFromBehind(Player checker, Player checkee)
    {
        if (!checker.Match.Rulebook.checkingFromBehindRule || !MayReach(checker, checkee)) return false;
        var from = checker.RinkPosition - checkee.RinkPosition;
        var landsFrom = WhereTheyMeet(from, DriftUntilLanding(checker, checkee));
        float angle = MathF.Max(Vectors.Angle(checkee.RinkForward, from), Vectors.Angle(checkee.RinkForward, landsFrom));
        return angle > PENALTY_FROMBEHIND_ANGLE_MINIMUM - TurnWhileLanding
            && checker.metrics.BodyCheckMoveTimer > CHECK_BODY_TIMER_THRESHOLD_FROMBEHIND - SecondsToLand
            && checkee.Motion.CurrentVelocityVector.Length() > PENALTY_FROMBEHIND_SPEED_MIN;
    }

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

    protected override void Started() => Listen(Match.OnBodyCheckHitInRange, OnBodyCheckHitInRange);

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

    static bool MayHitMovingGoalie(Player checker, Player checkee) =>
        checkee.IsGoalieOrExtra && checker.Match.Rulebook.chargingRule && MayReach(checker, checkee)
        && checkee.Motion.CurrentVelocityVector.Length() > CHARGING_GK_MINIMUM_PENALTY_SPEED;

    static bool MayReach(Player checker, Player checkee) =>
        Vector2.Distance(checker.RinkPosition, checkee.RinkPosition)
            <= CheckReach + DriftUntilLanding(checker, checkee).Length();

    /// <summary>Two who skate at each other don't get past: they meet on the way.</summary>
    static Vector2 WhereTheyMeet(Vector2 from, Vector2 drift)
    {
        if (drift == Vector2.Zero) return from;
        var closest = from + drift * Maths.Clamp01(-Vector2.Dot(from, drift) / drift.LengthSquared());
        return closest.Length() < CheckReach ? closest : from + drift;
    }

    static Vector2 DriftUntilLanding(Player checker, Player checkee) =>
        (checker.Motion.CurrentVelocityVector - checkee.Motion.CurrentVelocityVector) * SecondsToLand;

    static bool IsFromBehind(Player checker, Player checkee, float speed) =>
        checker.metrics.BodyCheckMoveTimer > CHECK_BODY_TIMER_THRESHOLD_FROMBEHIND
        && IsCheckerBehindCheckee(checker, checkee)
        && Rng.Value < Maths.InverseLerp(PENALTY_FROMBEHIND_SPEED_MIN, PENALTY_FROMBEHIND_SPEED_MAX, speed);
}

/// <summary>A check into an opponent's back, and where the puck was.</summary>
public readonly record struct CheckingFromBehindInfo(Player CommittingPlayer, Vector2 CheckingFromBehindPosition);

/// <summary>A check after too long a run-up, and where the puck was.</summary>
public readonly record struct ChargingInfo(Player CommittingPlayer, Vector2 ChargingPosition);
