namespace ZazovaZido;

/// <summary>For how many seconds the jail holds at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelJailTime
{
    public float DisableDuration;
}
