namespace ZazovaZido;

/// <summary>How many metres at most the victim is moved at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelAlaShazam
{
    public float TeleportDistance;
}
