/*
 * Only picks the animation; the inherited state runs the freeze, action and finish.
 */
namespace ZazovaZido;

/// <summary>Opens the purse.</summary>
public sealed class PlayerStateRichesBeyondCompare : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityRichesBeyondCompare>
{
    public override AnimationState Animation => AnimationState.RichesBeyondCompare;
}
