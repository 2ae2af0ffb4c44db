/*
 * Fires at the animation's action mark with the level's power multiplier; error range and speed
 * come from the howitzer's own tuning.
 */
namespace ZazovaZido;

/// <summary>Winds up and fires the howitzer shot.</summary>
public sealed class PlayerStateHowitzer : PlayerStateSpecialAbilityShot<ArcadeSpecialAbilityHowitzer>
{
    public override AnimationState Animation => AnimationState.Howitzer;

    protected override float ErrorRange => PlayerConstants.SPECIAL_HOWITZER_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    protected override float SpeedAt(float intensity) => Player.GetSpecialHowitzerShotSpeed(intensity);

    protected override void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        // Comes before the base call, which tells the match's listeners that the action has been
        // done.
        DoShot(SpecialAbilityData.SpecificLevels[SpecialAbilityLevel].ShotPowerModifier);
        base.OnSpecialActionEvent(animationStateHash, animationStateTagHash);
    }
}
