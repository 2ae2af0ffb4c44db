namespace ZazovaZido;

/// <summary>Makes the blast rings of abilities.</summary>
public abstract class ExplosionManager : Component;
