namespace ZazovaZido;

/// <summary>Raises the chain, and lets it hang for its time.</summary>
public sealed class SpecialAbilityEffectRaiseTheChain : SpecialAbilityEffect
{
    Wall wall = null!;

    public ArcadeSpecialAbilityRaiseTheChain ArcadeSpecialAbility => (ArcadeSpecialAbilityRaiseTheChain)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnRaiseTheChainEffectActiveStateChange;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        var settings = ArcadeSpecialAbility;
        wall = CreateProp<Wall>(settings.WallPrefab);
        wall.Setup(Player, 0, settings.ZPositionFirst, settings.ZPositionSecond, settings.UseZPositionSecond);

        KeepForRehearsal(settings.StunnedParticlesPrefab);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        wall.SetPosition();
        EnableRinkUberShaderObject(wall);
    }

    protected override void StepWhileActive()
    {
        if (!FadingOut && Elapsed >= ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].EffectDuration) EndEffect();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        DisableRinkUberShaderObjectWithFadeOut(wall, 0);
    }
}
