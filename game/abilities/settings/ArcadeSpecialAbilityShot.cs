namespace ZazovaZido;

/// <summary>An ability that ends in a shot; its user turns to the goal.</summary>
public abstract class ArcadeSpecialAbilityShot : ArcadeSpecialAbility
{
    public bool Unstoppable;

    /// <summary>Rides on the puck until the shot is over.</summary>
    public QualityFieldGameObject PuckParticlesPrefab = new();

    /// <summary>Whether the shot shakes the glass round the rink.</summary>
    public bool ShockwaveOnHit = true;
    public float HitShockwaveRadius = 10, HitShockwaveSpeed = 40, HitShockwaveImpulse = 50;
}

/// <summary>How many times its user's shot power a special shot has at one level.</summary>
public class ArcadeSpecialAbilityLevelShot
{
    public float ShotPowerModifier;
}
