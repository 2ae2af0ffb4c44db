namespace ZazovaZido;

/// <summary>For how many seconds he is invisible at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelShinobiSkills
{
    public float EffectDuration;
}
