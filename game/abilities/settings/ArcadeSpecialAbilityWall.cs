namespace ZazovaZido;

/// <summary>An ability that puts a wall across the rink.</summary>
public abstract class ArcadeSpecialAbilityWall : ArcadeSpecialAbility
{
    /// <summary>Carries a <see cref="Wall"/>.</summary>
    public required Template WallPrefab;

    /// <summary>The lines on which the wall may stand, in metres from the centre line.</summary>
    public float ZPositionFirst, ZPositionSecond;
    public bool UseZPositionSecond;
}

/// <summary>For how many seconds a wall stands at one level.</summary>
public class ArcadeSpecialAbilityLevelWall
{
    public float EffectDuration;
}
