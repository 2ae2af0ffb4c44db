namespace ZazovaZido;

/// <summary>How many times its user's shot power a special shot has at one level.</summary>
public class ArcadeSpecialAbilityLevelShot
{
    public float ShotPowerModifier;
}
