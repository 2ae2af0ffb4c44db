namespace ZazovaZido;

/// <summary>The journey through time, which has settings but no state, and so is never offered.</summary>
public sealed class ArcadeSpecialAbilityTravelThroughTime : ArcadeSpecialAbility
{
    public List<ArcadeSpecialAbilityLevelTravelThroughTime> Levels = [];
}
