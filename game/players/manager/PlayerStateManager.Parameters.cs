namespace ZazovaZido;

public partial class PlayerStateManager
{
    // Values
    public static readonly int
        HUMAN_CONTROL_PARAMETER_ID = Animator.Hash(PlayerParameters.HumanControl),
        HAS_POSSESSION_PARAMETER_ID = Animator.Hash(PlayerParameters.HasPossession),
        TEAM_HAS_POSSESSION_PARAMETER_ID = Animator.Hash(PlayerParameters.TeamHasPossession),
        OPPOSING_TEAM_HAS_POSSESSION_PARAMETER_ID = Animator.Hash(PlayerParameters.OpposingTeamHasPossession),
        CHASER_PARAMETER_ID = Animator.Hash(PlayerParameters.Chaser),
        SHOOTOUT_PARAMETER_ID = Animator.Hash(PlayerParameters.Shootout),
        HAS_ENTERED_SHOOTOUT_PARAMETER_ID = Animator.Hash(PlayerParameters.HasEnteredShootout),
        ACTION_BLOCKED_PARAMETER_ID = Animator.Hash(PlayerParameters.ActionBlocked),
        MOVEMENT_MODE_PARAMETER_ID = Animator.Hash(PlayerParameters.MovementMode),
        POKE_CHECK_CHASE_PARAMETER_ID = Animator.Hash(PlayerParameters.PokeCheckChase),
        BODY_CHECK_CHASE_PARAMETER_ID = Animator.Hash(PlayerParameters.BodyCheckChase),
        SMASH_CHECKED_PARAMETER_ID = Animator.Hash(PlayerParameters.SmashChecked),
        SMASH_CHECKED_ANIMATIONS_PLAYING_PARAMETER_ID = Animator.Hash(PlayerParameters.SmashCheckedAnimationsPlaying),
        SPECIAL_ABILITY_IN_PROGRESS_PARAMETER_ID = Animator.Hash(PlayerParameters.SpecialAbilityInProgress),
        SPECIAL_ABILITY_AFFECTED_IN_PROGRESS_PARAMETER_ID = Animator.Hash(PlayerParameters.SpecialAbilityAffectedInProgress),
        SPEED_MULTIPLIER_PARAMETER_ID = Animator.Hash(PlayerParameters.SpeedMultiplier);

    // Triggers
    public static readonly int
        IDLE_PARAMETER_ID = Animator.Hash(PlayerParameters.Idle),
        GO_TO_SETUP_PARAMETER_ID = Animator.Hash(PlayerParameters.GoToSetup),
        WARP_TO_SETUP_PARAMETER_ID = Animator.Hash(PlayerParameters.WarpToSetup),
        GO_TO_BENCH_PARAMETER_ID = Animator.Hash(PlayerParameters.GoToBench),
        STOP_GO_TO_BENCH_PARAMETER_ID = Animator.Hash(PlayerParameters.StopGoToBench),
        WARP_TO_BENCH_PARAMETER_ID = Animator.Hash(PlayerParameters.WarpToBench),
        GO_TO_GATE_PARAMETER_ID = Animator.Hash(PlayerParameters.GoToGate),
        DUMB_COAST_PARAMETER_ID = Animator.Hash(PlayerParameters.DumbCoast),
        READY_PARAMETER_ID = Animator.Hash(PlayerParameters.Ready),
        FACEOFF_PARAMETER_ID = Animator.Hash(PlayerParameters.Faceoff),
        FACEOFF_READY_PARAMETER_ID = Animator.Hash(PlayerParameters.FaceoffReady),
        PREPARE_RECEIVE_PASS_PARAMETER_ID = Animator.Hash(PlayerParameters.PrepareReceivePass),
        PREPARE_RECEIVE_ONE_TIMER_SHOT_PARAMETER_ID = Animator.Hash(PlayerParameters.PrepareReceiveOneTimerShot),
        TRIGGER_ONE_TIMER_SHOT_PARAMETER_ID = Animator.Hash(PlayerParameters.TriggerOneTimerShot),
        POKE_CHECK_PARAMETER_ID = Animator.Hash(PlayerParameters.PokeCheck),
        BODY_CHECK_PARAMETER_ID = Animator.Hash(PlayerParameters.BodyCheck),
        BODY_CHECK_BOUNCE_PARAMETER_ID = Animator.Hash(PlayerParameters.BodyCheckBounce),
        DEPOSSESS_PARAMETER_ID = Animator.Hash(PlayerParameters.Depossess),
        PASS_PARAMETER_ID = Animator.Hash(PlayerParameters.Pass),
        WRIST_SHOT_PARAMETER_ID = Animator.Hash(PlayerParameters.WristShot),
        SLAP_SHOT_PARAMETER_ID = Animator.Hash(PlayerParameters.SlapShot),
        SLAP_SHOT_RELEASE_PARAMETER_ID = Animator.Hash(PlayerParameters.SlapShotRelease),
        SLAP_SHOT_CANCEL_PARAMETER_ID = Animator.Hash(PlayerParameters.SlapShotCancel),
        FLOAT_CLEARANCE_PARAMETER_ID = Animator.Hash(PlayerParameters.FloatClearance),
        HARD_CLEARANCE_PARAMETER_ID = Animator.Hash(PlayerParameters.HardClearance),
        CELEBRATE_PARAMETER_ID = Animator.Hash(PlayerParameters.Celebrate),
        END_GAME_CELEBRATE_PARAMETER_ID = Animator.Hash(PlayerParameters.GameCelebrate),
        JOIN_CELEBRATE_PARAMETER_ID = Animator.Hash(PlayerParameters.JoinCelebration),
        DEJECT_PARAMETER_ID = Animator.Hash(PlayerParameters.Deject),
        PATH_MOVEMENT_PARAMETER_ID = Animator.Hash(PlayerParameters.PathMovement),
        CIRCLE_MOVEMENT_PARAMETER_ID = Animator.Hash(PlayerParameters.CircleMovement),
        SPECIAL_ABILITY_AFFECTED_JAILED_PARAMETER_ID = Animator.Hash(PlayerParameters.SpecialAbilityAffectedJailed),
        SPECIAL_ABILITY_AFFECTED_SEDUCED_PARAMETER_ID = Animator.Hash(PlayerParameters.SpecialAbilityAffectedSeduced),
        SPECIAL_ABILITY_AFFECTED_EGGED_PARAMETER_ID = Animator.Hash(PlayerParameters.SpecialAbilityAffectedEgged),
        SPECIAL_ABILITY_THREE_SIXTY_SPIN_DODGE_AWAY_PARAMETER_ID =
            Animator.Hash(PlayerParameters.SpecialAbilityThreeSixtySpinDodgeAway),
        SPECIAL_ABILITY_THE_BIG_HIT_BODY_CHECK_ID = Animator.Hash(PlayerParameters.SpecialAbilityTheBigHitBodyCheck);
}
