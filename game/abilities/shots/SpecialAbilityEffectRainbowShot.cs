namespace ZazovaZido;

/// <summary>Is active while the rainbow shot flies, which may be longer or shorter than the swing.</summary>
public sealed class SpecialAbilityEffectRainbowShot : SpecialAbilityEffect
{
    public ArcadeSpecialAbilityRainbowShot ArcadeSpecialAbility => (ArcadeSpecialAbilityRainbowShot)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnRainbowShotEffectActiveStateChange;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.Puck.Shot.OnInProgressStateChange, OnPuckShotInProgressStateChange);
    }

    void OnPuckShotInProgressStateChange(bool inProgress)
    {
        if (Active && !inProgress) EndEffect();
    }
}
