namespace ZazovaZido;

/// <summary>Drops an egg on each victim, and lets them beat their way out, one blow a second.</summary>
public sealed class SpecialAbilityEffectHappyEaster : SpecialAbilityEffectTargetPlayers
{
    public const float kEggHitDuration = 1;
    const float ShardsLieFor = 1;

    readonly List<EasterEgg> easterEggs = [];
    float nextHitTime;

    public ArcadeSpecialAbilityHappyEaster ArcadeSpecialAbility => (ArcadeSpecialAbilityHappyEaster)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnHappyEasterEffectActiveStateChange;
    protected override int MaximumTargetPlayers => Level.MaximumTargetPlayers;

    ArcadeSpecialAbilityLevelHappyEaster Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        while (easterEggs.Count < MaximumTargetPlayers)
            easterEggs.Add(CreateProp<EasterEgg>(ArcadeSpecialAbility.EasterEggPrefab));
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        for (int i = 0; i < TargetPlayers.Count; i++) ActivateEasterEgg(TargetPlayers[i], easterEggs[i]);
        nextHitTime = kEggHitDuration;
    }

    protected override void StepWhileActive()
    {
        foreach (var egg in easterEggs)
            if (egg is { HP: > 0, TrappedPlayer: { } victim } && Captives.IsGettingAway(victim))
                victim.stateManager.StartSpecialAbilityAffectedEgged();
        if (Elapsed >= nextHitTime) UpdateEggs();
    }

    protected override void EndEffect()
    {
        foreach (var egg in easterEggs)
            if (egg.HP > 0) EndEgg(egg);
        base.EndEffect();
    }

    void ActivateEasterEgg(Player victim, EasterEgg egg)
    {
        EnableRinkUberShaderObject(egg);
        egg.Initialise(victim, Level.EggHP);
        victim.stateManager.StartSpecialAbilityAffectedEgged();
        Captives.SpillPuck(victim);
    }

    void UpdateEggs()
    {
        nextHitTime += kEggHitDuration;
        foreach (var egg in easterEggs)
        {
            if (egg.HP <= 0) continue;
            egg.HP -= egg.TrappedPlayer!.arcadeAttributes.ScaledBodyCheckPower;
            if (egg.HP <= 0) EndEgg(egg);
            else egg.UpdateCrackedAnim();
        }
        if (!easterEggs.Exists(static egg => egg.HP > 0)) EndEffect();
    }

    void EndEgg(EasterEgg egg)
    {
        // Or a later use with fewer victims would take it for a whole one.
        egg.HP = 0;
        egg.TrappedPlayer!.stateManager.FinishSpecialAbilityAffected();
        egg.Shatter();
        DisableRinkUberShaderObjectWithFadeOut(egg, ShardsLieFor);
    }
}
