namespace ZazovaZido;

/// <summary>For how many seconds it would last at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelZimbus3000
{
    public float EffectDuration;
}
