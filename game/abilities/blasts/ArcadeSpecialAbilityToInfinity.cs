namespace ZazovaZido;

/// <summary>A leap by jetpack, towards the goal or the puck, that ends in a shockwave.</summary>
public sealed class ArcadeSpecialAbilityToInfinity : ArcadeSpecialAbilityCustom
{
    /// <summary>The share of the greatest height, over the second up and the second down.</summary>
    public Curve AscendHeight = new(), DescendHeight = new();
    public QualityFieldExplosion ExplosionPrefab = new();
    public bool EffectScalesWithDistance;

    /// <summary>The flame: an emitter and a trail.</summary>
    public QualityFieldGameObject ParticlesPrefab = new();

    /// <summary>Of the flame: y above her feet, z behind her.</summary>
    public Vector3 ParticlesOffset;
    public List<ArcadeSpecialAbilityLevelToInfinity> SpecificLevels = [];
}

/// <summary>How far the leap goes at one level, and how far and how hard its landing is felt.</summary>
public sealed class ArcadeSpecialAbilityLevelToInfinity
{
    public float FlightRange, ShockwaveRange, ShockwaveDamage;
}
