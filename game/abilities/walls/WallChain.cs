namespace ZazovaZido;

/// <summary>A chain across the rink that trips those who run into it.</summary>
public sealed class WallChain : Wall
{
    public const string Tag = "SpecialAbilityChain", WobbleTrigger = "Wobble";

    static readonly int kWobbleParameterId = Animator.Hash(WobbleTrigger);

    public override void Setup(
        Player player, float effectDamage, float zPositionFirst, float zPositionSecond, bool useZPositionSecond)
    {
        base.Setup(player, effectDamage, zPositionFirst, zPositionSecond, useZPositionSecond);
        Listen(player.Match.OnChainWallCollision, OnChainWallCollision);
    }

    void OnChainWallCollision(Player player, WallChain chain)
    {
        if (chain == this) Animator.SetTrigger(kWobbleParameterId);
    }
}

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

/// <summary>Lets one of a chain's sounds be heard each time it is raised.</summary>
public sealed class WallChainRandomSound : Component
{
    /// <summary>Each plays its sound when it is shown.</summary>
    public required SceneObject[] Sounds;

    protected override void Created() => HideAll();
    protected override void WhenEnabled() => Rng.Cosmetic.Pick(Sounds)?.SetActive(true);
    protected override void WhenDisabled() => HideAll();

    void HideAll()
    {
        foreach (var sound in Sounds) sound.SetActive(false);
    }
}
