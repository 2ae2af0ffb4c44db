namespace ZazovaZido;

/// <summary>What share of their powers the roar leaves its victims at one level, for how long, and how far it carries.</summary>
public sealed class ArcadeSpecialAbilityLevelTerrifyingRoar
{
    public float DebuffAmount, DebuffDuration, Range;
}
