namespace ZazovaZido;

/// <summary>Paws the ice and charges.</summary>
public sealed class PlayerStateBulldozerCharge : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityBulldozerCharge>
{
    public override AnimationState Animation => AnimationState.BulldozerCharge;
}
