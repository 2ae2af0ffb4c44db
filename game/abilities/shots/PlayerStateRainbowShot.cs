/*
 * Fires at the animation's action mark; if the state is left before that mark, no shot is made and
 * the inherited state breaks the ability off.
 */
namespace ZazovaZido;

/// <summary>Fires the rainbow shot.</summary>
public sealed class PlayerStateRainbowShot : PlayerStateSpecialAbilityShot<ArcadeSpecialAbilityRainbowShot>
{
    public override AnimationState Animation => AnimationState.RainbowShot;

    protected override float ErrorRange => PlayerConstants.SPECIAL_RAINBOW_SHOT_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    protected override float SpeedAt(float intensity) => Player.GetSpecialRainbowShotShotSpeed(intensity);

    protected override void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        // The level is used directly as an index, so SpecificLevels needs an entry for it.
        DoShot(SpecialAbilityData.SpecificLevels[SpecialAbilityLevel].ShotPowerModifier);
        base.OnSpecialActionEvent(animationStateHash, animationStateTagHash);
    }
}
