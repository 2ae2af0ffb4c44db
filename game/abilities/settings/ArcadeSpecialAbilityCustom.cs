namespace ZazovaZido;

/// <summary>An ability that belongs to no family.</summary>
public abstract class ArcadeSpecialAbilityCustom : ArcadeSpecialAbility;
