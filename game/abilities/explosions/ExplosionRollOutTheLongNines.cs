namespace ZazovaZido;

/// <summary>The blast of the cannonball, which spares nobody.</summary>
public sealed class ExplosionRollOutTheLongNines : ExplosionDamage;
