namespace ZazovaZido;

/// <summary>The state of an ability that belongs to no family.</summary>
public abstract class PlayerStateSpecialAbilityCustom<T> : PlayerStateSpecialAbilityTyped<T> where T : ArcadeSpecialAbilityCustom;
