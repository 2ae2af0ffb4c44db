namespace ZazovaZido;

/// <summary>How much energy the wave gives at one level, and how far it runs.</summary>
public sealed class ArcadeSpecialAbilityLevelHealingWave
{
    public float RegenAmount, Range;
}
