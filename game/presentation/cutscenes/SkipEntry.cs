namespace ZazovaZido;

/// <summary>Where the players are at a skip point, in the order in which their tracks were bound.</summary>
public sealed class SkipEntry
{
    public string SkipName = "";
    public List<SkipPlayerData> SkipData = [];
}

/// <summary>The place and motion from which a player goes on after a skip.</summary>
public readonly record struct SkipPlayerData(
    Vector2 Position, float HeadingAngle, float ForwardVelocity = 0, float RightVelocity = 0, float TurnFactor = 0,
    AnimationState State = AnimationState.Skate);
