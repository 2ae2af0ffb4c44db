/*
 * Hangs hidden particles on the shooter's stick once, shows them when the ability starts and hides
 * them when it finishes, the effect ends or the start is undone. A skater without a stick simply
 * has no glow.
 */
namespace ZazovaZido;

/// <summary>Sets the shooter's stick aglow for as long as his howitzer shot takes.</summary>
public sealed class SpecialAbilityEffectHowitzer : SpecialAbilityEffect
{
    SceneObject? hockeyStickParticles;

    public ArcadeSpecialAbilityHowitzer ArcadeSpecialAbility => (ArcadeSpecialAbilityHowitzer)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnHowitzerEffectActiveStateChange;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        if (Player.Stick is not { } stick) return;
        hockeyStickParticles = CreateHidden(ArcadeSpecialAbility.HockeyStickParticlesPrefab, stick);
        // Lets the particles rise from the stick's own shape; without a mesh they keep the emitter
        // of their prefab.
        if (stick.Below<MeshRenderer>()?.Mesh is { } shape)
            hockeyStickParticles?.Below<ParticleSystem>()?.Emitter = Emitter.Surface(shape);
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        hockeyStickParticles?.SetActive(true);
        base.OnSpecialAbilityStart(info);
    }

    protected override void OnSpecialAbilityFinish(SpecialAbilityFinishInfo info)
    {
        base.OnSpecialAbilityFinish(info);
        // The effect has no timer here; the ability's finish ends it, and the override below puts
        // out the glow.
        EndEffect();
    }

    protected override void EndEffect()
    {
        hockeyStickParticles?.SetActive(false);
        base.EndEffect();
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        // Takes back what OnSpecialAbilityStart lit.
        hockeyStickParticles?.SetActive(false);
    }
}
