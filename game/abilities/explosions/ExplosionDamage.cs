namespace ZazovaZido;

/// <summary>A blast that takes energy, staggers skaters and fells a goalie whom it empties.</summary>
public class ExplosionDamage : Explosion
{
    protected override void AffectPlayer(Player player)
    {
        if (player.specialAbility is { TheBigHitEffectActive: true }) return;
        float damage = EffectScalesWithDistance ? MaximumEffect * (1 - ElapsedNormalised) : MaximumEffect;
        player.energy.TakeDamage(damage, GeneratingPlayer);
        if (player.IsOutfield && player.Energy > 0) player.stateManager.Stagger();
        if (player.IsGoalieOrExtra && player.Energy == 0 && !player.stateManager.SmashChecked) Fell(player);
    }

    void Fell(Player goalie)
    {
        if (Match.Puck.PossessionPlayer == goalie)
        {
            Match.PuckGoesLoose();
            Match.Puck.SetVelocity(Vector3.Zero);
            Match.Puck.SetAngularVelocity(Vector3.Zero);
        }
        goalie.stateManager.StartSmashChecked(GeneratingPlayer);
    }
}

/// <summary>The blast of the cannonball, which spares nobody.</summary>
public sealed class ExplosionRollOutTheLongNines : ExplosionDamage;

/// <summary>The shockwave of the astronaut's landing.</summary>
public sealed class ExplosionToInfinity : ExplosionDamage;
