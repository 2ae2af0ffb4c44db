/*
 * Answers the ability's action event with a blast ahead of the skater, and frees the puck if
 * somebody carries it. The club is shown for as long as the base class calls the hands busy, and
 * the finish event ends the effect.
 */
namespace ZazovaZido;

/// <summary>Brings the club down on the ice: a ring spreads, and whoever has the puck loses it.</summary>
public sealed class SpecialAbilityEffectAReallyBigStick : SpecialAbilityEffect
{
    const float SlowestSpill = 14, FastestSpill = 19;

    public ArcadeSpecialAbilityAReallyBigStick ArcadeSpecialAbility => (ArcadeSpecialAbilityAReallyBigStick)Settings;
    public ArcadeSpecialAbilityLevelAReallyBigStick Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override Event<Player, bool> ActiveStateChange => Manager.OnAReallyBigStickEffectActiveStateChange;

    CarriedWeapon Club => field ??= new(this, "BruiserCaveman_club_Bone001") { DrawnScale = 1.7f };

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetHandsBusy(bool busy) => Club.SetDrawn(busy);

    protected override void Created()
    {
        base.Created();

        KeepForRehearsal(ArcadeSpecialAbility.ExplosionPrefab);
        KeepForRehearsal(ArcadeSpecialAbility.StunnedParticlesPrefab);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        // With a distance of 2, a skater at (0, 10) who faces up the rink strikes at (0, 12).
        var centre = Player.RinkPosition + Player.RinkForward * ArcadeSpecialAbility.ExplosionDistanceForward;
        Match.ExplosionManager!.AddExplosion(
            ArcadeSpecialAbility.ExplosionPrefab.GetValue()!, Player.team.OpposingTeam, excludePlayer: null, centre,
            Level.EffectRange, maximumEffect: 0, effectScalesWithDistance: false, ExplosionManager.kDefaultSpeed, Player);
        // Asks only whether anybody has the puck, so a team-mate or the caster loses it too.
        if (Match.Puck.PossessionPlayer is not null) KnockPuckLoose();
    }

    protected override void OnSpecialAbilityFinish(SpecialAbilityFinishInfo info)
    {
        base.OnSpecialAbilityFinish(info);
        EndEffect();
    }

    void KnockPuckLoose()
    {
        var puck = Match.Puck;
        // The puck is unfrozen and taken from its carrier before it is given a velocity.
        puck.Frozen = false;
        Match.PuckGoesLoose();
        // Only the direction to the rink's centre is kept, not the distance: from (0, 20) or (0,
        // 5) the puck slides the same way, at 14 to 19.
        var towardsCentre = (Vector2.Zero - puck.RinkPosition).RinkHeadingAngle().RinkHeadingVector();
        puck.SetVelocity((towardsCentre * Rng.Range(SlowestSpill, FastestSpill)).RinkToWorldVector());
    }
}
