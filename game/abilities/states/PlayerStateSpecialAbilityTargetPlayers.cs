namespace ZazovaZido;

/// <summary>The state of an ability that is aimed at several opponents.</summary>
public abstract class PlayerStateSpecialAbilityTargetPlayers<T> : PlayerStateSpecialAbilityTyped<T>
    where T : ArcadeSpecialAbilityTargetPlayers;
