namespace ZazovaZido;

/// <summary>Leaves a trail of coin heaps, over which the opponents fall.</summary>
public sealed class ArcadeSpecialAbilityRichesBeyondCompare : ArcadeSpecialAbilityCustom
{
    /// <summary>Carries a <see cref="HeapOfCoins"/>.</summary>
    public required Template CoinHeapPrefab;
    public QualityFieldGameObject CoinHeapCollisionParticlesPrefab = new();
    public float AlphaLevelForHumanCoinPiles, MinimumTimeBetweenDrops;
    public List<ArcadeSpecialAbilityLevelRichesBeyondCompare> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].TotalDuration);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].Damage);
}

/// <summary>The coin heaps at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelRichesBeyondCompare
{
    /// <summary>For how many seconds a heap stands, and for how many heaps are dropped.</summary>
    public float CoinHeapDuration, TotalDuration;

    /// <summary>The energy that an opponent loses on a heap.</summary>
    public float Damage;
}
