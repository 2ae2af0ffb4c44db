namespace ZazovaZido;

/// <summary>The state of an ability that makes somebody stronger or weaker.</summary>
public abstract class PlayerStateSpecialAbilityAttributes<T> : PlayerStateSpecialAbilityTyped<T>
    where T : ArcadeSpecialAbilityAttributes;
