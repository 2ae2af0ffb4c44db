/*
 * Enlarges the puck and sets it at the cannon's muzzle when the action event comes. A reflection,
 * a new possession or a save then leads to OnPuckInteraction, which sets off the blast and ends
 * the effect. EndEffect gives the puck its size back.
 */
namespace ZazovaZido;

/// <summary>Turns the puck into a cannonball, until it is deflected, saved or picked up and blows up.</summary>
public sealed class SpecialAbilityEffectRollOutTheLongNines : SpecialAbilityEffect
{
    const float CannonballScale = 3;

    public ArcadeSpecialAbilityRollOutTheLongNines ArcadeSpecialAbility => (ArcadeSpecialAbilityRollOutTheLongNines)Settings;
    public Vector3 EndOfCannonPosition => Cannon.MuzzleAt(ArcadeSpecialAbility.ForwardDistanceFromWeaponBone);

    protected override Event<Player, bool> ActiveStateChange => Manager.OnRollOutTheLongNinesEffectActiveStateChange;

    CarriedWeapon Cannon => field ??= new(this, "WeaponBone_01") { DrawnScale = 1.6f };
    ArcadeSpecialAbilityLevelRollOutTheLongNines Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetHandsBusy(bool busy) => Cannon.SetDrawn(busy);

    protected override void Created()
    {
        base.Created();

        KeepForRehearsal(ArcadeSpecialAbility.ExplosionPrefab);
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.Puck.OnShotReflected, OnPuckInteraction);
        Listen(Match.StateManager.possessionKeeping.onPlayerStartPossession, _ => OnPuckInteraction());
        Listen(Match.OnShotSaved, (_, _) => OnPuckInteraction());
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        Match.Puck.Owner.Scaled(CannonballScale);
        // Starts the puck at the muzzle instead of wherever the skater held it.
        Match.Puck.Position = EndOfCannonPosition;
    }

    protected override void EnableCastingParticles()
    {
        base.EnableCastingParticles();
        // Moved after the base call has switched the particles on; there may be none.
        CastingParticles?.Position = EndOfCannonPosition;
    }

    protected override void EndEffect()
    {
        // Done here and not beside the blast, so the puck also shrinks when the effect ends
        // without one.
        Match.Puck.Owner.Scaled(1);
        base.EndEffect();
    }

    void OnPuckInteraction()
    {
        // The three events come from ordinary play as well, so they count only while the effect is
        // active.
        if (!Active) return;
        // Names no target team and excludes nobody, unlike the club's blast, which names the
        // opponents. The puck's position is read before the effect ends.
        Match.ExplosionManager!.AddExplosion(
            ArcadeSpecialAbility.ExplosionPrefab.GetValue()!, targetTeam: null, excludePlayer: null, Match.Puck.RinkPosition,
            Level.EffectRange, Level.EffectDamage, ArcadeSpecialAbility.EffectScalesWithDistance, ExplosionManager.kDefaultSpeed,
            Player);
        EndEffect();
    }
}
