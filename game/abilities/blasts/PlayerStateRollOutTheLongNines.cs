/*
 * Fires the puck when the animation's action event arrives, with the power modifier of the
 * skater's level. The aiming error follows from the accuracy, the speed from the shot's intensity,
 * and the starting point from the cannon's muzzle.
 */
namespace ZazovaZido;

/// <summary>Aims and fires the cannon.</summary>
public sealed class PlayerStateRollOutTheLongNines : PlayerStateSpecialAbilityShot<ArcadeSpecialAbilityRollOutTheLongNines>
{
    public override AnimationState Animation => AnimationState.RollOutTheLongNines;

    protected override float ErrorRange =>
        PlayerConstants.SPECIAL_ROLL_OUT_THE_LONG_NINES_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    /// <summary>
    /// Null when the skater's effect is missing or of another type.
    /// </summary>
    protected override Vector3? PuckShotOverrideInitialPosition =>
        (Ability.SpecialAbilityEffect as SpecialAbilityEffectRollOutTheLongNines)?.EndOfCannonPosition;

    protected override float SpeedAt(float intensity) => Player.GetSpecialRollOutTheLongNinesShotSpeed(intensity);

    protected override void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        DoShot(SpecialAbilityData.SpecificLevels[SpecialAbilityLevel].ShotPowerModifier);
        base.OnSpecialActionEvent(animationStateHash, animationStateTagHash);
    }
}
