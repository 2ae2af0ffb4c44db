namespace ZazovaZido;

/// <summary>Keeps a skater immune to checks for a while, and spins her away from each.</summary>
public sealed class SpecialAbilityEffectThreeSixtySpinDodge : SpecialAbilityEffect
{
    public ArcadeSpecialAbilityThreeSixtySpinDodge ArcadeSpecialAbility => (ArcadeSpecialAbilityThreeSixtySpinDodge)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnThreeSixtySpinDodgeEffectActiveStateChange;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.OnPlayerAvoidEnergyLossFromBodyCheck, OnPlayerAvoid);
        Listen(Match.OnPlayerAvoidPokeCheckFromImmuneToChecks, OnPlayerAvoid);
    }

    // Not from the first step on: a check that the freeze has held up lands before that.
    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        Player.immuneToChecks = true;
    }

    protected override void StepWhileActive()
    {
        Player.immuneToChecks = true;
        if (Elapsed >= ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].EffectDuration) EndEffect();
    }

    protected override void EndEffect()
    {
        Player.immuneToChecks = false;
        base.EndEffect();
    }

    // A spin must not take her out of a jail or an egg, nor lift her off the ice, nor cost her the shot that she is taking.
    void OnPlayerAvoid(Player player)
    {
        if (Active && player == Player && !PlaysPuck && Player.IsFit)
            Player.stateManager.StartSpecialAbilityThreeSixtySpinDodgeAway();
    }

    bool PlaysPuck => Player.Motion.CurrentAnimationState
        is AnimationState.Pass or AnimationState.WristShot or AnimationState.SlapShot or AnimationState.SlapShotRelease
            or AnimationState.Clearance;
}
