namespace ZazovaZido;

/// <summary>The state of the one ability whose settings are a <typeparamref name="T"/>; that is how the two are paired.</summary>
public abstract class PlayerStateSpecialAbilityTyped<T> : PlayerStateSpecialAbility where T : ArcadeSpecialAbility
{
    public new T SpecialAbilityData => (T)base.SpecialAbilityData;
}

/// <summary>The state of an ability that makes somebody stronger or weaker.</summary>
public abstract class PlayerStateSpecialAbilityAttributes<T> : PlayerStateSpecialAbilityTyped<T>
    where T : ArcadeSpecialAbilityAttributes;

/// <summary>The state of an ability that belongs to no family.</summary>
public abstract class PlayerStateSpecialAbilityCustom<T> : PlayerStateSpecialAbilityTyped<T> where T : ArcadeSpecialAbilityCustom;

/// <summary>The state of an ability that is aimed at one opponent.</summary>
public abstract class PlayerStateSpecialAbilityTargetPlayer<T> : PlayerStateSpecialAbilityTyped<T>
    where T : ArcadeSpecialAbilityTargetPlayer;

/// <summary>The state of an ability that is aimed at several opponents.</summary>
public abstract class PlayerStateSpecialAbilityTargetPlayers<T> : PlayerStateSpecialAbilityTyped<T>
    where T : ArcadeSpecialAbilityTargetPlayers;

/// <summary>The state of an ability that raises a wall; the computer doesn't lock the puck into its own zone.</summary>
public abstract class PlayerStateSpecialAbilityWall<T> : PlayerStateSpecialAbilityTyped<T> where T : ArcadeSpecialAbilityWall
{
    public override float GetSpecialAbilityOpportunity() => PuckIsInOwnThird ? 0 : base.GetSpecialAbilityOpportunity();
}
