namespace ZazovaZido;

/// <summary>A special ability of the arcade game.</summary>
public class ArcadeSpecialAbility : SpecialAbilityData
{
    public enum AbilityGroup { Shooter, Defender, Mover }

    public AbilityGroup Group;
}
