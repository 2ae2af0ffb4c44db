namespace ZazovaZido;

/// <summary>Rewinds play to the last faceoff; no shot hurts its user meanwhile.</summary>
public sealed class ArcadeSpecialAbilityBackToTheFaceOff : ArcadeSpecialAbilityCustom
{
    /// <summary>Shown at her backpack while she winds up.</summary>
    public QualityFieldGameObject ParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelBackToTheFaceOff> SpecificLevels = [];
}

/// <summary>The rewind at one level, which changes nothing but the cooldown.</summary>
public sealed class ArcadeSpecialAbilityLevelBackToTheFaceOff;
