namespace ZazovaZido;

/// <summary>How far the leap goes at one level, and how far and how hard its landing is felt.</summary>
public sealed class ArcadeSpecialAbilityLevelToInfinity
{
    public float FlightRange, ShockwaveRange, ShockwaveDamage;
}
