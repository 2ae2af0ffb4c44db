namespace ZazovaZido;

/// <summary>One fixed spot for each player position, for a faceoff or a line-up.</summary>
public sealed class Position
{
    public string positionName = "Unknown Position";
    public readonly Vector2[] positions = new Vector2[PlayerConstants.kPlayerPositionCount];
}
