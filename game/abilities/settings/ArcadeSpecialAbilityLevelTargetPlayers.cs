namespace ZazovaZido;

/// <summary>How many opponents an ability takes aim at, at one level.</summary>
public class ArcadeSpecialAbilityLevelTargetPlayers
{
    public int MaximumTargetPlayers;
}
