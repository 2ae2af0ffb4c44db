namespace ZazovaZido;

/// <summary>The tremor of the club, which staggers and slows skaters.</summary>
public sealed class ExplosionAReallyBigStick : Explosion
{
    protected override void AffectPlayer(Player player)
    {
        if (player.IsGoalieOrExtra) return;
        if (GeneratingPlayer?.specialAbility?.SpecialAbilityEffect is not SpecialAbilityEffectAReallyBigStick smash) return;
        var stars = smash.ArcadeSpecialAbility.StunnedParticlesPrefab.GetValue();
        player.speedModifiers.AddFixedDuration(smash.Level.SpeedScale, stars, smash.Level.SpeedScaleDuration);
        player.stateManager.Stagger();
    }
}
