namespace ZazovaZido;

/// <summary>The ability that puts a carrier in armour.</summary>
public sealed class ArcadeSpecialAbilityTisButAFleshWound : ArcadeSpecialAbility
{
    /// <summary>Heard when he is hit while it lasts.</summary>
    public AudioClip? CollisionAudioClip;
}
