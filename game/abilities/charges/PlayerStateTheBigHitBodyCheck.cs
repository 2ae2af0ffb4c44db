namespace ZazovaZido;

/// <summary>The check at the end of the big hit, which always shakes the puck loose and the victim off his stride.</summary>
public sealed class PlayerStateTheBigHitBodyCheck : PlayerStateBodyCheck
{
    SpecialAbilityEffectTheBigHit? Effect => Player.specialAbility?.SpecialAbilityEffect as SpecialAbilityEffectTheBigHit;

    /// <summary>It lands as soon as he touches his man: at this speed he would be past him by the end of the wind-up.</summary>
    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (Effect?.TargetPlayer is { } target && StateManager.playersInBodyCheckRange.Contains(target)) OnHitEvent(0, 0);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateExit(animator, state, layer);
        Effect?.EndHit();
    }

    protected override void OnHitEvent(int stateHash, int tagHash)
    {
        if (Effect is not { IsHitting: true } effect) return;
        base.OnHitEvent(stateHash, tagHash);
        Match.PuckGoesLoose();

        // Somebody else's ability may have begun in this very frame, and then the puck waits like everybody.
        if (TimeIsFrozen) Match.Puck.Frozen = true;
        if (effect.TargetPlayer is { Energy: > 0 } victim) victim.stateManager.Stagger();
        effect.EndHit();
    }
}
