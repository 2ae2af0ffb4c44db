namespace ZazovaZido;

/// <summary>An ability that makes somebody stronger or weaker for a while.</summary>
public abstract class ArcadeSpecialAbilityAttributes : ArcadeSpecialAbility;

/// <summary>How much stronger an ability makes its user at one level, and for how many seconds.</summary>
public class ArcadeSpecialAbilityLevelAttributes
{
    public float BuffAmount, BuffDuration;

    /// <summary>The share of his raised hit points that he gains at once.</summary>
    public float InitialEnergyBoost;
}
