namespace ZazovaZido;

/// <summary>Sends a wave over the ice that heals her own team; the computer waits until a mate in reach is hurt.</summary>
public sealed class PlayerStateHealingWave : PlayerStateSpecialAbilityAttributes<ArcadeSpecialAbilityHealingWave>
{
    /// <summary>Whoever has less than this share of his energy is hurt.</summary>
    const float HurtBelow = 0.6f;

    public override AnimationState Animation => AnimationState.HealingWave;

    ArcadeSpecialAbilityLevelHealingWave Level => SpecialAbilityData.SpecificLevels[SpecialAbilityLevel];

    public override float GetSpecialAbilityOpportunity()
    {
        foreach (var mate in Team.ActiveRinkPlayers)
            if (mate != Player && mate.EnergyNormalisedToScaledHP < HurtBelow
                && Vector2.Distance(mate.RinkPosition, Player.RinkPosition) < Level.Range) return 1;
        return 0;
    }

    protected override void WhenBound()
    {
        base.WhenBound();
        if (Ability.ArcadeSpecialAbility is not ArcadeSpecialAbilityHealingWave settings) return;

        // Never shown: it has the shaders of the wave and of its gift readied while the match loads.
        var sample = World.Spawn(settings.ExplosionPrefab!.Build().Inactive(), Ability.Owner);
        sample.Get<ExplosionHealingWave>()?.HealedParticlesPrefab?.Copy(sample);
    }

    protected override void OnSpecialActionEvent(int animationStateHash, int animationStateTagHash)
    {
        Match.ExplosionManager!.AddExplosion(
            SpecialAbilityData.ExplosionPrefab!, Team, excludePlayer: null, Player.RinkPosition, Level.Range, Level.RegenAmount,
            SpecialAbilityData.EffectScalesWithDistance, ExplosionManager.kDefaultSpeed, Player);
        base.OnSpecialActionEvent(animationStateHash, animationStateTagHash);
    }
}
