namespace ZazovaZido;

/// <summary>Lights the inventor's backpack. Once it is active the match rewinds, which ends it at once.</summary>
public sealed class SpecialAbilityEffectBackToTheFaceOff : SpecialAbilityEffect
{
    SceneObject? backPackParticles;
    float? spentCooldown;

    public ArcadeSpecialAbilityBackToTheFaceOff ArcadeSpecialAbility => (ArcadeSpecialAbilityBackToTheFaceOff)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnBackToTheFaceOffActiveStateChange;

    protected override bool IsDataValid() => Settings.GeneralLevels.Count == SpecialAbilityLevelCount;

    protected override void Created()
    {
        base.Created();
        backPackParticles = CreateHidden(ArcadeSpecialAbility.ParticlesPrefab, Player.Owner.Child(PlayerBones.Spine1)!);
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.StateManager.State(StatePaths.Rewind).OnExitState, OnRewound);
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        SetWindingUp(true);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        spentCooldown = Player.specialAbility!.CooldownTimeRemaining;
        base.OnSpecialAbilityAction(info);
        SetWindingUp(false);
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        SetWindingUp(false);
    }

    void SetWindingUp(bool windingUp)
    {
        backPackParticles?.SetActive(windingUp);
        SetStickEnabled(!windingUp);
    }

    // Whichever listener heard first of the effect's short life: she keeps her cooldown, or she could rewind for ever.
    void OnRewound()
    {
        if (spentCooldown is not { } cooldown || Player.specialAbility is not { } ability) return;
        spentCooldown = null;
        ability.BackToTheFaceOffActive = false;
        ability.SetRewindCooldownTimeRemainingOverride(cooldown);
    }
}
