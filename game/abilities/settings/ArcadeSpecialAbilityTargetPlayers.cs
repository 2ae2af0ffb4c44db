namespace ZazovaZido;

/// <summary>An ability that is aimed at several opponents.</summary>
public abstract class ArcadeSpecialAbilityTargetPlayers : ArcadeSpecialAbility;
