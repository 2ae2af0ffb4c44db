namespace ZazovaZido;

/// <summary>The state of an ability that is aimed at one opponent.</summary>
public abstract class PlayerStateSpecialAbilityTargetPlayer<T> : PlayerStateSpecialAbilityTyped<T>
    where T : ArcadeSpecialAbilityTargetPlayer;
