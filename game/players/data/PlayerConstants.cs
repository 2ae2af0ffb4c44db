/*
 * Holds the numbers that the players' states and decisions read, as plain constants, as ranges to
 * blend within, and as tables indexed by position. A SimpleValueRange has two fixed ends, while an
 * AbilityValueRange first works out its ends from an attribute. Static fields are set from top to
 * bottom, so one that is derived from another, as the body check speeds are from the sprint range,
 * must stay below it.
 */
using static ZazovaZido.PlayerOutOfPositionSeverity;
using static ZazovaZido.PlayerPosition;

namespace ZazovaZido;

/// <summary>The tuning that all players share, in metres, seconds and degrees.</summary>
public static class PlayerConstants
{
    // Skating and steering
    public const float FORWARD_ACCELERATION = 15, SIDESTEP_ACCELERATION = 12;
    public const float STOP_DECELERATION = 30, SLOW_DECELERATION = 15, COAST_DECELERATION = 1;
    public const float STOP_VELOCITY_CHANGE = 6, SLOW_VELOCITY_CHANGE = 1;
    public const float HARD_TURN_ANGLE = 70, FLIP_TURN_ANGLE = 150, FLIP_TURN_MINIMUM_SPEED = 3, TURN_FACTOR = 600;
    public const float PLAYER_AVOIDANCE_RADIUS = 0.5f;
    public static readonly SimpleValueRange TURN_CONTRIBUTION_RANGE = new(0.4666f, 1);
    /// <summary>
    /// The arguments are worst minimum, best minimum, worst maximum and best maximum. An attribute
    /// of 0.5 gives a range from 0 to 9.
    /// </summary>
    public static readonly AbilityValueRange FORWARD_VELOCITY_SPRINT_RANGE = new(0, 0, 7, 11);
    public static readonly AbilityValueRange FORWARD_VELOCITY_NON_SPRINT_RANGE = new(0, 0, 5, 8);
    public static readonly AbilityValueRange SIDESTEP_VELOCITY_RANGE = new(0, 0, 5, 8);

    // Passing, shooting and clearing
    public const float PASS_FORWARD_DISTANCE = 1;
    public const float SHOT_BLOCK_ANGLE = 8, RUN_BLOCK_ANGLE = 50;
    public const float SHOT_MAXIMUM_Y_SPEED = 15, SHOT_SHOOTOUT_EDGE_VALUE = 0.9f;
    /// <summary>
    /// Only the top grows with the attribute: at 0.5 the range is 15 to 26, while the slowest pass
    /// is 15 for everybody.
    /// </summary>
    public static readonly AbilityValueRange PASS_SPEED_RANGE = new(15, 15, 22, 30);
    /// <summary>
    /// The position of the puck's speed in this range is the chance that a single try at catching
    /// it fails: at 12.5 it is one half.
    /// </summary>
    public static readonly SimpleValueRange PASS_INTERCEPT_SPEED_RANGE = new(5, 20);
    public static readonly AbilityValueRange WRIST_SHOT_SPEED_RANGE = new(30, 30, 32, 38);
    /// <summary>
    /// Runs downwards, so a higher sample means a smaller error: 0.5 gives 3.5.
    /// </summary>
    public static readonly SimpleValueRange WRIST_SHOT_ERROR_RANGE = new(6, 1);
    public static readonly AbilityValueRange SLAP_SHOT_SPEED_RANGE = new(40, 40, 42, 48);
    public static readonly SimpleValueRange SLAP_SHOT_ERROR_RANGE = new(8, 1.5f);
    public static readonly AbilityValueRange SNAP_SHOT_SPEED_RANGE = new(30, 30, 32, 38);
    /// <summary>
    /// Snap shots have the speeds of wrist shots, but their smallest error, 8, is still above the
    /// wrist shot's largest, 6.
    /// </summary>
    public static readonly SimpleValueRange SNAP_SHOT_ERROR_RANGE = new(14, 8);
    /// <summary>
    /// Worst and best are equal at both ends, so the attribute makes no difference here, nor in the
    /// hard clearance.
    /// </summary>
    public static readonly AbilityValueRange FLOAT_CLEARANCE_SPEED_RANGE = new(6, 6, 16, 16);
    public static readonly AbilityValueRange HARD_CLEARANCE_SPEED_RANGE = new(30, 30, 38, 38);
    public static readonly SimpleValueRange SHOT_PRESSURE_ACCURACY_SCALE_RANGE = new(1, 0.5f);
    public static readonly SimpleValueRange SHOT_TARGET_ACCURACY_OUTER_BALANCE = new(0.5f, 0.66f);

