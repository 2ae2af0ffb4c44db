namespace ZazovaZido;

/// <summary>How far the smash reaches at one level, and how much and how long it slows.</summary>
public sealed class ArcadeSpecialAbilityLevelAReallyBigStick
{
    public float EffectRange, SpeedScale, SpeedScaleDuration;
}
