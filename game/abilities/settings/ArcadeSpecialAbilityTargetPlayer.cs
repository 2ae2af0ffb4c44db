namespace ZazovaZido;

/// <summary>An ability that is aimed at one opponent.</summary>
public abstract class ArcadeSpecialAbilityTargetPlayer : ArcadeSpecialAbility;
