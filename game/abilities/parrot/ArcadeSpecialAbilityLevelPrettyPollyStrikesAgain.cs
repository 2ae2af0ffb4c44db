namespace ZazovaZido;

/// <summary>From how many metres away the parrot fetches the puck at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelPrettyPollyStrikesAgain
{
    public float Range;
}
