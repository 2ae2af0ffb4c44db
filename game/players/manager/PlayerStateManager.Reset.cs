namespace ZazovaZido;

// Forgetting what was asked.
public partial class PlayerStateManager
{
    /// <summary>Forgets every action and who has the puck, before the player is given something new to do.</summary>
    public void Reset()
    {
        ResetActions();
        ClearFlags(HAS_POSSESSION_PARAMETER_ID, TEAM_HAS_POSSESSION_PARAMETER_ID, OPPOSING_TEAM_HAS_POSSESSION_PARAMETER_ID);
        KnockedOut = false;
        player.HighlightPlayer(false, onlyHuman: true);
        player.Stick?.SetActive(true);
    }

    public virtual void ResetActions()
    {
        if (!IsActive) return;
        ResetCommonActions();
        ResetTriggers(
            FACEOFF_PARAMETER_ID, END_GAME_CELEBRATE_PARAMETER_ID, JOIN_CELEBRATE_PARAMETER_ID,
            PREPARE_RECEIVE_ONE_TIMER_SHOT_PARAMETER_ID, BODY_CHECK_BOUNCE_PARAMETER_ID, WRIST_SHOT_PARAMETER_ID,
            SLAP_SHOT_PARAMETER_ID, SLAP_SHOT_RELEASE_PARAMETER_ID, SLAP_SHOT_CANCEL_PARAMETER_ID,
            SPECIAL_ABILITY_AFFECTED_JAILED_PARAMETER_ID, SPECIAL_ABILITY_AFFECTED_SEDUCED_PARAMETER_ID,
            SPECIAL_ABILITY_AFFECTED_EGGED_PARAMETER_ID, SPECIAL_ABILITY_THREE_SIXTY_SPIN_DODGE_AWAY_PARAMETER_ID,
            SPECIAL_ABILITY_THE_BIG_HIT_BODY_CHECK_ID);
        WithdrawSpecialAbilityRequest();
        ClearFlags(
            ACTION_BLOCKED_PARAMETER_ID, SMASH_CHECKED_ANIMATIONS_PLAYING_PARAMETER_ID,
            SPECIAL_ABILITY_IN_PROGRESS_PARAMETER_ID, SPECIAL_ABILITY_AFFECTED_IN_PROGRESS_PARAMETER_ID);
    }

    /// <summary>What skaters and goalies both forget.</summary>
    protected void ResetCommonActions()
    {
        SetMovementMode(-1);
        SetSpeedMultiplier(1);
        ResetTriggers(
            IDLE_PARAMETER_ID, GO_TO_SETUP_PARAMETER_ID, WARP_TO_SETUP_PARAMETER_ID, GO_TO_BENCH_PARAMETER_ID,
            WARP_TO_BENCH_PARAMETER_ID, DUMB_COAST_PARAMETER_ID, CELEBRATE_PARAMETER_ID, DEJECT_PARAMETER_ID,
            PREPARE_RECEIVE_PASS_PARAMETER_ID, POKE_CHECK_PARAMETER_ID, BODY_CHECK_PARAMETER_ID,
            PASS_PARAMETER_ID, FLOAT_CLEARANCE_PARAMETER_ID, HARD_CLEARANCE_PARAMETER_ID, DEPOSSESS_PARAMETER_ID,
            READY_PARAMETER_ID);
        ClearFlags(POKE_CHECK_CHASE_PARAMETER_ID, BODY_CHECK_CHASE_PARAMETER_ID, SMASH_CHECKED_PARAMETER_ID);
    }

    protected void ResetTriggers(params ReadOnlySpan<int> triggers)
    {
        foreach (int trigger in triggers) Animator.ResetTrigger(trigger);
    }

    protected void ClearFlags(params ReadOnlySpan<int> flags)
    {
        foreach (int flag in flags) SetFlag(flag, false);
    }
}
