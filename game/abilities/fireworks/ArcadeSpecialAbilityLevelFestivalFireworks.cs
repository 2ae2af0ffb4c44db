namespace ZazovaZido;

/// <summary>The fireworks at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelFestivalFireworks : ArcadeSpecialAbilityLevelTargetPlayers
{
    /// <summary>The energy that one rocket takes.</summary>
    public float PerFireworkDamageScale;
    public int TotalFireworks;
}
