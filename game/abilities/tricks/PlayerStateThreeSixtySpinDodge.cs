namespace ZazovaZido;

/// <summary>Begins the dance with a pirouette.</summary>
public sealed class PlayerStateThreeSixtySpinDodge : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityThreeSixtySpinDodge>
{
    public override AnimationState Animation => AnimationState.ThreeSixtySpinDodge;
}
