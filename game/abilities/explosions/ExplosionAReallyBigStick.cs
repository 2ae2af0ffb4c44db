namespace ZazovaZido;

/// <summary>The tremor of the club, which staggers and slows skaters.</summary>
public sealed class ExplosionAReallyBigStick : Explosion
{
    protected override void AffectPlayer(Player player)
    {
        if (player.IsGoalieOrExtra) return;
        if (GeneratingPlayer?.specialAbility?.SpecialAbilityEffect is not SpecialAbilityEffectAReallyBigStick smash) return;
        player.stateManager.Stagger();

        // The end of play has lifted all slow-downs; one that came after it would last into the next play.
        if (!Match.StateManager.timeKeeping.inPlay) return;
        var stars = smash.ArcadeSpecialAbility.StunnedParticlesPrefab.GetValue();
        player.speedModifiers.AddFixedDuration(smash.Level.SpeedScale, stars, smash.Level.SpeedScaleDuration);
    }
}
