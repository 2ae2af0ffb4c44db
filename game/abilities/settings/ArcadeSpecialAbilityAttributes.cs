namespace ZazovaZido;

/// <summary>An ability that makes somebody stronger or weaker for a while.</summary>
public abstract class ArcadeSpecialAbilityAttributes : ArcadeSpecialAbility;
