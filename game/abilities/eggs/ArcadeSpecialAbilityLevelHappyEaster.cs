namespace ZazovaZido;

/// <summary>The eggs at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelHappyEaster : ArcadeSpecialAbilityLevelTargetPlayers
{
    /// <summary>Each second an egg loses its prisoner's body-check power of these.</summary>
    public float EggHP;
}
