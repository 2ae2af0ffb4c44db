namespace ZazovaZido;

/// <summary>The roar on its way, which scales all powers of those whom it reaches.</summary>
public sealed class ExplosionTerrifyingRoar : ExplosionAttributes
{
    /// <summary>Shown on each of them for a moment.</summary>
    public Template? FrightParticlesPrefab;

    protected override void AffectPlayer(Player player)
    {
        var modifiers = player.arcadeAttributes.AddAllAttributesModifier(MaximumEffect, rescaleEnergy: true);
        Manager.OnExplosionStartedAttributeModifiers.Raise(this, modifiers);
        FrightParticlesPrefab?.Copy(player.Owner).Destroy(kDestroyDuration);
    }
}
