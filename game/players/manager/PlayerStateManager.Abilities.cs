/*
 * Carries a special ability from request to end, and marks a player as the victim of another's.
 * SetSpecialAbilityType must find a state first; until then the opportunity is 0 and starting or
 * releasing does nothing. Starting fires the state's trigger, raises the progress flag and blocks
 * other abilities across the match. Until the graph takes that trigger, the request can still be
 * withdrawn and all of this undone.
 */
namespace ZazovaZido;

// Using a special ability, and being its victim.
public partial class PlayerStateManager
{
    public PlayerStateSpecialAbility? SpecialAbilityState { get; private set; }
    public virtual bool SpecialAbilityInProgress => Animator.GetBool(SPECIAL_ABILITY_IN_PROGRESS_PARAMETER_ID);
    public virtual bool SpecialAbilityAffectedInProgress => Animator.GetBool(SPECIAL_ABILITY_AFFECTED_IN_PROGRESS_PARAMETER_ID);

    /// <summary>
    /// Matches the exact type, so a state of a derived class does not count. Without a match the
    /// ability becomes null.
    /// </summary>
    public void SetSpecialAbilityType(Type type)
    {
        SpecialAbilityState = Animator.Behaviours<PlayerStateSpecialAbility>().FirstOrDefault(state => state.GetType() == type);
        SpecialAbilityState?.GetStateManager(Animator);
    }

    /// <summary>
    /// The team's limits come first: with 30 between activations and the last one at 100, the
    /// answer is 0 at 120, and the state itself is asked from 130 on.
    /// </summary>
    public float GetSpecialAbilityOpportunity()
    {
        if (SpecialAbilityState is null) return 0;
        var difficulty = player.team.teamDifficultySettings;
        bool allowed = difficulty.canSpecialAbility
            && Time.Now - player.team.teamAttitude.lastSpecialAbilityActivationTime
                >= difficulty.durationBetweenSpecialAbilityActivations
            && Match.StateManager.timeKeeping.ElapsedPeriodRealtime >= difficulty.durationInPeriodBeforeSpecialAbilityActivations;
        return allowed ? SpecialAbilityState.GetSpecialAbilityOpportunity() : 0;
    }

    public void StartSpecialAbility()
    {
        if (SpecialAbilityState is null || !IsFreeAndSteady || Match.SpecialAbilityManager.BlockOtherSpecialAbilities) return;
        // A refused start leaves immunity, flag and block untouched.
        if (!Begin(SpecialAbilityState.TriggerParameterHash)) return;
        // An ability that is charged first leaves him open to checks until
        // ReleaseSpecialAbilityCharge makes him immune.
        player.immuneToChecks = player.specialAbility is { IsInstantaneous: true };
        ResetDepossessTrigger();
        SetFlag(SPECIAL_ABILITY_IN_PROGRESS_PARAMETER_ID, true);
        Match.SpecialAbilityManager.BlockOtherSpecialAbilities = true;
    }

    public void ReleaseSpecialAbilityCharge()
    {
        if (SpecialAbilityState is null || !IsActive || IsActionBlocked || !IsAnimationStateSafe || RequestActiveActionOverride())
            return;
        player.immuneToChecks = true;
        SpecialAbilityState.ReleaseCharge();
    }

    /// <summary>
    /// Clears the flag alone; immunity and the match-wide block are left as they are.
    /// </summary>
    public void FinishSpecialAbility() => Animator.SetBool(SPECIAL_ABILITY_IN_PROGRESS_PARAMETER_ID, false);

    /// <summary>Gives the ability up, whether he has begun it or only asked for it.</summary>
    public void AbandonSpecialAbility()
    {
        // Withdrawing covers a request still waiting; the call after it also ends an ability
        // already begun.
        WithdrawSpecialAbilityRequest();
        FinishSpecialAbility();
    }

    public void SetSpecialAbilityBigHitBodyCheckTrigger() => Fire(SPECIAL_ABILITY_THE_BIG_HIT_BODY_CHECK_ID);

    public void StartSpecialAbilityAffectedJailed() => BecomeVictim(SPECIAL_ABILITY_AFFECTED_JAILED_PARAMETER_ID);
    public void StartSpecialAbilityAffectedSeduced() => BecomeVictim(SPECIAL_ABILITY_AFFECTED_SEDUCED_PARAMETER_ID);
    public void StartSpecialAbilityAffectedEgged() => BecomeVictim(SPECIAL_ABILITY_AFFECTED_EGGED_PARAMETER_ID);
    public void FinishSpecialAbilityAffected() => Animator.SetBool(SPECIAL_ABILITY_AFFECTED_IN_PROGRESS_PARAMETER_ID, false);

    public void StartSpecialAbilityThreeSixtySpinDodgeAway()
    {
        if (!player.Frozen) Fire(SPECIAL_ABILITY_THREE_SIXTY_SPIN_DODGE_AWAY_PARAMETER_ID);
    }

    /// <summary>Something has come between the button and the ability's state.</summary>
    void WithdrawSpecialAbilityRequest()
    {
        // A trigger that is still set has not been taken by the graph. Once it has, the ability is
        // under way and is not touched here.
        if (SpecialAbilityState is null || !Animator.GetBool(SpecialAbilityState.TriggerParameterHash)) return;
        Animator.ResetTrigger(SpecialAbilityState.TriggerParameterHash);
        FinishSpecialAbility();
        player.immuneToChecks = false;
        Match.SpecialAbilityManager.BlockOtherSpecialAbilities = false;
    }

    void BecomeVictim(int trigger)
    {
        // Comes first, or his own waiting trigger could still start his ability while he is a
        // victim.
        WithdrawSpecialAbilityRequest();
        SetFlag(SPECIAL_ABILITY_AFFECTED_IN_PROGRESS_PARAMETER_ID, true);
        Fire(trigger);
    }
}
