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
