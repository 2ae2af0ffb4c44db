namespace ZazovaZido;

/// <summary>How fast a goalie moves and how far he reaches in one stance; each reach is a half width and a height.</summary>
public sealed class GoalieSaveParameters
{
    public float speedFactor = 1;

    /// <summary>The region that his save poses span.</summary>
    public Vector2 saveCalculatingRadius;
    public Vector2 savePossibleRadius, saveAttemptRadius;
}
