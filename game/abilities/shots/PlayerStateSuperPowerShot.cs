namespace ZazovaZido;

/// <summary>Strikes the puck so hard that the ice around it explodes.</summary>
public sealed class PlayerStateSuperPowerShot : PlayerStateSpecialAbilityShot<ArcadeSpecialAbilitySuperPowerShot>
{
    public override AnimationState Animation => AnimationState.SuperPowerShot;

    protected override float ErrorRange => PlayerConstants.SPECIAL_SUPER_POWER_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    protected override float SpeedAt(float intensity) => Player.GetSpecialSuperPowerShotSpeed(intensity);

    protected override void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        DoShot(SpecialAbilityData.SpecificLevels[SpecialAbilityLevel].ShotPowerModifier);
        base.OnSpecialActionEvent(animationStateHash, animationStateTagHash);
    }
}
