namespace ZazovaZido;

/// <summary>The journey through time, which has settings but no state, and so is never offered.</summary>
public sealed class ArcadeSpecialAbilityTravelThroughTime : ArcadeSpecialAbility
{
    public List<ArcadeSpecialAbilityLevelTravelThroughTime> Levels = [];
}

/// <summary>For how many seconds it would last at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelTravelThroughTime
{
    public float EffectDuration;
}
