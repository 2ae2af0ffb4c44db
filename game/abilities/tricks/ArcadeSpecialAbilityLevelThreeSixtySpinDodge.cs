namespace ZazovaZido;

/// <summary>For how many seconds no check touches her at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelThreeSixtySpinDodge
{
    public float EffectDuration;
}
