namespace ZazovaZido;

/// <summary>The roar on its way, which scales all powers of those whom it reaches.</summary>
public sealed class ExplosionTerrifyingRoar : ExplosionAttributes
{
    /// <summary>Shown on each of them for a moment.</summary>
    public Template? FrightParticlesPrefab;

    protected override void AffectPlayer(Player player)
    {
        // The end of play has lifted all modifiers; one that came after it would last through the next play.
        if (!Match.StateManager.timeKeeping.inPlay) return;
        var modifiers = player.arcadeAttributes.AddAllAttributesModifier(MaximumEffect, rescaleEnergy: true);
        Manager.OnExplosionStartedAttributeModifiers.Raise(this, modifiers);
        ShowOn(player, FrightParticlesPrefab);
    }
}
