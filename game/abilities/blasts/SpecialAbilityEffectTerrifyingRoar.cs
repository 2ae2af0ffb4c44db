/*
 * Sets off a blast round the skater, aimed at the opposing team, when the action event comes. The
 * base class is given the blast in Explosion and the length of the weakening in ModifierDuration.
 */
namespace ZazovaZido;

/// <summary>Sends the roar over the ice, and gives its victims their strength back in time.</summary>
public sealed class SpecialAbilityEffectTerrifyingRoar : SpecialAbilityEffectExplosionAttributes
{
    public ArcadeSpecialAbilityTerrifyingRoar ArcadeSpecialAbility => (ArcadeSpecialAbilityTerrifyingRoar)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnTerrifyingRoarEffectActiveStateChange;

    ArcadeSpecialAbilityLevelTerrifyingRoar Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Created()
    {
        base.Created();
        // Taken once, at creation; the range and the amount are read anew at each roar.
        ModifierDuration = Level.DebuffDuration;

        var roar = KeepForRehearsal(ArcadeSpecialAbility.ExplosionPrefab);
        // The fright particles hang on the kept roar, so that they are there for the rehearsal
        // too. A missing link anywhere in the chain just skips them.
        roar?.Get<ExplosionTerrifyingRoar>()?.FrightParticlesPrefab?.Copy(roar);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        Explosion = Match.ExplosionManager!.AddExplosion(
            ArcadeSpecialAbility.ExplosionPrefab.GetValue()!, Player.team.OpposingTeam, excludePlayer: null, Player.RinkPosition,
            Level.Range, Level.DebuffAmount, ArcadeSpecialAbility.EffectScalesWithDistance,
            ExplosionManager.kDefaultSpeed, Player);
        Match.OnTerrifyingRoarStarted.Raise();
    }
}
