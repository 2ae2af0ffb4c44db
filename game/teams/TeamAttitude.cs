namespace ZazovaZido;

/// <summary>The tactical values that the players of a team share.</summary>
public sealed class TeamAttitude
{
    public int pokeCheckResistanceCount;
    public float defenseAggressionLevel;
    public float lastSlapShotActivationTime;
    public float lastSpecialAbilityActivationTime;
}
