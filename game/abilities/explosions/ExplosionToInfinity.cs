namespace ZazovaZido;

/// <summary>The shockwave of the astronaut's landing.</summary>
public sealed class ExplosionToInfinity : ExplosionDamage;
