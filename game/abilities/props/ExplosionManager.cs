namespace ZazovaZido;

/// <summary>Announces the blast rings of abilities; none sets one off yet.</summary>
public sealed class ExplosionManager : Component
{
    public readonly Event<Explosion> OnExplosion = new();
}
