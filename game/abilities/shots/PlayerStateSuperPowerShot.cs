/*
 * At the animation's action mark it shoots the puck, sets off a blast there and then lets the base
 * state announce the action. Range, damage and shot power come from the ability's level.
 */
namespace ZazovaZido;

/// <summary>Strikes the puck so hard that the ice around it explodes.</summary>
public sealed class PlayerStateSuperPowerShot : PlayerStateSpecialAbilityShot<ArcadeSpecialAbilitySuperPowerShot>
{
    public override AnimationState Animation => AnimationState.SuperPowerShot;

    protected override float ErrorRange => PlayerConstants.SPECIAL_SUPER_POWER_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    protected override float SpeedAt(float intensity) => Player.GetSpecialSuperPowerShotSpeed(intensity);

    protected override void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        var settings = SpecialAbilityData;
        var level = settings.SpecificLevels[SpecialAbilityLevel];
        DoShot(level.ShotPowerModifier);
        // The blast is centred on the puck, not the shooter, who is excluded from it. No target
        // team is named, so his team-mates are not spared here.
        Match.ExplosionManager!.AddExplosion(settings.InitialHitDamageExplosionPrefab.GetValue()!, targetTeam: null,
            excludePlayer: Player, Puck.RinkPosition, level.InitialHitDamageEffectRange, level.InitialHitDamageEffectDamage,
            settings.InitialHitDamageEffectScalesWithDistance, ExplosionManager.kDefaultSpeed, generatingPlayer: Player);
        base.OnSpecialActionEvent(animationStateHash, animationStateTagHash);
    }
}
