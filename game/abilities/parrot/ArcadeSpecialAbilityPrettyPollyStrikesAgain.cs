namespace ZazovaZido;

/// <summary>A parrot fetches the puck; no shot hurts its owner meanwhile.</summary>
public sealed class ArcadeSpecialAbilityPrettyPollyStrikesAgain : ArcadeSpecialAbilityCustom
{
    /// <summary>Carries a <see cref="Parrot"/>.</summary>
    public required Template ParrotPrefab;
    public List<ArcadeSpecialAbilityLevelPrettyPollyStrikesAgain> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].Range);
}

/// <summary>From how many metres away the parrot fetches the puck at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelPrettyPollyStrikesAgain
{
    public float Range;
}
