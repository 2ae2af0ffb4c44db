namespace ZazovaZido;

/// <summary>How near the puck must be at one level, and for how many seconds the spell holds.</summary>
public sealed class ArcadeSpecialAbilityLevelMasterManipulator
{
    public float Range, DisableDuration;
}
