namespace ZazovaZido;

/// <summary>The times of an ability at one level, in seconds.</summary>
public sealed record ArcadeSpecialAbilityLevel
{
    public float CooldownDuration;

    /// <summary>Without a charge the ability starts when its button is let go.</summary>
    public float ChargeDuration;
    public bool RequiresFullCharge;
}
