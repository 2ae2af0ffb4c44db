namespace ZazovaZido;

/// <summary>The burst at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelMyLittleFriend : ArcadeSpecialAbilityLevelShot
{
    /// <summary>With the match's own puck.</summary>
    public int PuckCount;
}
