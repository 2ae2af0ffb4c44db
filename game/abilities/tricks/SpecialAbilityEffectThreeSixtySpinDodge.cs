namespace ZazovaZido;

/// <summary>Keeps a skater immune to checks for a while, and spins her away from each.</summary>
public sealed class SpecialAbilityEffectThreeSixtySpinDodge : SpecialAbilityEffect
{
    public ArcadeSpecialAbilityThreeSixtySpinDodge ArcadeSpecialAbility => (ArcadeSpecialAbilityThreeSixtySpinDodge)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnThreeSixtySpinDodgeEffectActiveStateChange;

    protected override bool MakesImmuneToChecks => true;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.OnPlayerAvoidEnergyLossFromBodyCheck, OnPlayerAvoid);
        Listen(Match.OnPlayerAvoidPokeCheckFromImmuneToChecks, OnPlayerAvoid);
    }

    protected override void StepWhileActive()
    {
        if (Elapsed >= ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].EffectDuration) EndEffect();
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
