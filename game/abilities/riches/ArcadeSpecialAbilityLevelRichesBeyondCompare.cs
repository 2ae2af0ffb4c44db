namespace ZazovaZido;

/// <summary>The coin heaps at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelRichesBeyondCompare
{
    /// <summary>For how many seconds a heap stands, and for how many heaps are dropped.</summary>
    public float CoinHeapDuration, TotalDuration;

    /// <summary>The energy that an opponent loses on a heap.</summary>
    public float Damage;
}