    // Shots of special abilities
    public const float kRainbowShotSpeedScale = 0.33f;
    /// <summary>
    /// These repeat the slap shot's numbers rather than refer to them, so a change to
    /// SLAP_SHOT_SPEED_RANGE doesn't reach the special shots.
    /// </summary>
    public static readonly AbilityValueRange SPECIAL_HOWITZER_SHOT_SPEED_RANGE = new(40, 40, 42, 48);
    public static readonly AbilityValueRange SPECIAL_ROLL_OUT_THE_LONG_NINES_SHOT_SPEED_RANGE = new(40, 40, 42, 48);
    public static readonly AbilityValueRange SPECIAL_SUPER_POWER_SHOT_SPEED_RANGE = new(40, 40, 42, 48);
    public static readonly AbilityValueRange SPECIAL_MY_LITTLE_FRIEND_SHOT_SPEED_RANGE = new(40, 40, 42, 48);
    /// <summary>
    /// About a third of the other special shots: 13.2 at the bottom, and from 13.86 to 15.84 at the
    /// top.
    /// </summary>
    public static readonly AbilityValueRange SPECIAL_RAINBOW_SHOT_SHOT_SPEED_RANGE = new(
        40 * kRainbowShotSpeedScale, 40 * kRainbowShotSpeedScale, 42 * kRainbowShotSpeedScale, 48 * kRainbowShotSpeedScale);
    public static readonly SimpleValueRange SPECIAL_HOWITZER_SHOT_ERROR_RANGE = new(6, 1);
    public static readonly SimpleValueRange SPECIAL_ROLL_OUT_THE_LONG_NINES_SHOT_ERROR_RANGE = new(6, 1);
    public static readonly SimpleValueRange SPECIAL_SUPER_POWER_SHOT_ERROR_RANGE = new(6, 1);
    public static readonly SimpleValueRange SPECIAL_RAINBOW_SHOT_SHOT_ERROR_RANGE = new(6, 1);
    public static readonly SimpleValueRange SPECIAL_MY_LITTLE_FRIEND_SHOT_ERROR_RANGE = new(6, 1);

    // Decisions
    public const float BASE_SHOT_THRESHOLD = 1, BASE_PASS_THRESHOLD = 0.8f;
    public const float BASE_CLEARANCE_THRESHOLD = 1, BASE_SPECIAL_ABILITY_THRESHOLD = 0.5f;
    public const float MARKING_PLAYER_INTERCEPT_DURATION_MAXIMUM = 1.5f;
    public const float FACEOFF_POSITION_ADJUSTMENT = 1, STUCK_PUCK_ALLOW_RADIUS = 0.6f;
    public static readonly SimpleValueRange COVER_SHADOW_RANGE = new(5, 3);
    public static readonly SimpleValueRange PRESSURE_RADIUS_RANGE = new(4, 1.4f);
    public static readonly SimpleValueRange PRESSURE_DOT_PRODUCT_FACTOR_RANGE = new(0.1f, 1);

    // Checks
    public const float POKE_CHECK_DISTANCE = 1.8f, POKE_CHECK_MAX_ANGLE = 90, POKE_CHECK_MAX_HEIGHT = 0.5f;
    /// <summary>
    /// Added to the attack only when no human controls the checker. It weighs much against rolls
    /// that run from -1 to 1.
    /// </summary>
    public const float POKE_CHECK_AI_ADJUSTMENT = 0.75f;
    public const float POKE_CHECK_LOOSE_PUCK_VELOCITY_XZ_MINIMUM = 10, POKE_CHECK_LOOSE_PUCK_VELOCITY_XZ_MAXIMUM = 15;
    public const float POKE_CHECK_LOOSE_PUCK_VELOCITY_Y_MAXIMUM = 3;
    /// <summary>
    /// Divides the count of withstood checks, so it must not be 0.
    /// </summary>
    public const int POKE_CHECK_RESISTANCE_MAX_INFLUENCE_COUNT = 3;
    /// <summary>
    /// Added to the carrier's defence: 0.375 at first, 0.25 after one withstood check, 0.125 after
    /// two and nothing after three.
    /// </summary>
    public static readonly SimpleValueRange POKE_CHECK_RESISTANCE_INFLUENCE_FACTOR = new(0.375f, 0);
    /// <summary>
    /// 2.5 per cent of the best sprint of 11, which is 0.275; the knockover speed below comes to
    /// 2.42.
    /// </summary>
    public static readonly float BODY_CHECK_SUCCESS_SPEED_MINIMUM = FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum * 0.025f;
    public static readonly float BODY_CHECK_KNOCKOVER_SPEED_MAXIMUM = FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum * 0.22f;

