namespace ZazovaZido;

/// <summary>The chain at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelRaiseTheChain : ArcadeSpecialAbilityLevelWall
{
    /// <summary>The share of his speed that a tripped player keeps, and for how many seconds.</summary>
    public float SpeedScale, SpeedScaleDuration;
}
