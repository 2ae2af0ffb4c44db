namespace ZazovaZido;

/// <summary>Holds an opponent in its user's spell.</summary>
public sealed class SpecialAbilityEffectMasterManipulator : SpecialAbilityEffect
{
    public Player? TargetPlayer { get; set; }
}
