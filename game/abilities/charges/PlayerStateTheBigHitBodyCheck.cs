namespace ZazovaZido;

/// <summary>The check at the end of the big hit, which always shakes the puck loose and the victim off his stride.</summary>
public sealed class PlayerStateTheBigHitBodyCheck : PlayerStateBodyCheck
{
    SpecialAbilityEffectTheBigHit? Effect => Player.specialAbility?.SpecialAbilityEffect as SpecialAbilityEffectTheBigHit;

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
        if (effect.TargetPlayer is { Energy: > 0 } victim) victim.stateManager.Stagger();
        effect.EndHit();
    }
}
