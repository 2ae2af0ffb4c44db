namespace ZazovaZido;

/// <summary>An opponent vanishes in smoke, and appears again where he is of no use.</summary>
public sealed class ArcadeSpecialAbilityAlaShazam : ArcadeSpecialAbilityTargetPlayer
{
    public QualityFieldGameObject TargetPlayerOscuringParticlesPrefab = new();

    /// <summary>Shown where he appears.</summary>
    public QualityFieldGameObject ArrivalParticlesPrefab = new();

    /// <summary>The seconds from the smoke to the teleport.</summary>
    public float ActivateTeleportDelay = 0.5f;
    public List<ArcadeSpecialAbilityLevelAlaShazam> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].TeleportDistance);
}

/// <summary>How many metres at most the victim is moved at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelAlaShazam
{
    public float TeleportDistance;
}
