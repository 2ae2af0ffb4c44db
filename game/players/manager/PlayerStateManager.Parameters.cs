namespace ZazovaZido;

public partial class PlayerStateManager
{
    // Values
    public static readonly int
        HUMAN_CONTROL_PARAMETER_ID = Animator.Hash("HumanControl"),
        HAS_POSSESSION_PARAMETER_ID = Animator.Hash("HasPossession"),
        TEAM_HAS_POSSESSION_PARAMETER_ID = Animator.Hash("TeamHasPossession"),
        OPPOSING_TEAM_HAS_POSSESSION_PARAMETER_ID = Animator.Hash("OpposingTeamHasPossession"),
        CHASER_PARAMETER_ID = Animator.Hash("Chaser"),
        SHOOTOUT_PARAMETER_ID = Animator.Hash("Shootout"),
        HAS_ENTERED_SHOOTOUT_PARAMETER_ID = Animator.Hash("HasEnteredShootout"),
        ACTION_BLOCKED_PARAMETER_ID = Animator.Hash("ActionBlocked"),
        MOVEMENT_MODE_PARAMETER_ID = Animator.Hash("MovementMode"),
        POKE_CHECK_CHASE_PARAMETER_ID = Animator.Hash("PokeCheckChase"),
        BODY_CHECK_CHASE_PARAMETER_ID = Animator.Hash("BodyCheckChase"),
        SMASH_CHECKED_PARAMETER_ID = Animator.Hash("SmashChecked"),
        SMASH_CHECKED_ANIMATIONS_PLAYING_PARAMETER_ID = Animator.Hash("SmashCheckedAnimationsPlaying"),
        SPECIAL_ABILITY_IN_PROGRESS_PARAMETER_ID = Animator.Hash("SpecialAbilityInProgress"),
        SPECIAL_ABILITY_AFFECTED_IN_PROGRESS_PARAMETER_ID = Animator.Hash("SpecialAbilityAffectedInProgress"),
        SPEED_MULTIPLIER_PARAMETER_ID = Animator.Hash("SpeedMultiplier");

    // Triggers
    public static readonly int
        IDLE_PARAMETER_ID = Animator.Hash("Idle"),
        GO_TO_SETUP_PARAMETER_ID = Animator.Hash("GoToSetup"),
        WARP_TO_SETUP_PARAMETER_ID = Animator.Hash("WarpToSetup"),
        GO_TO_BENCH_PARAMETER_ID = Animator.Hash("GoToBench"),
        STOP_GO_TO_BENCH_PARAMETER_ID = Animator.Hash("StopGoToBench"),
        WARP_TO_BENCH_PARAMETER_ID = Animator.Hash("WarpToBench"),
        GO_TO_GATE_PARAMETER_ID = Animator.Hash("GoToGate"),
        DUMB_COAST_PARAMETER_ID = Animator.Hash("DumbCoast"),
        READY_PARAMETER_ID = Animator.Hash("Ready"),
        FACEOFF_PARAMETER_ID = Animator.Hash("Faceoff"),
        FACEOFF_READY_PARAMETER_ID = Animator.Hash("FaceoffReady"),
        PREPARE_RECEIVE_PASS_PARAMETER_ID = Animator.Hash("PrepareReceivePass"),
        PREPARE_RECEIVE_ONE_TIMER_SHOT_PARAMETER_ID = Animator.Hash("PrepareReceiveOneTimerShot"),
        TRIGGER_ONE_TIMER_SHOT_PARAMETER_ID = Animator.Hash("TriggerOneTimerShot"),
        POKE_CHECK_PARAMETER_ID = Animator.Hash("PokeCheck"),
        BODY_CHECK_PARAMETER_ID = Animator.Hash("BodyCheck"),
        BODY_CHECK_BOUNCE_PARAMETER_ID = Animator.Hash("BodyCheckBounce"),
        DEPOSSESS_PARAMETER_ID = Animator.Hash("Depossess"),
        PASS_PARAMETER_ID = Animator.Hash("Pass"),
        WRIST_SHOT_PARAMETER_ID = Animator.Hash("WristShot"),
        SLAP_SHOT_PARAMETER_ID = Animator.Hash("SlapShot"),
        SLAP_SHOT_RELEASE_PARAMETER_ID = Animator.Hash("SlapShotRelease"),
        SLAP_SHOT_CANCEL_PARAMETER_ID = Animator.Hash("SlapShotCancel"),
        FLOAT_CLEARANCE_PARAMETER_ID = Animator.Hash("FloatClearance"),
        HARD_CLEARANCE_PARAMETER_ID = Animator.Hash("HardClearance"),
        CELEBRATE_PARAMETER_ID = Animator.Hash("Celebrate"),
        END_GAME_CELEBRATE_PARAMETER_ID = Animator.Hash("GameCelebrate"),
        JOIN_CELEBRATE_PARAMETER_ID = Animator.Hash("JoinCelebration"),
        DEJECT_PARAMETER_ID = Animator.Hash("Deject"),
        PATH_MOVEMENT_PARAMETER_ID = Animator.Hash("PathMovement"),
        CIRCLE_MOVEMENT_PARAMETER_ID = Animator.Hash("CircleMovement"),
        SPECIAL_ABILITY_AFFECTED_JAILED_PARAMETER_ID = Animator.Hash("SpecialAbilityAffectedJailed"),
        SPECIAL_ABILITY_AFFECTED_SEDUCED_PARAMETER_ID = Animator.Hash("SpecialAbilityAffectedSeduced"),
        SPECIAL_ABILITY_AFFECTED_EGGED_PARAMETER_ID = Animator.Hash("SpecialAbilityAffectedEgged"),
        SPECIAL_ABILITY_THREE_SIXTY_SPIN_DODGE_AWAY_PARAMETER_ID = Animator.Hash("SpecialAbilityThreeSixtySpinDodgeAway"),
        SPECIAL_ABILITY_THE_BIG_HIT_BODY_CHECK_ID = Animator.Hash("SpecialAbilityTheBigHitBodyCheck");
}
