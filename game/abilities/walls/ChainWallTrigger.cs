namespace ZazovaZido;

/// <summary>Sends a player over an opponent's chain, without the puck and slow to get going again.</summary>
public sealed class ChainWallTrigger : WallTriggerBase
{
    protected override string WallTag => WallChain.Tag;

    protected override void ProcessWallCollision(Player player, Wall wall)
    {
        var match = player.Match;
        match.OnChainWallCollision.Raise(player, (WallChain)wall);
        if (match.Puck.PossessionPlayer == player) match.PuckGoesLoose();
        if (stateManager.StartChainChecked()) stateManager.StartCheckTelegraph();

        var caster = wall.CastingPlayer!.playerData;
        var settings = (ArcadeSpecialAbilityRaiseTheChain)caster.SpecialAbility!;
        var level = settings.SpecificLevels[caster.SpecialAbilityLevel];
        player.speedModifiers.AddFixedDuration(
            level.SpeedScale, settings.StunnedParticlesPrefab.GetValue(), level.SpeedScaleDuration);
    }
}
