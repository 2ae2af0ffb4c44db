namespace ZazovaZido;

/// <summary>The ability that puts a carrier in armour.</summary>
public sealed class ArcadeSpecialAbilityTisButAFleshWound : ArcadeSpecialAbilityAttributes
{
    /// <summary>Heard when he is hit while it lasts.</summary>
    public AudioClip? CollisionAudioClip;
    public List<ArcadeSpecialAbilityLevelTisButAFleshWound> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].BuffDuration);
    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].BuffAmount);
}

/// <summary>The armour at one level; the buff scales his hit points.</summary>
public sealed class ArcadeSpecialAbilityLevelTisButAFleshWound : ArcadeSpecialAbilityLevelAttributes;
