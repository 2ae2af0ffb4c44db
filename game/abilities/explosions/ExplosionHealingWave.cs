namespace ZazovaZido;

/// <summary>The healing wave on its way, which gives energy and helps up whoever is knocked out.</summary>
public sealed class ExplosionHealingWave : Explosion
{
    /// <summary>Shown on each of them for a moment.</summary>
    public Template? HealedParticlesPrefab;

    protected override void AffectPlayer(Player player)
    {
        // Otherwise a gift that is small beside all his energy would leave him on the ice.
        if (player.stateManager.KnockedOut) player.energy.KnockedOutGetUpPercent = 0;
        player.energy.AddEnergy(MaximumEffect, GeneratingPlayer, fromRegen: false);
        ShowOn(player, HealedParticlesPrefab);
    }
}
