/*
 * Lasts until the ability's finish, with no timer of its own. The blast itself is set off by
 * PlayerStateSuperPowerShot; here its prefab is only handed to KeepForRehearsal.
 */
namespace ZazovaZido;

/// <summary>Is active from the super shot until its follow-through ends.</summary>
public sealed class SpecialAbilityEffectSuperPowerShot : SpecialAbilityEffect
{
    public ArcadeSpecialAbilitySuperPowerShot ArcadeSpecialAbility => (ArcadeSpecialAbilitySuperPowerShot)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnSuperPowerShotEffectActiveStateChange;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Created()
    {
        base.Created();

        KeepForRehearsal(ArcadeSpecialAbility.InitialHitDamageExplosionPrefab);
    }

    protected override void OnSpecialAbilityFinish(SpecialAbilityFinishInfo info)
    {
        base.OnSpecialAbilityFinish(info);
        // Called after the base has handled the finish, as in the howitzer's effect.
        EndEffect();
    }
}
