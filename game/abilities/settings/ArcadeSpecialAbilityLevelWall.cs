namespace ZazovaZido;

/// <summary>For how many seconds a wall stands at one level.</summary>
public class ArcadeSpecialAbilityLevelWall
{
    public float EffectDuration;
}
