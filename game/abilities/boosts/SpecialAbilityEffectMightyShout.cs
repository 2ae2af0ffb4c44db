namespace ZazovaZido;

/// <summary>Raises all of a skater's powers and drains his energy until none is left.</summary>
public sealed class SpecialAbilityEffectMightyShout : SpecialAbilityEffectAttributes
{
    float damagePerSecond, headHeight;

    public ArcadeSpecialAbilityMightyShout ArcadeSpecialAbility => (ArcadeSpecialAbilityMightyShout)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnMightyShoutEffectActiveStateChange;

    ArcadeSpecialAbilityLevelMightyShout Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Created()
    {
        base.Created();
        headHeight = Player.Owner.Child(PlayerBones.Head)!.Position.Y;
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        SetupEnergyAndModifiers(Player, Level.BuffAmount, Level.InitialEnergyBoost, onlyModifyHP: false);
        damagePerSecond = Player.energy.ScaledHP / Level.BuffDuration;
        Match.OnMightyShoutStarted.Raise();
    }

    protected override void StepWhileActive() => Player.energy.TakeDamage(damagePerSecond * Time.Delta, source: null);

    protected override void EnableCastingParticles()
    {
        base.EnableCastingParticles();
        CastingParticles?.LocalPosition = CastingParticles.LocalPosition with { Y = headHeight };
    }
}
