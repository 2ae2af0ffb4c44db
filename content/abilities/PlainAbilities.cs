namespace Blueline.Content;

/// <summary>The abilities without an effect: one is done with its action, and two are only settings.</summary>
static class PlainAbilities
{
    const string Family = "Plain";

    public static AbilityDefinition[] All => [HealingWave, TravelThroughTime, Zimbus3000];

    static AbilityDefinition HealingWave => new("HealingWave", Family, entry => new ArcadeSpecialAbilityHealingWave
    {
        ExplosionPrefab = new(HealingLooks.HealingWave),
        AudioClipStart = Sounds.One("medic_calls"),
        AudioClip = Sounds.One("breather"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelHealingWave
        {
            RegenAmount = level["regenAmount"],
            Range = level["range"],
        }),
    })
    {
        State = () => new PlayerStateHealingWave(),
        Move = new Casting(Action: 0.9f, Unfreeze: 0.9f, Finish: 1.6f).AddTo,
    };

    static AbilityDefinition TravelThroughTime => new("TravelThroughTime", Family, entry =>
        new ArcadeSpecialAbilityTravelThroughTime
        {
            Levels = entry.Levels(level =>
                new ArcadeSpecialAbilityLevelTravelThroughTime { EffectDuration = level["effectDuration"] }),
        });

    static AbilityDefinition Zimbus3000 => new("Zimbus3000", Family, entry => new ArcadeSpecialAbilityZimbus3000
    {
        Levels = entry.Levels(level => new ArcadeSpecialAbilityLevelZimbus3000 { EffectDuration = level["effectDuration"] }),
    });
}
