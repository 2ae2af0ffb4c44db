namespace ZazovaZido;

/// <summary>A shout that makes a skater a giant until his energy has run out.</summary>
public sealed class ArcadeSpecialAbilityMightyShout : ArcadeSpecialAbilityAttributes
{
    public List<ArcadeSpecialAbilityLevelMightyShout> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].BuffDuration);
    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].BuffAmount);
}

/// <summary>The shout at one level; its duration is how long a full bar of energy lasts.</summary>
public sealed class ArcadeSpecialAbilityLevelMightyShout : ArcadeSpecialAbilityLevelAttributes;
