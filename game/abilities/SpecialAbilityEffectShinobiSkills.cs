namespace ZazovaZido;

/// <summary>Makes a skater vanish and seem to be elsewhere.</summary>
public sealed class SpecialAbilityEffectShinobiSkills : SpecialAbilityEffect
{
    public Vector2 InvisiblePositionOffset { get; set; }
}
