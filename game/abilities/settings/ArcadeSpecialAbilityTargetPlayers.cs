namespace ZazovaZido;

/// <summary>An ability that is aimed at several opponents.</summary>
public abstract class ArcadeSpecialAbilityTargetPlayers : ArcadeSpecialAbility;

/// <summary>How many opponents an ability takes aim at, at one level.</summary>
public class ArcadeSpecialAbilityLevelTargetPlayers
{
    public int MaximumTargetPlayers;
}

/// <summary>An ability that is aimed at one opponent.</summary>
public abstract class ArcadeSpecialAbilityTargetPlayer : ArcadeSpecialAbility;
