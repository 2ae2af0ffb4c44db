namespace ZazovaZido;

/// <summary>The ability that spins a carrier away from every check.</summary>
public sealed class ArcadeSpecialAbilityThreeSixtySpinDodge : ArcadeSpecialAbility
{
    /// <summary>Heard at each check that he avoids.</summary>
    public AudioClip? AvoidanceAudioClip;
}
