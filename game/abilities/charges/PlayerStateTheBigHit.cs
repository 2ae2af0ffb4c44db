namespace ZazovaZido;

/// <summary>Winds up and runs; the check at the end is a state of its own.</summary>
public sealed class PlayerStateTheBigHit : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityTheBigHit>
{
    public override AnimationState Animation => AnimationState.TheBigHit;

    protected override bool SetAnimationStateSkateOnExit => false;
    protected override bool FinishesOnExit =>
        Ability.SpecialAbilityEffect is not SpecialAbilityEffectTheBigHit { IsHitting: true };
}
