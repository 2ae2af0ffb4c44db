/*
 * Only names the club swing's animation; the base state runs the rest.
 */
namespace ZazovaZido;

/// <summary>Swings the club.</summary>
public sealed class PlayerStateAReallyBigStick : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityAReallyBigStick>
{
    public override AnimationState Animation => AnimationState.AReallyBigStick;
}
