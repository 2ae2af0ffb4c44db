namespace ZazovaZido;

/// <summary>Gives a skater more hit points for a while, in which body checks bounce off him.</summary>
public sealed class SpecialAbilityEffectTisButAFleshWound : SpecialAbilityEffectAttributes
{
    public ArcadeSpecialAbilityTisButAFleshWound ArcadeSpecialAbility => (ArcadeSpecialAbilityTisButAFleshWound)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnTisButAFleshWoundActiveStateChange;
    protected override string VisorTransformName => PlayerBones.Head + "/trickster_knight_male_visor_Bone001";

    ArcadeSpecialAbilityLevelTisButAFleshWound Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        SetupEnergyAndModifiers(Player, Level.BuffAmount, Level.InitialEnergyBoost, onlyModifyHP: true);
    }

    protected override void StepWhileActive()
    {
        if (Elapsed >= Level.BuffDuration) EndEffect();
    }
}
