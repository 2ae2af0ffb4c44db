namespace ZazovaZido;

/// <summary>A ring that changes the attributes of those whom it reaches, and reports each change through the manager.</summary>
public abstract class ExplosionAttributes : Explosion;
