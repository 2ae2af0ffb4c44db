namespace ZazovaZido;

/// <summary>The carrier charges at the goal like a bull, over everybody in his way.</summary>
public sealed class ArcadeSpecialAbilityBulldozerCharge : ArcadeSpecialAbilityCustom
{
    public required Template RedRagPrefab;

    /// <summary>The steam from one side of his head.</summary>
    public QualityFieldGameObject HeadSteamParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelBulldozerCharge> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].BodyCheckPowerMultiplier);
}

/// <summary>How many times his usual check power the charge has at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelBulldozerCharge
{
    public float BodyCheckPowerMultiplier;
}
