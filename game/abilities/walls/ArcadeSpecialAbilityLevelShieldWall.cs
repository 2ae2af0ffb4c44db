namespace ZazovaZido;

/// <summary>The shield wall at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelShieldWall : ArcadeSpecialAbilityLevelWall
{
    /// <summary>The energy that an opponent loses each time he runs into it.</summary>
    public float EffectDamage;
}
