namespace ZazovaZido;

/// <summary>Makes a skater vanish and seem to be at a point that circles round him.</summary>
public sealed class SpecialAbilityEffectShinobiSkills : SpecialAbilityEffect
{
    public ArcadeSpecialAbilityShinobiSkills ArcadeSpecialAbility => (ArcadeSpecialAbilityShinobiSkills)Settings;
    public Vector2 InvisiblePositionOffset { get; private set; }

    protected override Event<Player, bool> ActiveStateChange => Manager.OnShinobiSkillsEffectActiveStateChange;

    ArcadeSpecialAbilityLevelShinobiSkills Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetHandsBusy(bool busy) => SetStickEnabled(!busy);

    protected override void StepWhileActive()
    {
        var settings = ArcadeSpecialAbility;
        float distance = MathF.Sin(Elapsed * settings.AIInvisibilityZeroDistanceFrequency)
            * settings.AIInvisibilityMaximumDistance;
        InvisiblePositionOffset = new Vector2(MathF.Sin(Elapsed), MathF.Cos(Elapsed)) * distance;
        if (Elapsed >= Level.EffectDuration) EndEffect();
    }
}
