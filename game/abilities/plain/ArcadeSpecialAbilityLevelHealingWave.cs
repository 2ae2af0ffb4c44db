namespace ZazovaZido;

/// <summary>The numbers of the healing wave at one level, which only its description uses.</summary>
public sealed class ArcadeSpecialAbilityLevelHealingWave
{
    public float RegenAmount, Range;
}
