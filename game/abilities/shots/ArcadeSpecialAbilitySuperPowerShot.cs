namespace ZazovaZido;

/// <summary>A shot whose blast hurts everybody around the shooter.</summary>
public sealed class ArcadeSpecialAbilitySuperPowerShot : ArcadeSpecialAbilityShot
{
    /// <summary>Carries an <see cref="Explosion"/>.</summary>
    public QualityFieldGameObject InitialHitDamageExplosionPrefab = new();
    public bool InitialHitDamageEffectScalesWithDistance;
    public List<ArcadeSpecialAbilityLevelSuperPowerShot> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].ShotPowerModifier);
}