    // Goalies
    public const float GOALIE_MAXIMUM_PUCK_ANGLE = 60;
    public const float GOALIE_CLOSE_PUCK_RANGE = 10, GOALIE_BUTTERFLY_PUCK_RANGE = 8, GOALIE_CROUCH_PUCK_RANGE = 16;
    public const float GOALIE_QUICK_SAVE_RESPONSE_TIME = 0.19f, GOALIE_NORMAL_SAVE_RESPONSE_TIME = 0.3f;
    public const float GOALIE_MAXIMUM_SAVE_RESPONSE_TIME = 0.5f, GOALIE_MINIMUM_SAVE_CHANCE_MULTIPLIER = 0.5f;
    public const float GOALIE_SAVE_POSITION_ERROR_CORRECTION = 0.5f, GOALIE_SAVE_COLLECT_DISTANCE = 0.8f;
    public const float GOALIE_HOLD_OPPONENT_RANGE = 2;
    public const int GOALIE_RUNAWAY_IMPROVE_MINIMUM_GOAL_DIFFERENCE = 3;
    public const float GOALIE_RUNAWAY_IMPROVE_PER_GOAL_SAVE_PERCENT_BOOST = 25;
    public static readonly SimpleValueRange GOALIE_FORWARD_DISTANCE_RANGE = new(0.6f, 1.4f);
    /// <summary>
    /// Entry by entry, the minimum is never above the normal matrix, nor the normal above the
    /// maximum; keep that order when tuning.
    /// </summary>
    public static readonly GoalieSaveMatrix GOALIE_MINIMUM_SAVE_MATRIX = new(70, 85, 60, 80, 100, 80, 65, 80, 60);
    public static readonly GoalieSaveMatrix GOALIE_NORMAL_SAVE_MATRIX = new(85, 95, 75, 85, 100, 85, 80, 85, 80);
    public static readonly GoalieSaveMatrix GOALIE_MAXIMUM_SAVE_MATRIX = new(90, 100, 80, 95, 100, 90, 90, 90, 90);
    public static readonly GoalieSaveMatrix GOALIE_CATCH_MATRIX = new(80, 80, 0, 80, 100, 0, 0, 0, 0);

    // Line-ups
    public const int kPlayerPositionCount = 6;
    /// <summary>
    /// Here the index equals the value of the position. The shorter line-ups break that, so read
    /// the position from the entry. The goalie comes on top of the number in the name.
    /// </summary>
    public static readonly PlayerPosition[] kPlayer5ManLineup =
        [Center, LeftWing, RightWing, LeftDefend, RightDefend, GoalieOrExtra];
    public static readonly PlayerPosition[] kPlayer4ManLineup = [LeftWing, RightWing, LeftDefend, RightDefend, GoalieOrExtra];
    public static readonly PlayerPosition[] kPlayer3ManLineup = [Center, LeftWing, RightWing, GoalieOrExtra];

    /// <summary>
    /// Both enums imported above have a None, so the bare name would be ambiguous in the table.
    /// There, a natural LeftDefend who plays Center is at [0][3], High, and the goalie's row and
    /// column cost nothing. PlayerPosition.None is -1 and can't be used as an index.
    /// </summary>
    const PlayerOutOfPositionSeverity AtHome = PlayerOutOfPositionSeverity.None;

    /// <summary>By the position played, then by the natural one.</summary>
    public static readonly PlayerOutOfPositionSeverity[][] kPlayerOutOfPositionSeverityMatrix =
    [
        [AtHome, Low, Low, High, High, AtHome],
        [Low, AtHome, Low, Medium, High, AtHome],
        [Low, Low, AtHome, High, Medium, AtHome],
        [High, Medium, High, AtHome, Low, AtHome],
        [High, High, Medium, Low, AtHome, AtHome],
        [AtHome, AtHome, AtHome, AtHome, AtHome, AtHome],
    ];
}
